namespace Kitchen.Foundation.Input;

/// <summary>Each press is a tap. The receiver is on the object above.</summary>
public class TapInputDetector : BaseInputDetector
{
    private TapInputReceiver? tapInputReceiver;

    protected override void Created()
    {
        base.Created();
        tapInputReceiver = OfParent<TapInputReceiver>();
    }

    public override void OnPointerDown(Touch touch) => tapInputReceiver.Alive()?.OnTapInputReceived(touch);
}

public class TapInputReceiver : Component
{
    public Action? onTapInputReceivedCallBack { get; set; }
    public int tapCount { get; private set; }

    public virtual void OnTapInputReceived(Touch touch)
    {
        if (onTapInputReceivedCallBack == null)
            return;
        tapCount++;
        onTapInputReceivedCallBack();
    }

    /// <summary>The next tap is the first one again.</summary>
    public void awake() => tapCount = 0;
}

/// <summary>Several taps make the gesture. From then on each further one reports it again.</summary>
public class MultiTapInputDetector : BaseInputDetector
{
    public int multiTapCount { get; set; }

    private readonly List<Vector2> tapPositionList = [];
    private MultiTapInputReceiver? multiTapInputReceiver;

    protected override void Created()
    {
        base.Created();
        multiTapInputReceiver = OfParent<MultiTapInputReceiver>();
    }

    public override void OnPointerDown(Touch touch)
    {
        Log.Info("MultiTap: OnPointerDown input received");
        tapPositionList.Add(touch.At);
        if (tapPositionList.Count < multiTapCount)
            multiTapInputReceiver.Alive()?.OnTapInputReceived(touch);
        else
            multiTapInputReceiver.Alive()?.OnMultiTapInputReceivedCompleted(tapPositionList);
    }
}

public class MultiTapInputReceiver : Component
{
    public Action? onTapInputReceivedCallBack { get; set; }
    public Action? onMultiTapInputReceivedCallBack { get; set; }
    public IReadOnlyList<Vector2> tapPositionList { get; private set; } = [];

    public virtual void OnTapInputReceived(Touch touch) => onTapInputReceivedCallBack?.Invoke();

    public virtual void OnMultiTapInputReceivedCompleted(IReadOnlyList<Vector2> tapList)
    {
        tapPositionList = tapList;
        onMultiTapInputReceivedCallBack?.Invoke();
    }
}
