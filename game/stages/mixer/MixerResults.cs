/*
 * Registers the builders for what can lie in the jar after a step, and for the loose bits that fly
 * while the machine runs. A template is a function, so nothing is built until MixerStores.Make
 * asks for the name that a procedure node gives. The builders share Whole, which wraps a model as
 * a child of an empty object, so root and model can be scaled apart. Blended results also carry a
 * component that lets their streaks fade in step with their growth.
 */
using Kitchen.Blocks.Fx;
using Kitchen.Foundation.Movement;

namespace Kitchen.Stages.Mixer;

/// <summary>What becomes of food in the jar, by the names that the procedures use, and the bits that fly meanwhile.</summary>
internal static class MixerResults
{
    private const float GoneAfter = 2.5f; // seconds of mixing, until nothing is seen of a powder

    private static readonly Vector3 grainsSize = new(1.8f, 1.3f, 1.8f);
    private static readonly Colour white = Colour.Hex(0xFFFDF6),
        flour = Colour.Hex(0xFFEFD2),
        yolk = Colour.Hex(0xFFC23A),
        meat = Colour.Hex(0xF2A090),
        leaf = Colour.Hex(0x9CD05A),
        crumb = Colour.Hex(0xE8B264),
        cream = Colour.Hex(0xFFF0BE);

    public static void Register(string folder)
    {
        // MixerStores.Shelf puts the same "Result/" before the prefab of a node whose name begins
        // with R, so the two must change together.
        string results = folder + "Result/";
        foreach (
            var (name, model) in new[]
            {
                ("RouMo", "mixed_mince"),
                ("XianLiao", "mixed_filling"),
                ("BingGanSui", "mixed_crumbs"),
                ("MianTuan", "mixed_dough"),
            }
        )
            Templates.Add(results + name, () => Whole(model));
        Templates.Add(results + "NaiYou", () => Blended("mixed_cream", yolk));
        Templates.Add(results + "MianHu", () => Blended("mixed_batter", white));
        Templates.Add(results + "MianFen", () => Whole("powder_heap", flour));
        Templates.Add(results + "YeRong", () => Whole("coconut_heap"));
        Templates.Add(results + "NiuNai", () => Whole("milk_pool"));

        Templates.Add(folder + "MeatBits", () => Bits(meat));
        Templates.Add(folder + "FillingBits", () => Bits(meat, leaf));
        Templates.Add(folder + "CrumbBits", () => Bits(crumb));
        Templates.Add(folder + "CreamBits", () => Bits(cream, white));
    }

    /// <summary>What a shaker leaves in the jar: coarse enough to be seen there.</summary>
    public static SceneObject Grains(Colour colour)
    {
        var grains = Whole("sugar", colour);
        // The size goes on the model, not the root: AddPowderCondimentStep overwrites the root's
        // scale with the share that is poured.
        grains["sugar"].Scale = grainsSize;
        return grains;
    }

    /// <summary>
    /// Flattens the height and keeps the width: a scale of (1, 1, 1) goes to (1, 0, 1). It reads
    /// the scale at the time of the call, so the heap must be fully grown by then.
    /// </summary>
    public static void GoesUnder(SceneObject powder) =>
        powder.Add(new QPVMTweenScale()).Init(powder.Scale, powder.Scale * new Vector3(1, 0, 1), GoneAfter, 0);

    private static SceneObject Whole(string model, Colour? colour = null)
    {
        var result = new SceneObject(model);
        var seen = result.Add(Art.Place($"{model}/{model}"));
        if (colour is { } tint)
            seen.Get<Renderer>()!.Material.Colour = tint;
        return result;
    }

    /// <summary>Streaks of another colour turn, and vanish as it grows.</summary>
    private static SceneObject Blended(string model, Colour streaks)
    {
        var result = Whole(model);
        var seen = result[model].Get<Renderer>()!;
        seen.SetLook("liquid");
        seen.Material.Set(LookValue.StirredIn, streaks);
        result.Add(new Blends { Material = seen.Material });
        return result;
    }

    private static SceneObject Bits(params Colour[] colours)
    {
        var bits = new SceneObject("bits");
        var crumbs = Effects.Crumbs(Colour.White);
        (crumbs.Burst, crumbs.Rate, crumbs.Loops, crumbs.Colours) = (0, 46, true, colours);
        (crumbs.Source, crumbs.Spread, crumbs.Speed) = (new(0.06f, 0, 0.06f), 22, (0.45f, 0.85f));
        bits.Add(crumbs);
        return bits;
    }

    private sealed class Blends : Component
    {
        public required Material Material { get; init; }

        /// <summary>
        /// Outside the shares of 0 to 1, so the first Update writes even a share of 0; later ones
        /// write when the share has changed.
        /// </summary>
        private float shown = -1;

        protected override void Update()
        {
            // With no scale movement, as after MixerStores.Still, the share is 1 and the mixture
            // counts as wholly stirred.
            float share = Object.Get<QPVMTweenScale>()?.GetCurrentPercentage() ?? 1;
            if (share != shown)
                Material.Set(LookValue.Stirred, shown = share);
        }
    }
}
