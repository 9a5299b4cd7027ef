using Kitchen.Blocks.Dragging;

namespace Kitchen.Stages.Shape;

/// <summary>What a child lays on a pancake, piece by piece.</summary>
internal static class PancakeFilling
{
    private const float DropTime = 0.3f; // seconds
    private const float Reach = 0.13f; // for small hands: beside a piece lies at most another one of its kind

    /// <summary>Its flesh is seen, as on the board.</summary>
    public static SceneObject Cucumber(int number)
    {
        var stick = Art.Place("cucumber_sticks/cucumber_stick_1");
        stick.Pose = new(
            new(0, 0.009f, 0),
            World.Turn(new(0, 90, 0)) * World.Turn(new(90, 0, 0)),
            new(1.6f, 0.75f, 0.75f)
        );
        return Piece(new(Reach, 0.05f, 0.18f), Lies(new(-0.04f, 0.007f, 0.075f), -14), stick);
    }

    /// <summary>A green, a light and a white third of one onion.</summary>
    public static SceneObject Onion(int number)
    {
        var third = Art.Place($"spring_onion_thirds/spring_onion_third_{number}");
        third.Pose = new(new(0, 0.011f, 0), World.Turn(new(0, 90, 0)), new(1.7f, 0.6f, 0.75f));
        return Piece(new(Reach, 0.05f, 0.18f), Lies(new(-0.009f, 0.007f, 0.09f), -5), third);
    }

    public static SceneObject Sauce(int number)
    {
        var drop = Art.Place("pool/pool");
        drop.Pose = Pose.None with { Scale = new(0.24f, 1.8f, 0.34f) };
        drop.Get<Renderer>()!.Material.Colour = Colour.Hex(0x6A2E18);
        return Piece(
            new(Reach, 0.05f, 0.05f), // the first row of duck lies right behind it
            new(new(0.02f, 0.007f, 0.04f), Quaternion.Identity, new(1.1f, 1, 2f)),
            drop
        );
    }

    /// <summary>A row of slices, each leaning on the one before, as on the board.</summary>
    public static SceneObject Duck(int number)
    {
        const int Slices = 3;
        var slices = new SceneObject[Slices];
        for (int i = 0; i < Slices; i++)
        {
            slices[i] = Art.Place($"duck/duck_slice_{2 * i + 1}"); // from one side: they are alike
            slices[i].Pose = new(
                new((i - 1) * 0.036f, 0.012f + 0.002f * i, 0),
                World.Turn(new(0, 68, 0)) * World.Turn(new(-8, 0, 0)),
                new(1.05f, 1, 0.85f)
            );
        }
        return Piece(new(0.2f, 0.05f, 0.084f), Lies(new(0.026f, 0.011f, 0.068f), 99), slices);
    }

    /// <summary>`lies`: on the pancake, to which it falls from the hand.</summary>
    private static SceneObject Piece(Vector3 size, Pose lies, params SceneObject[] models)
    {
        var piece = new SceneObject("piece");
        var food = piece.Add("food");
        foreach (var model in models)
            food.Add(model);
        piece.Add(BoxCollider.Zone(size, at: new(0, 0.015f, 0)));
        piece.Add(new Animator { States = new AnimatorStates().Still("waits").Add(new Clip("drop", DropTime, Drop)) });
        piece.Add<IngredientDragDropArea>();
        return piece;

        void Drop(SceneObject thing, float time)
        {
            const float High = 0.06f;
            float part = time / DropTime;
            food.Pose = Pose.Blend(Pose.None, lies, Ease.OutQuad.At(part));
            food.At += new Vector3(0, High * (1 - Ease.InQuad.At(part)), 0);
        }
    }

    private static Pose Lies(Vector3 at, float turned) => new(at, World.Turn(new(0, turned, 0)), Vector3.One);
}
