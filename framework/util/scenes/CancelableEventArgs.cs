/// <summary>A listener may cancel what is about to happen.</summary>
public class CancelableEventArgs : EventArgs
{
    public bool Canceled { get; set; }
}
