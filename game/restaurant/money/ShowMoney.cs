using Kitchen.Foundation.Shared;

namespace Kitchen.Restaurant.Money;

/// <summary>The coin counter: how many there are, and what has just come or gone.</summary>
public sealed class ShowMoney : Component
{
    // a wave: size, seconds
    private const float Large = 1.2f;
    private const float Grows = 0.2f;
    private const float Settles = 0.4f;

    // the number that comes or goes: sizes, and seconds until it has each of them; it is seen before and after
    private const float Crouched = 0.8f;
    private const float Leaping = 1.4f;
    private const float CrouchTime = 0.1f;
    private const float LeapTime = 0.2f;
    private const float LandTime = 0.2f;
    private const float AppearTime = 0.3f;
    private const float VanishTime = 0.5f;

    private const float Room = 104; // units for the digits, beside the coin

    private static readonly Colour gain = new(1, 0.47843137f, 0),
        loss = new(1, 0, 0);

    public required Label money_Txt { get; init; }
    public required Label tet_num { get; init; }
    public required Group Paper { get; init; } // on which it is written
    public required SceneObject moneyDropFx { get; init; }
    public required SceneObject moneyGainFx { get; init; }

    private Tween? flash;

    protected override void FirstFrame() => ShowMoneyTxt();

    /// <summary>A million still fits.</summary>
    public void ShowMoneyTxt()
    {
        money_Txt.Text = $"{GlobalIns.store.ChangeMoney(0)}";
        money_Txt.Object.Scale = new(Math.Min(1, Room / money_Txt.WishedSize.X));
    }

    /// <summary>"This is what you have."</summary>
    public void Wave() =>
        Tweens
            .Sequence(Object)
            .Then(Object.ScaleTo(Large, Grows, Ease.OutQuad))
            .Then(Object.ScaleTo(1, Settles, Ease.OutBack));

    public void ShowTweenNum(int amount, bool gained)
    {
        flash?.Stop();
        tet_num.Text = gained ? $"+{amount}" : $"-{amount}";
        tet_num.Colour = gained ? gain : loss;
        var number = Paper.Object;
        (number.Scale, Paper.Alpha) = (Vector3.One, 0);
        flash = Tweens
            .Sequence(Object)
            .Then(Paper.FadeTo(1, AppearTime))
            .Then(number.ScaleTo(Crouched, CrouchTime))
            .Then(number.ScaleTo(Leaping, LeapTime))
            .Then(number.ScaleTo(1, LandTime))
            .Call(() =>
            {
                ShowMoneyTxt();
                var effect = gained ? moneyGainFx : moneyDropFx;
                effect.IsOn = false;
                effect.IsOn = true;
            })
            .Then(Paper.FadeTo(0, VanishTime));
    }
}
