using Kitchen.Foundation;

namespace Kitchen.Blocks.Fx;

/// <summary>
/// What flies in the kitchen, soft and round. Add one to an object: steam and sizzling fat go on by themselves,
/// the others come once for each `Play`. All are made for things that fit into a hand; a larger object makes them larger.
/// </summary>
public static class Effects
{
    private static readonly Colour rose = Colour.Hex(0xFF9DB0);

    private static readonly Curve pops = Curve.Through((0, 0), (0.12f, 1.15f), (0.25f, 1), (0.75f, 0.95f), (1, 0)); // in with a spring, out to nothing
    private static readonly Curve swells = Curve.Through((0, 0.35f), (0.4f, 0.8f), (1, 1.3f));
    private static readonly Curve holds = Curve.Through((0, 1), (0.8f, 1), (1, 0));

    /// <summary>Ready at a place of `parent` for whoever calls `Play`.</summary>
    public static Particles Over(SceneObject parent, Vector3 at, Particles effect)
    {
        effect.StartsAlone = false;
        return parent.Add("effect", at).Add(effect);
    }

    // ---- as long as they are switched on

    /// <summary>Above a pan, a pot, a dish that is served.</summary>
    public static Particles Steam() =>
        new()
        {
            Pictures = Named("steam", "smoke"),
            Rate = 6,
            Life = (1.4f, 2.3f),
            Speed = (0.14f, 0.22f),
            Size = (0.13f, 0.21f),
            Spread = 12,
            Source = new(0.1f, 0.01f, 0.07f),
            Angle = (-15, 15),
            Spin = (-12, 12),
            Sway = 0.015f,
            Drag = 0.4f,
            SizeOverLife = swells,
            FadeIn = 0.3f,
            From = Colour.White.WithAlpha(0.62f),
        };

    /// <summary>Steam from an angry guest, huff after huff.</summary>
    public static Particles Huff() =>
        new()
        {
            Pictures = Named("smoke"),
            Rate = 0,
            Burst = 5,
            Duration = 1.3f,
            Life = (0.45f, 0.85f),
            Speed = (0.25f, 0.75f),
            Size = (0.07f, 0.11f),
            Spread = 9,
            Angle = (0, 360),
            Spin = (-60, 60),
            Drag = 2.5f,
            SizeOverLife = swells,
            To = Colour.White.WithAlpha(0),
        };

    /// <summary>Hot fat that hops about the food.</summary>
    public static Particles Sizzle() =>
        new()
        {
            Pictures = Named("bead"),
            Rate = 36,
            Life = (0.3f, 0.5f),
            Speed = (0.45f, 0.8f),
            Size = (0.013f, 0.022f),
            Spread = 45,
            Source = new(0.1f, 0, 0.08f),
            Pull = new(0, -2.4f, 0),
            SizeOverLife = pops,
            From = Colour.Hex(0xFFF3C4),
            To = Colour.Hex(0xFFD36B),
        };

    /// <summary>Sparks that rise from a fire.</summary>
    public static Particles Embers() =>
        new()
        {
            Pictures = Named("confetti_1"),
            Rate = 9,
            Life = (0.5f, 0.9f),
            Speed = (0.1f, 0.25f),
            Size = (0.007f, 0.014f),
            Spread = 20,
            Source = new(0.15f, 0, 0.15f),
            Sway = 0.05f,
            From = Palette.Sun,
            To = Palette.Coral.WithAlpha(0),
        };

    // ---- once for each `Play`

    /// <summary>What falls off when something is cut or bitten, in the food's colour.</summary>
    public static Particles Crumbs(Colour food) =>
        Burst(
            9,
            new()
            {
                Pictures = Named("crumb_0", "crumb_1", "crumb_2"),
                Life = (0.4f, 0.65f),
                Speed = (0.35f, 0.75f),
                Size = (0.014f, 0.03f),
                Spread = 60,
                Angle = (0, 360),
                Spin = (-500, 500),
                Pull = new(0, -2.8f, 0),
                SizeOverLife = holds,
                From = food,
                To = food,
            }
        );

    /// <summary>Water, juice, soup: something has fallen in.</summary>
    public static Particles Splash(Colour liquid) =>
        Burst(
            14,
            new()
            {
                Pictures = Named("bead"),
                Life = (0.35f, 0.6f),
                Speed = (0.45f, 0.85f),
                Size = (0.014f, 0.034f),
                Spread = 35,
                Source = new(0.015f, 0, 0.015f),
                Pull = new(0, -3, 0),
                SizeOverLife = holds,
                From = liquid,
                To = liquid,
            }
        );

