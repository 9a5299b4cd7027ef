using System.Reflection;

namespace Engine.Tests;

public class StaticsTests
{
    private static readonly Type[] collections =
    [
        typeof(List<>),
        typeof(Dictionary<,>),
        typeof(OrderedDictionary<,>),
        typeof(HashSet<>),
        typeof(Queue<>),
        typeof(Stack<>),
    ];

    /// <summary>
    /// Several games run side by side, so whatever changes belongs to one of them: keep it in a `PerGame`. What all share is
    /// read only, or a Concurrent... that every game fills alike.
    /// </summary>
    [Fact]
    public void WhatChangesBelongsToOneGame()
    {
        string[] known = ["Engine.Game.slots", "Engine.SoundDevice"]; // the first counts the PerGames themselves, the other is one for the machine
        Assembly[] ours = [typeof(Game).Assembly, typeof(Kelvo.Zanbo.ULog).Assembly, Assembly.Load("PobbisKitchen")];
        var changeable =
            from type in ours.SelectMany(assembly => assembly.GetTypes())
            where !type.Name.StartsWith('<')
            from field in type.GetFields(
                BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly
            )
            where !field.IsLiteral && (!field.IsInitOnly || IsCollection(field.FieldType))
            select $"{type.FullName}.{field.Name}";
        Assert.DoesNotContain(changeable, name => !known.Any(name.StartsWith));
    }

    /// <summary>A scene is built on another thread while the loading screen plays.</summary>
    [Fact]
    public void NothingIsLostWhileAnotherThreadUsesTheSameGame()
    {
        using var play = new Playthrough();
        var other = Task.Run(Fill);
        Assert.Equal(0, Fill() + other.Result);

        static int Fill()
        {
            int lost = 0;
            for (int i = 0; i < 500; i++)
            {
                var coins = new PerGame<int> { Value = 5 };
                if (coins.Value != 5)
                    lost++;
            }
            return lost;
        }
    }

    private static bool IsCollection(Type type) =>
        type.IsGenericType && collections.Contains(type.GetGenericTypeDefinition());
}
