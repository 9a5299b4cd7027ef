namespace Kitchen.Stages.Pounding;

/// <summary>Each blow flattens a third of the steak, the second one there for good.</summary>
internal static class SteakActs
{
    private const float Time = 0.45f;
    private const float AfterOneBlow = 55; // percent
    private const float Quake = 0.3f; // share of its height

    public static AnimatorStates States(float size)
    {
        var states = new AnimatorStates().Still("rest");
        for (int i = 1; i <= 3; i++)
            Add($"beat{i}", $"flat_{i}");
        return states;

        void Add(string name, string part)
        {
            float from = 0,
                to = 0;
            var clip = new Clip(name, Time, Give).At(0, Begin);
            states.Add(new(name, clip)).Go(null, name, trigger: name);

            void Begin(SceneObject beef) => (from, to) = (to, to == 0 ? AfterOneBlow : 100);

            void Give(SceneObject beef, float time)
            {
                var meat = beef.Children[0];
                float share = time / Time,
                    calm = (1 - share) * (1 - share);
                meat.Get<Renderer>()!.SetShape(part, from + (to - from) * Ease.OutQuad.At(share * 2));
                float pressed = Quake * MathF.Sin(share * MathF.Tau * 2) * calm;
                meat.Scale = size * new Vector3(1 + pressed / 4, 1 - pressed, 1 + pressed / 4);
            }
        }
    }
}
