using System.Globalization;

namespace Kitchen.Foundation;

/// <summary>
/// How things in different corners of the game hear of each other: one says `Gam_Pause.Send(true)`, others have said
/// `this.Hear(Gam_Pause, ...)`. What is only a text here is sent by nobody, but for the wok's messages: they name who speaks.
/// </summary>
public static class GNotify
{
    private static readonly PerGame<Notifier> sys = new(() => new()),
        game = new(() => new()),
        process = new(() => new());

    public static Notifier SYS => sys.Value;
    public static Notifier GAME => game.Value;
    public static Notifier Process => process.Value;

    /// <summary>Tells a component the game's news as long as it lives.</summary>
    public static void Hear(this Component listener, string news, Action<Notifier.Args> handler)
    {
        GAME.Watch(news, handler);
        listener.WhenGone(() => GAME.Unwatch(news, handler));
    }

    public static void Hear(this Component listener, string news, Action handler) =>
        listener.Hear(news, _ => handler());

    public static void Hear<T>(this Component listener, News<T> news, Action<T> handler) =>
        listener.Hear(news, args => handler(news.Read(args)));

    public static void Purge()
    {
        SYS.Purge();
        GAME.Purge();
    }

    /// <summary>At the wok.</summary>
    public static class Messages
    {
        public const string STF_FIRE_STATE_CHANGE = "stf_fire_state_change"; // data: whether it burns
        public const string STF_PAN_ROLL = "stf_pan_roll";
        public const string STF_PAN_MOVE = "stf_pan_move";
    }

    /// <summary>In the restaurant, and on the way between places.</summary>
    public static class GameInfo
    {
        public const string Gam_Index_Menu = "检索出现的菜单";
        public const string Gam_Mention_Menu = "提出菜单";
        public static readonly News<(int Kind, int Place)> Gam_Empty_Plate = Numbers("emptyPlate", (1, -1)); // for the next order
        public static readonly News<string?[]> Gam_NewVec_Mention = Order("新菜谱"); // something in it has to be cooked
        public const string Gam_Prop_Animator = "交互动画";
        public const string Gam_Plate_Id = "盘子ID";
        public static readonly News<string?[]> Gam_Plate_Name = Order("盘子名字"); // any order
        public const string Gam_Char_Exit = "pobbi";
        public static readonly Signal Gam_Book_Open = new("打开书本", "true");
        public const string Gam_Eat_Veg = "吃东西";
        public static readonly News<bool> Gam_Pause = YesOrNo("暂停", otherwise: true); // no new guests
        public static readonly News<Component?> Gam_Click_Item = new(
            "点击项",
            recipe => recipe,
            told => told as Component
        );
        public static readonly News<SceneType> Gam_Scene_Replace = new(
            "切换场景",
            scene => scene.ToString(),
            told => told is nameof(SceneType.餐厅) ? SceneType.餐厅 : SceneType.厨房
        );
        public static readonly Signal Gam_Close_Book = new("关闭书籍", "guanbi");
        public static readonly News<string?> Gam_Effect = Text("特效"); // its name
        public static readonly News<bool> Gam_Menu_Block = YesOrNo("堵塞"); // the book has the screen
        public static readonly News<bool> Gam_Lock_Pay = YesOrNo("锁定付钱状态"); // a guest eats, or its coin is on the way
        public static readonly News<string?> Gam_Tip_Shake = Text("提示框点击菜"); // the dish in a bubble that was tapped
        public static readonly News<string?> Gam_Click_Veg = Text("直接点击"); // the same, for the book
        public static readonly News<bool> Gam_Close_Aud = YesOrNo("关闭所有声音", otherwise: true); // steps may be heard
        public static readonly News<string?> GUILD = Text("炒蛋引导"); // the very first dish stands on the counter
    }

    /// <summary>At the kitchen's stations.</summary>
    public static class CookRoom
    {
        public static readonly Signal _Quqi = new("曲奇", "1.0");
        public const string _favourLiquid = "味道液体";
        public static readonly Signal _spinTenRotate = new("转了十圈", " ");
        public static readonly News<string?> _eatUp = Text("吃光"); // the dish
        public static readonly Signal _pour = new("倒入", "end");
        public static readonly Signal _jieshuQuqi = new("曲奇阶段结束", "null");
    }

    public static class Make
    {
        public const string Pro_End_Process = "结束当前进程";
    }

    // ---- how they travel

    private static News<bool> YesOrNo(string name, bool otherwise = false) =>
        new(name, yes => yes ? "1" : "0", told => told is "1" || (otherwise && told is not "0"));

    private static News<string?> Text(string name) => new(name, text => text, told => told as string);

    private static News<string?[]> Order(string name) => new(name, dishes => dishes, told => told as string?[] ?? []);

    private static News<(int, int)> Numbers(string name, (int, int) otherwise) =>
        new(
            name,
            two => new[] { $"{two.Item1}", $"{two.Item2}" },
            told =>
                told is string[] and [var first, var second]
                    ? (int.Parse(first, CultureInfo.InvariantCulture), int.Parse(second, CultureInfo.InvariantCulture))
                    : otherwise
        );
}
