namespace Kitchen.Stages.Wok;

/// <summary>Whoever cooks food changes its skin: where it is cut, this piece gets the same colour.</summary>
internal sealed class CooksThrough : Component
{
    private IReadOnlyList<Material> looks = [];
    private int shown = -1;

    protected override void Created() => looks = Object.Get<Renderer>()!.Materials;

    protected override void Update()
    {
        var skin = looks[0];
        if (skin.Version == shown)
            return;
        shown = skin.Version;
        for (int i = 1; i < looks.Count; i++)
        {
            looks[i].Colour = skin.Colour;
            if (skin.Has(LookValue.Coat0))
                looks[i].Set(LookValue.Coat0, skin.GetColour(LookValue.Coat0));
            if (skin.Has(LookValue.Coat1))
                looks[i].Set(LookValue.Coat1, skin.GetColour(LookValue.Coat1));
            looks[i].Set(LookValue.Browned, skin.GetNumber(LookValue.Browned));
            looks[i].Set(LookValue.Degree, skin.GetNumber(LookValue.Degree));
        }
    }
}
