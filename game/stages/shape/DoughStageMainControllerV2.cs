using Kitchen.Foundation.Flows;
using Kitchen.Foundation.Stage;

namespace Kitchen.Stages.Shape;

/// <summary>Dough and what is folded, rolled and dipped on the mat. Each dish brings a course of its own.</summary>
public sealed class DoughStageMainControllerV2 : Component, CookingStageInterface
{
    private static readonly (DishesType Dish, Func<SceneObject> Create)[] courses =
    [
        (DishesType.yerongqiu, CoconutBallsTemplate.Create),
        (DishesType.SuanNiBaiRou, PorkRollsTemplate.Create),
        (DishesType.BeiJingKaoYa, DuckTemplate.Create),
        (DishesType.TianTianQuan, DoughnutTemplate.Create),
    ];

    public static readonly KitchenStage Stage = new("shape", "dough", PutInto)
    {
        Cooks = (dish, _) => Array.Exists(courses, one => one.Dish == dish),
        Register = Register,
    };

    private const string Folder = "Kitchen/DoughStage/v2/";
    private const float StayTime = 2; // seconds for a look at what was made
    private static readonly Vector3 mat = new(0, 0.022f, 0.06f); // its top, in the station

    public bool isFinalStage { get; set; }

    private SceneObject? course;
    private IFlow? flow;
    private float stayTime;
    private bool done,
        end,
        started;
    private Action? onComplete;

    private static SceneObject PutInto(SceneObject station)
    {
        var stage = station.Add("DoughStage", mat);
        stage.Add<DoughStageMainControllerV2>();
        return stage;
    }

    private static void Register()
    {
        foreach (var (dish, create) in courses)
            Templates.Add(Folder + dish, create);
        PorkRollsTemplate.Register();
    }

    /// <summary>Without its course the child goes on with the next stage.</summary>
    public void StartStage(DishesType dish, int stepIndex, Action onComplete)
    {
        (this.onComplete, stayTime, done, end, started) = (onComplete, 0, false, false, false);
        course = Templates.Create(Folder + dish, Object);
        flow = course.Alive()?.Get<IFlow>();
        if (flow == null)
        {
            Log.Error(course == null ? $"\"{Folder}{dish}\" is missing." : "can't find executable flow!");
            Complete();
            return;
        }
        flow.Execute();
        started = true;
    }

    public void CleanUp()
    {
        flow?.CleanUp();
        course.Alive()?.Destroy();
        (flow, started) = (null, false);
    }

    protected override void Update()
    {
        if (end || !started)
            return;
        if (done)
        {
            stayTime += Time.Delta;
            if (stayTime > StayTime)
                Complete();
        }
        else if (flow!.Done)
        {
            done = true;
            Log.Info("flow done!");
        }
    }

    private void Complete()
    {
        end = true;
        Util.StageComplete(onComplete, isFinalStage);
    }
}
