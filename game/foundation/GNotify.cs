namespace Kitchen.Foundation;

/// <summary>How things in different corners of the game hear of each other. What a message is about travels as its sender.</summary>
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
        public const string Gam_Empty_Plate = "emptyPlate";
        public const string Gam_NewVec_Mention = "新菜谱";
        public const string Gam_Prop_Animator = "交互动画";
        public const string Gam_Plate_Id = "盘子ID";
        public const string Gam_Plate_Name = "盘子名字";
        public const string Gam_Char_Exit = "pobbi";
        public const string Gam_Book_Open = "打开书本";
        public const string Gam_Eat_Veg = "吃东西";
        public const string Gam_Pause = "暂停";
        public const string Gam_Click_Item = "点击项";
        public const string Gam_Scene_Replace = "切换场景";
        public const string Gam_Close_Book = "关闭书籍";
        public const string Gam_Effect = "特效";
        public const string Gam_Menu_Block = "堵塞";
        public const string Gam_Lock_Pay = "锁定付钱状态";
        public const string Gam_Tip_Shake = "提示框点击菜";
        public const string Gam_Click_Veg = "直接点击";
        public const string Gam_Close_Aud = "关闭所有声音";
        public const string GUILD = "炒蛋引导";
    }

    /// <summary>At the kitchen's stations.</summary>
    public static class CookRoom
    {
        public const string _Quqi = "曲奇";
        public const string _favourLiquid = "味道液体";
        public const string _spinTenRotate = "转了十圈";
        public const string _eatUp = "吃光";
        public const string _pour = "倒入";
        public const string _jieshuQuqi = "曲奇阶段结束";
    }

    public static class Make
    {
        public const string Pro_End_Process = "结束当前进程";
    }
}
