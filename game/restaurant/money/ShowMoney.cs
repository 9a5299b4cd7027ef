using Kitchen.Foundation.Shared;

namespace Kitchen.Restaurant.Money;

/// <summary>The coin counter: how many there are, and what has just come or gone.</summary>
public sealed class ShowMoney : Component
{
    private static readonly Colour gain = new(1, 0.47843137f, 0),
        loss = new(1, 0, 0);

    public required Label money_Txt { get; init; }
    public required Label tet_num { get; init; }
    public required SceneObject moneyDropFx { get; init; }
    public required SceneObject moneyGainFx { get; init; }

    private Tween? flash;

    protected override void FirstFrame() => ShowMoneyTxt();

    public void ShowMoneyTxt() => money_Txt.Text = $"{GlobalIns.store.ChangeMoney(0)}";

    /// <summary>"This is what you have."</summary>
    public void Wave() =>
        Tweens
            .Sequence(Object)
            .Then(Object.ScaleTo(1.2f, 0.2f, Ease.OutQuad))
            .Then(Object.ScaleTo(1, 0.4f, Ease.OutBack));

    public void ShowTweenNum(int amount, bool gained)
    {
        flash?.Stop();
        tet_num.Text = gained ? $"+{amount}" : $"-{amount}";
        tet_num.Colour = (gained ? gain : loss).WithAlpha(0);
        var number = tet_num.Object;
        number.Scale = Vector3.One;
        flash = Tweens
            .Sequence(Object)
            .Then(Fade(1, 0.3f))
            .Then(number.ScaleTo(0.8f, 0.1f))
            .Then(number.ScaleTo(1.4f, 0.2f))
            .Then(number.ScaleTo(1, 0.2f))
            .Call(() =>
            {
                ShowMoneyTxt();
                var effect = gained ? moneyGainFx : moneyDropFx;
                effect.IsOn = false;
                effect.IsOn = true;
            })
            .Then(Fade(0, 0.5f));
    }

    private Tween Fade(float alpha, float seconds)
    {
        float from = 0;
        return Tweens.Move(
            tet_num,
            seconds,
            default,
            () => from = tet_num.Colour.A,
            part => tet_num.Colour = tet_num.Colour.WithAlpha(from + (alpha - from) * part)
        );
    }
}
