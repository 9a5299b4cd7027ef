using Kitchen.Foundation.Settings;

namespace Kitchen.Foundation.Saving;

/// <summary>
/// Takes what stood on the counter out of the player's progress, and puts it back when it is switched off. The game begins
/// with an empty counter.
/// </summary>
public sealed class GPlateDataSave : Component
{
    private const int ChineseValues = 3;

    private static readonly PerGame<int> cookiesCount = new(),
        chinaCount = new(),
        foreignCount = new();
    private static readonly PerGame<List<Data>> cookies = new(() => []),
        china = new(() => []),
        foreign = new(() => []);

    public Message message { get; init; } = new();

    private bool isLoaded,
        isLate;

    // how many were saved
    public static int _cookiesCount
    {
        get => cookiesCount.Value;
        private set => cookiesCount.Value = value;
    }
    public static int _chinaCount
    {
        get => chinaCount.Value;
        private set => chinaCount.Value = value;
    }
    public static int _foreignCount
    {
        get => foreignCount.Value;
        private set => foreignCount.Value = value;
    }

    // an entry for each dish: its name and its numbers
    public static List<Data> _cookiesList => cookies.Value;
    public static List<Data> _chinaList => china.Value;
    public static List<Data> _foreignList => foreign.Value;

    protected override void FirstFrame() // the menu is there by now
    {
        isLate = true;
        OnLoadBaseData();
    }

    protected override void SwitchedOn()
    {
        if (isLate)
            OnLoadBaseData();
    }

    protected override void SwitchedOff()
    {
        if (isLoaded)
            OnSaveBaseData();
    }

    // ---- told of each dish that comes or goes; the lists are filled directly

    public void AddChinaVeg() { }

    public void AddForeignVeg() { }

    public void AddCookiesVeg() { }

    public void RemoveCookies() { }

    public void RemoveForeign() { }

    public void RemoveChina() { }

    // ---- load

    public void PreInitial()
    {
        _cookiesCount = CountOf(VegType.tianpin);
        _chinaCount = CountOf(VegType.zhongguocai);
        _foreignCount = CountOf(VegType.waiguocai);
    }

    private static int CountOf(VegType type)
    {
        if (!Saved.Has($"{type}"))
            Saved.Set($"{type}", 0);
        return Saved.Whole($"{type}");
    }

    public void OnLoadBaseData()
    {
        PreInitial();
        message.dishes.Clear();
        Load(_cookiesList, _cookiesCount, VegType.tianpin);
        Load(_chinaList, _chinaCount, VegType.zhongguocai);
        Load(_foreignList, _foreignCount, VegType.waiguocai);
        isLoaded = true;
    }

    private static void Load(List<Data> list, int count, VegType type)
    {
        var names = KeyConfigureManager.Instance.GetTypeName((int)type);
        for (int i = 0; i < count; i++)
            foreach (string name in names)
            {
                var values = KeysOf(name, i, type).TakeWhile(Saved.Has).Select(key => Saved.Whole(key)).ToList();
                if (values.Count > 0)
                    list.Add(new() { Key = name, Value = values });
            }
    }

    private static IEnumerable<string> KeysOf(string name, int place, VegType type) =>
        type == VegType.zhongguocai
            ? Enumerable.Range(0, ChineseValues).Select(slot => $"{name}{place}{type}{slot}")
            : [$"{name}{place}{type}"];

    // ---- save

    /// <summary>What was saved before stays until here: a game that is killed meanwhile finds it again.</summary>
    public void PreEndDeal()
    {
        Save(_cookiesList, _cookiesCount, VegType.tianpin);
        Save(_chinaList, _chinaCount, VegType.zhongguocai);
        Save(_foreignList, _foreignCount, VegType.waiguocai);
        message.dishes.AddRange(_chinaList.Select(one => new Data { Key = one.Key, Value = one.Value }));
    }

    private static void Save(List<Data> list, int before, VegType type)
    {
        var names = KeyConfigureManager.Instance.GetTypeName((int)type);
        for (int i = 0; i < before; i++)
            foreach (string key in names.SelectMany(name => KeysOf(name, i, type)))
                Saved.Remove(key);
        for (int i = 0; i < list.Count; i++)
            foreach (var (key, value) in KeysOf(list[i].Key, i, type).Zip(list[i].Value))
                Saved.Set(key, value);
    }

    public void OnSaveBaseData()
    {
        PreEndDeal();
        Saved.Set($"{VegType.tianpin}", _cookiesList.Count);
        Saved.Set($"{VegType.zhongguocai}", _chinaList.Count);
        Saved.Set($"{VegType.waiguocai}", _foreignList.Count);
        _cookiesList.Clear();
        _chinaList.Clear();
        _foreignList.Clear();
        isLoaded = false;
    }
}
