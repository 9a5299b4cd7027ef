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

    /// <summary>Of several services with one name the first that fits answers, so the one that takes more stands last.</summary>
    [Fact]
    public void NoServiceHidesAnother()
    {
        string[] hidden =
        [
            .. new[] { typeof(LNQO).Assembly, typeof(Kelvo.Zanbo.ToolsLinqo).Assembly }
                .SelectMany(assembly => assembly.GetTypes())
                .Select(type => type.GetMethods().Where(IsService).ToArray())
                .SelectMany(services =>
                    services.Where((service, i) => services[..i].Any(earlier => Takes(earlier, service)))
                )
                .Select(service => $"{service.DeclaringType!.Name}.{service}"),
        ];
        Assert.Empty(hidden);

        static bool IsService(MethodInfo method) =>
            method.GetCustomAttributes().Any(one => one is Kelvo.Zanbo.Linqo.LinqoAttribute);

        static bool Takes(MethodInfo earlier, MethodInfo later) =>
            earlier.Name == later.Name
            && earlier.IsGenericMethod == later.IsGenericMethod
            && earlier.GetParameters().Length == later.GetParameters().Length
            && earlier
                .GetParameters()
                .Zip(later.GetParameters())
                .All(pair => pair.First.ParameterType.IsAssignableFrom(pair.Second.ParameterType));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARoutineEndsByItsNumberOrWithItsOwner(bool isForDevelopers)
    {
        using var play = new Playthrough(new GameOptions { IsForDevelopers = isForDevelopers });
        var owner = SceneObject.Create("owner");
        int steps = 0;
        uint first = LNQO.Tools.CoroutineStart(Count(1), null);
        LNQO.Tools.CoroutineStart(Count(10), owner);
        play.Step();
        LNQO.Tools.CoroutineStop(first);
        steps = 0;
        play.Step();
        Assert.Equal(10, steps);
        LNQO.Tools.CoroutineStop(owner);
        play.Step();
        Assert.Equal(10, steps);

        Routine Count(int step)
        {
            for (; ; steps += step)
                yield return null;
        }
    }

    /// <summary>Also one that is no JSON, and none at all.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatAServiceAnswersReachesWhoAsked(bool isForDevelopers)
    {
        using var play = new Playthrough(new GameOptions { IsForDevelopers = isForDevelopers });
        Host.Registered = new RecordingHost();
        Assert.Null(LNQO.Global.CodeName()); // this build has none
        var timer = LNQO.Tools.TimerInterval(1, _ => { }, SceneObject.Create("owner"));
        Assert.IsType<Kelvo.Zanbo.SimpleTimer>(timer);
        KVAudio.Init(new Kelvo.Zanbo.Internal.ResourceAudioLoader());
        KVAudio.Voice.Play("sound/voice/en/00001"); // the channel knows the sound, and the sound its channel
        Assert.Equal(
            KVAudio.Voice,
            Linqo.ReflectInvoke("game-main", "Kelvo.Product.KVAudio", "get_Voice", genericTypes: [])
        );
    }

    private static IEnumerable<MethodInfo> Functions(Type type) =>
        type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
            .Concat(type.GetNestedTypes().SelectMany(Functions));

    private static object? Any(Type type) =>
        type == typeof(string) ? "a"
        : type.IsValueType ? Activator.CreateInstance(type)
        : null;

    [Collection(nameof(Alone))]
    public class Cost
    {
        [Fact]
        public void AskingEachFrameLeavesNothingToCollect()
        {
            using var play = new Playthrough();
            LNQO.Ads.BannerADIsShown();
            Assert.Equal(0, Memory.Cost(100, () => LNQO.Ads.BannerADIsShown()));
        }
    }
}
