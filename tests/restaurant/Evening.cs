using System.Runtime.CompilerServices;
using Kitchen;

namespace Tests.Restaurant;

/// <summary>The restaurant in the middle of a busy evening: ./shot tests/evening.</summary>
public static class Evening
{
    internal static readonly string[] Lessons = ["FirstVeg", "Recipe", "Finsh"];

#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register()
    {
        Scenes.Add("tests/evening", 100, scene =>
        {
            scene.Add(new SceneObject("before")).Add<Before>();
            Kitchen.Restaurant.Build(scene);
        });
        Scenes.Add("tests/return", 101, scene =>
        {
            scene.Add(new SceneObject("before")).Add(new Before { Returns = "ChaoFan" });
            Kitchen.Restaurant.Build(scene);
        });
    }

    /// <summary>What the child has done so far.</summary>
    private sealed class Before : Component
    {
        public string? Returns { get; init; }

        protected override void Created()
        {
            foreach (string lesson in Lessons) Saved.Set(lesson, 1);
            Saved.Set("money", 128);
            Stand(1, "chaodan", 3);
            Stand(2, "ChaoFan", 2);
            Stand(3, "chaodan", 3);
            if (Returns != null) (StaticManager.vegName, StaticManager.flyId) = (Returns, 3);
        }

        private static void Stand(int area, string dish, int portions)
        {
            Saved.Set($"{area}{dish}", 0);
            for (int i = 0; i < 3; i++) Saved.Set($"{area}{dish}{i}", i < portions ? i : -1);
        }
    }
}
