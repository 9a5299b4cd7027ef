using System.Reflection;
using Engine.Tests;
using Kelvo.Product;

namespace Tests.Product;

public class FacadeTests
{
    /// <summary>A service that was renamed would answer its default for ever, without a word.</summary>
    [Fact]
    public void EveryFunctionFindsItsService()
    {
        using var play = new Playthrough(new GameOptions { IsForDevelopers = true });
        Host.Registered = new RecordingHost();
        var missing = new List<string>();
        string now = "";
        Log.Written += entry =>
        {
            if (entry.Text.StartsWith("终端接口不存在"))
                missing.Add(now);
        };
        foreach (var function in Functions(typeof(LNQO)))
        {
            now = $"{function.DeclaringType!.Name}.{function}";
            var whole = function.IsGenericMethod ? function.MakeGenericMethod(typeof(string)) : function;
            whole.Invoke(null, [.. whole.GetParameters().Select(one => Any(one.ParameterType))]);
        }
        play.Game.Exceptions.Clear(); // most services can't do anything with these arguments
        Assert.Empty(missing);
    }

    private static IEnumerable<MethodInfo> Functions(Type type) =>
        type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
            .Concat(type.GetNestedTypes().SelectMany(Functions));

    private static object? Any(Type type) =>
        type == typeof(string) ? "a"
        : type.IsValueType ? Activator.CreateInstance(type)
        : null;

    [Fact]
    public void AskingEachFrameLeavesNothingToCollect()
    {
        using var play = new Playthrough();
        LNQO.Ads.BannerADIsShown();
        Assert.Equal(0, Memory.Cost(100, () => LNQO.Ads.BannerADIsShown()));
    }
}
