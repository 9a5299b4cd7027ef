using Kitchen.Foundation;

namespace Kitchen.Stages.Wok;

/// <summary>A loose piece in the pan: it hops while the fire burns, slides when the pan is pushed and flies when it is tossed.</summary>
public sealed class StirFryFoodShake : Component, IIngredientRollable
{
    private const float SecondToss = 0.15f; // seconds after the first one
    private const float Landing = 0.5f; // seconds after that
    private const float BackToMiddle = 10; // force for each unit of the way

    private const float PushDelay = 0.05f; // seconds after the pan has begun to move
    private const float PushBack = 0.15f; // seconds after the push
    private const float BackForce = -0.5f; // share of the push
    private const float LowHop = 1;
    private const float HighHop = 1.2f;
    private const float ShortPause = 0.3f;
    private const float LongPause = 0.7f;

    public Vector3 rollingForce1 { get; set; } = new(0, 100, 55);
    public Vector3 rollingForce2 { get; set; } = new(0, 100, -30);
    public Vector3 frameForce { get; set; } // of a hop
    public float stirfryRandomForceMultiplier { get; set; } = 20;
    public float speed { get; set; } = 1; // the higher, the more hops
    public bool stirfryRandomForceSwitch { get; set; }

    private Body rigidbody = null!;
    private float stirFryRandomForceCountDown;

    protected override void Created()
    {
        rigidbody = Object.Get<Body>() ?? Object.Add<Body>();
        this.Hear(GNotify.Messages.STF_FIRE_STATE_CHANGE, OnFireStateChange);
    }

    protected override void Update()
    {
        if (!stirfryRandomForceSwitch)
            return;
        if (stirFryRandomForceCountDown <= 0)
        {
            frameForce = frameForce with { Y = Chance.Real(LowHop, HighHop) };
            rigidbody.Push(frameForce * stirfryRandomForceMultiplier);
            stirFryRandomForceCountDown = Chance.Real(ShortPause / speed, LongPause / speed);
        }
        stirFryRandomForceCountDown -= Time.Delta;
    }

    public void SwitchIngredientRandomForce(bool state) => stirfryRandomForceSwitch = state;

    public void Roll() => RollIngredientOnce();

    public void RollIngredientOnce() => Run(Fly());

    public void MoveFood(Vector3 force) => Run(Slide(force));

    private Routine Fly()
    {
        stirfryRandomForceSwitch = false;
        rigidbody.Push(rollingForce1);
        yield return Wait.Seconds(SecondToss);
        rollingForce2 = rollingForce2 with { X = (Object.Parent!.WorldAt.X - Object.WorldAt.X) * BackToMiddle };
        rigidbody.Push(rollingForce2);
        yield return Wait.Seconds(Landing);
        stirfryRandomForceSwitch = true;
    }

    private Routine Slide(Vector3 force)
    {
        yield return Wait.Seconds(PushDelay);
        rigidbody.Push(force);
        yield return Wait.Seconds(PushBack);
        rigidbody.Push(force * BackForce);
    }

    private void OnFireStateChange(Notifier.Args args) => stirfryRandomForceSwitch = (bool)args.data!;
}
