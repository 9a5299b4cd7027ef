namespace Kitchen.DishRun;

/// <summary>Counts how many stages of each dish are done, and how many it has.</summary>
public sealed class MakeEngineering
{
    private readonly Dictionary<string, int> stepDict = [],
        makeList = [];

    public void InitProcessCount(string id, int processCount)
    {
        if (makeList.TryAdd(id, processCount))
            stepDict[id] = 0;
    }

    public int GetNeedProcess(string id) => makeList.GetValueOrDefault(id, -1);

    public int GetMakeProcess(string id)
    {
        if (stepDict.TryGetValue(id, out int done))
            return done;
        Log.Error("Doesn't have this Id ");
        return -1;
    }

    public void SetMakeProcess(string id, int value) => stepDict[id] = value;

    public bool isFullProcesss(string id) => GetMakeProcess(id) < GetNeedProcess(id);

    /// <summary>One more is done. `unComplete` comes after each stage, `complete` only after the last one.</summary>
    public void NextProcess(string id, Action? unComplete, Action? complete)
    {
        int done = GetMakeProcess(id) + 1,
            need = GetNeedProcess(id);
        if (done > need)
            return; // it was finished already
        SetMakeProcess(id, done);
        unComplete?.Invoke();
        if (done == need)
            complete?.Invoke();
    }
}
