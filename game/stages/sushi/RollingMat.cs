namespace Kitchen.Stages.Sushi;

/// <summary>
/// The mat with rice on it, which rolls up. Within the closed mat the sheets of food give way to the finished roll, which is cut
/// into four slices.
/// </summary>
internal sealed class RollingMat
{
    public const float Surface = 0.0115f; // above its middle
    public const float RollRadius = 0.052f;
    public const float SliceWidth = 0.08f;

    private const int Slices = 4;
    private const float RiceHeight = Surface + 0.003f;

    public SceneObject Mat { get; } = new("ZhuQian") { IsOn = false };
    public SceneObject[] Bamboo { get; }
    public SceneObject Rice { get; }
    public SceneObject Dressing { get; } // holds the lines that are squeezed out
    public SceneObject Roll { get; }

    public RollingMat(SceneObject station)
    {
        Mat.Add(Area());
        var sticks = Part(Mat, station["sushi_mat"], "shousilian", 0);
        var seaweed = Part(Mat, Art.Place("sushi/sushi_seaweed"), "seaweed", Surface);
        Rice = Part(Mat, Art.Place("sushi/sushi_rice"), "mifan", RiceHeight);
        Dressing = Mat.Add("dressing");
        var point = Mat.Add("Point001");
        var cords = Part(point, station["sushi_cords"], "help_DJ_shousilian_00", 0);
        Bamboo = [sticks, cords];

        var inside = point.Add(new SceneObject("help_DJ_shousi_00") { IsOn = false });
        Roll = inside.Add("DJ_shousi_00", new(0, Surface + RollRadius, 0));
        for (int i = 0; i < Slices; i++)
        {
            var slice = Part(Roll, Art.Place($"sushi/sushi_slice_{i}"), $"DJ_shousi_0{i + 1}", 0);
            slice.At = new((1.5f - i) * SliceWidth, 0, 0);
        }

        var bamboo = Mat.Add(new RollsUp { Mat = () => Mat, Things = Bamboo });
        var food = Mat.Add(
            new RollsUp
            {
                Mat = () => Mat,
                Things = [seaweed, Rice, Dressing],
                IsInside = true,
            }
        );
        var acts = new RollActs(inside, Roll, RollRadius);
        Mat.Add(
            new Animator
            {
                States = RollActs.States(time =>
                {
                    bamboo.Show(time);
                    food.Show(time);
                    acts.Show(time);
                }),
            }
        );
    }

    /// <summary>Where food is put down.</summary>
    public static BoxCollider Area() => BoxCollider.Zone(new(0.54f, 0.05f, 0.42f));

    private static SceneObject Part(SceneObject parent, SceneObject model, string name, float height)
    {
        parent.Add(model);
        (model.Name, model.At) = (name, new(0, height, 0));
        return model;
    }
}
