namespace Kitchen.Stages.Boiling;

/// <summary>The child stirs the pot, and the food gets done by that.</summary>
public sealed class BoilingPotStir : BoilingStepBase
{
    public bool changeDegree { get; init; }
    public bool changeColor { get; init; } // only together with the other
    public Colour finalColor { get; init; } = Colour.White;

    private readonly List<Material> foodMats = [];
    private readonly List<Colour> foodInitColors = [];
    private bool started;

    public override void StartStep(object controller)
    {
        base.StartStep(controller);
        boilCtrl!.pot.Stir(boilCtrl.progressPos);
        started = true;
        if (!changeDegree)
            return;
        boilCtrl.DropCollider!.Object.FindFood(foodMats);
        if (changeColor)
            foodInitColors.AddRange(foodMats.Select(look => look.Colour));
    }

    protected override void Update()
    {
        if (!started || StepCompleted)
            return;
        float done = boilCtrl!.pot.StirProgress;
        StepCompleted = done == 1;
        for (int i = 0; i < foodMats.Count; i++)
        {
            foodMats[i].Set(LookValue.Degree, done);
            if (changeColor)
                foodMats[i].Colour = Colour.Blend(foodInitColors[i], finalColor, done);
        }
    }
}
