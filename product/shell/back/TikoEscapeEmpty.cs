/*
 * Covers the screen with a pale sheet and a reminder at a press of the back key, and removes both
 * after three seconds.
 */
namespace Kelvo.Product;

/// <summary>Reminds the developers of a game that has no back key of its own yet.</summary>
public sealed class TikoEscapeEmpty : TikoEscapeModuleBase
{
    private const string Reminder = "当前谷歌返回功能未实现!\n请参照GoogleChannelBackExample编写对应返回功能!";
    private const float ShowTime = 3; // seconds

    private SceneObject? warningObj;

    public override void OnEscapeClick()
    {
        // Further presses while the reminder is up neither stack a second one nor lengthen its
        // time.
        if (warningObj != null)
            return;
        warningObj = SceneObject.Create("[TikoEscapeWarning]");
        warningObj.Add<Canvas>();
        var image = SceneObject.Create("Image", warningObj);
        image.Add(new Picture { Colour = Colour.White.WithAlpha(0.65f) }).Cover();
        SceneObject
            .Create("Text", image)
            .Add(
                new Label
                {
                    Text = Reminder,
                    TextSize = 30,
                    Colour = Colour.Hex(0),
                }
            )
            .Cover();
        After(ShowTime, DestroyWarningObj);
    }

    /// <summary>
    /// The image and text hang below this object; Alive guards against its being gone already.
    /// </summary>
    private void DestroyWarningObj() => warningObj.Alive()?.Destroy();
}
