namespace Kitchen.Stages.Wok;

/// <summary>On the food in the pan: it smokes while the fire burns, and whatever is new in it begins to change its colour.</summary>
public sealed class StirFryFoodCooking : Component
{
    public required Particles[] smokeEffects { get; init; }

    private readonly List<Renderer> seen = [];
    private Particles currentSmoke = null!;
    private StirFryFireButton? btn;
    private bool isFireOn;

    protected override void FirstFrame() => currentSmoke = smokeEffects[0];

    protected override void Destroyed()
    {
        if (btn != null)
            btn.FireStateChanged -= OnFireStateChanged;
    }

    public void SetFireButton(StirFryFireButton btn)
    {
        if (this.btn != null)
            this.btn.FireStateChanged -= OnFireStateChanged;
        this.btn = btn;
        btn.FireStateChanged += OnFireStateChanged;
    }

    public void StartCooking() => GetFood();

    public void ReStartFoodCooking()
    {
        GetFood();
        if (isFireOn)
            Smoke();
    }

    public void GetFood()
    {
        seen.Clear();
        Object.AllBelow(seen);
        foreach (var renderer in seen)
            if (renderer.Shared.Name.StartsWith(Material.Food) && renderer.Object.Get<StirFryFoodColorChange>() == null)
                renderer.Object.Add<StirFryFoodColorChange>();
    }

    private void OnFireStateChanged(object? sender, EventArgs args)
    {
        isFireOn = btn!.IsFireOn;
        Smoke();
    }

    private void Smoke()
    {
        foreach (var smoke in smokeEffects)
            smoke.Stop();
        if (isFireOn)
            currentSmoke.Play();
    }
}