    /// <summary>The middle of a splash, for a moment.</summary>
    public static Particles Splat(Colour liquid) =>
        Burst(
            2,
            new()
            {
                Pictures = Named("splash_0", "splash_1", "splash_2"),
                Life = (0.22f, 0.34f),
                Speed = (0.05f, 0.3f),
                Size = (0.1f, 0.17f),
                Spread = 80,
                Angle = (0, 360),
                SizeOverLife = pops,
                From = liquid,
                To = liquid,
            }
        );

    /// <summary>Something new stands there: flour, a dish, a changed costume.</summary>
    public static Particles Puff() =>
        Burst(
            10,
            new()
            {
                Pictures = Named("smoke"),
                Life = (0.45f, 0.8f),
                Speed = (0.4f, 0.8f),
                Size = (0.1f, 0.18f),
                Spread = 85,
                Source = new(0.03f, 0.01f, 0.03f),
                Angle = (0, 360),
                Spin = (-60, 60),
                Drag = 5,
                SizeOverLife = pops,
                From = Palette.Cream,
                To = Palette.Cream.WithAlpha(0.6f),
            }
        );

    /// <summary>Well done: a small thing shines.</summary>
    public static Particles Sparkles() =>
        Burst(
            14,
            new()
            {
                Pictures = Named("sparkle"),
                Life = (0.4f, 0.9f),
                Speed = (0.2f, 0.7f),
                Size = (0.035f, 0.09f),
                Spread = 95,
                Source = new(0.04f, 0.03f, 0.04f),
                Spin = (-90, 90),
                Drag = 3,
                SizeOverLife = pops,
                Colours = [Colour.White, Palette.Cream, Colour.Hex(0xFFE27A)],
                To = Colour.White,
            }
        );

    /// <summary>It tastes, it likes you.</summary>
    public static Particles Hearts() =>
        Burst(
            6,
            new()
            {
                Pictures = Named("heart"),
                Life = (0.9f, 1.5f),
                Speed = (0.2f, 0.38f),
                Size = (0.05f, 0.09f),
                Spread = 40,
                Source = new(0.06f, 0.02f, 0.02f),
                Angle = (-18, 18),
                Sway = 0.03f,
                Drag = 0.8f,
                SizeOverLife = pops,
                To = Colour.White,
            }
        );

    /// <summary>A stage is done.</summary>
    public static Particles Stars() =>
        Burst(
            12,
            new()
            {
                Pictures = Named("star"),
                Life = (0.7f, 1.2f),
                Speed = (0.6f, 1.1f),
                Size = (0.035f, 0.07f),
                Spread = 70,
                Angle = (-40, 40),
                Spin = (-200, 200),
                Drag = 1.6f,
                Pull = new(0, -0.9f, 0),
                SizeOverLife = pops,
                To = Colour.White,
            }
        );

    /// <summary>Turns slowly behind something wonderful.</summary>
    public static Particles Rays(float seconds) =>
        Burst(
            1,
            new()
            {
                Pictures = Named("rays"),
                Life = (seconds, seconds),
                Speed = (0, 0),
                Size = (1.1f, 1.1f),
                Spin = (22, 22),
                SizeOverLife = Curve.Through((0, 0), (0.3f, 1.08f), (0.4f, 1), (0.85f, 1), (1, 0)),
                FadeIn = 0.05f,
                From = Palette.Sun.WithAlpha(0.85f),
                To = Palette.Sun.WithAlpha(0.7f),
            }
        );

    /// <summary>A new recipe, a finished dish: it rains colours.</summary>
    public static Particles Confetti() =>
        Burst(
            70,
            new()
            {
                Pictures = Named("confetti_0", "confetti_1", "confetti_2"),
                Life = (1.6f, 2.8f),
                Speed = (0.7f, 1.7f),
                Size = (0.022f, 0.045f),
                Spread = 50,
                Source = new(0.05f, 0, 0.05f),
                Angle = (0, 360),
                Spin = (-250, 250),
                Tumbles = true,
                Drag = 2.6f,
                Pull = new(0, -0.8f, 0),
                Sway = 0.025f,
                SizeOverLife = holds,
                Colours = [Palette.Coral, Palette.Sun, Palette.LightTeal, Palette.Leaf, rose, Palette.Cream],
                To = Colour.White,
            }
        );

    private static Particles Burst(int number, Particles effect)
    {
        (effect.Burst, effect.Rate, effect.Loops, effect.StartsAlone) = (number, 0, false, false);
        return effect;
    }

    private static Image[] Named(params string[] pictures) =>
        [.. pictures.Select(name => Assets.Image("icons/fx/" + name))];
}
