namespace Kelvo.Product;

/// <summary>Asks for a grown-up before something that isn't for children. One question at a time.</summary>
public sealed class ParentVerification : LazyMonoSingleton<ParentVerification>
{
    private const string Passed = "1";
    private const string Refused = "0";

    public bool IsVerifyShow { get; set; }
    public Action? OnComplete { get; private set; }
    public Action? OnCancel { get; private set; }

    public void Show(Action? onComplete, Action? onCancel) => Show(VerifyType.ParentVerify, onComplete, onCancel);

    public void Show(VerifyType type, Action? onComplete, Action? onCancel)
    {
        if (IsVerifyShow)
        {
            onCancel?.Invoke();
            return;
        }
        (OnComplete, OnCancel) = (onComplete, onCancel);
        Show(type, "");
    }

    public void Show(VerifyType type, string place)
    {
        if (IsVerifyShow)
            return;
        IsVerifyShow = true;
        KVNativeEvent.Ins.VerifyCallback += VerifyCallBack; // the answer may come at once
        ShowNativeVerify(type, place);
        if (!Device.HasHost)
            KVNativeEvent.Ins.DoVerifyCallback(Refused); // nobody else would answer
    }

    public static void ShowNativeVerify(VerifyType type, string place)
    {
        if (Device.IsIOS)
            TikoIOS.ShowVerify(type);
        else
            TikoAndroid.ShowVerify(type, place);
    }

    public void VerifyCallBack(string reply)
    {
        KVNativeEvent.Ins.VerifyCallback -= VerifyCallBack;
        var answer = reply == Passed ? OnComplete : OnCancel;
        (IsVerifyShow, OnComplete, OnCancel) = (false, null, null); // it may ask the next question
        answer?.Invoke();
    }

    protected override void OnAwake() => Object.KeepAcrossScenes();
}
