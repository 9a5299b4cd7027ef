using SDL;
using static SDL.SDL_EventType;

namespace Engine.Tests;

/// <summary>What the system does to the window. ./test brings a virtual screen.</summary>
public class DesktopTests
{
    private static readonly Vector2 middle = new(160, 120);

    private static void Frame(Desktop desktop, Playthrough play, int count = 1)
    {
        for (; count > 0; count--)
        {
            desktop.ReadEvents(play.Game);
            play.Game.Frame(1 / 60f);
        }
    }

    /// <summary>An update of the graphics driver, while food is being cooked.</summary>
    [Fact]
    public void ThePictureComesBackAfterTheCardHasLostIt()
    {
        var size = new Vector2(160, 90);
        using var desktop = new Desktop("test", size, isHidden: true);
        using var play = new Playthrough(Art.Place("tomato/tomato"));
        Window.Size = size;
        byte[] before = Show();
        Assert.True(before.Distinct().Count() > 50);

        var lost = desktop.Painter;
        desktop.HasLost = () => true;
        desktop.Show(play.Game, 0);
        Assert.NotEqual(lost, desktop.Painter);
        Assert.Equal(before, Show());

        byte[] Show()
        {
            desktop.Painter.Show(size);
            desktop.Show(play.Game, 0);
            desktop.Show(play.Game, 0);
            return desktop.Painter.Read();
        }
    }

    /// <summary>A press of the left, then of the right button; a finger that lifts, and one that the system takes for itself.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, 1)]
    [InlineData(SDL_EVENT_FINGER_UP, 1)]
    [InlineData(SDL_EVENT_FINGER_CANCELED, 0)]
    public void ATouchClicksHoweverItIsMade(object how, int expected)
    {
        using var desktop = new Desktop("test", new(320, 240), isHidden: true);
        using var play = new Playthrough();
        desktop.Tell();
        int clicks = 0;
        var thing = SceneObject.Create("thing");
        thing.At = new(0, 0, 3);
        thing.Add(new BoxCollider { Size = Vector3.One });
        thing.Add(new TouchArea { Clicked = _ => clicks++ });
        SceneObject.Create("eye").Add(new Camera { IsMain = true });
        play.Step();

        if (how is SDL_EventType end)
        {
            SystemMouse.Touch(SDL_EVENT_FINGER_DOWN, 70, new(0.5f, 0.5f));
            Frame(desktop, play);
            SystemMouse.Touch(end, 70, new(0.5f, 0.5f));
        }
        else
        {
            SystemMouse.Push(SDL_EVENT_MOUSE_BUTTON_DOWN, middle, (int)how);
            Frame(desktop, play);
            SystemMouse.Push(SDL_EVENT_MOUSE_BUTTON_UP, middle, (int)how);
        }
        Frame(desktop, play, 2);
        Assert.Equal(expected, clicks);
        Assert.False(Pointer.IsDown);
    }

    /// <summary>Both buttons at once are one finger, which lifts with the last of them.</summary>
    [Fact]
    public void TheFingerLiftsWithTheLastButton()
    {
        using var desktop = new Desktop("test", new(320, 240), isHidden: true);
        using var play = new Playthrough();
        foreach (
            var (type, button, isDown) in new[]
            {
                (SDL_EVENT_MOUSE_BUTTON_DOWN, 1, true),
                (SDL_EVENT_MOUSE_BUTTON_DOWN, 3, true),
                (SDL_EVENT_MOUSE_BUTTON_UP, 1, true),
                (SDL_EVENT_MOUSE_BUTTON_UP, 3, false),
            }
        )
        {
            SystemMouse.Push(type, middle, button);
            Frame(desktop, play);
            Assert.Equal(isDown, Pointer.IsDown);
        }
    }

    /// <summary>Put away by whatever the system has for that: the game waits, and the computer may sleep.</summary>
    [Fact]
    public unsafe void WhatNobodySeesStandsStill()
    {
        using var desktop = new Desktop("test", new(320, 240));
        using var play = new Playthrough();
        List<string> told = [];
        Game.Paused += () => told.Add("paused");
        Game.Resumed += () => told.Add("resumed");
        Frame(desktop, play, 3);
        Assert.Equal((false, false), (desktop.IsAway, (bool)SDL3.SDL_ScreenSaverEnabled()));

        using var windows = SDL3.SDL_GetWindows();
        SDL3.SDL_HideWindow(windows![0]);
        Frame(desktop, play);
        Assert.Equal((true, true), (desktop.IsAway, (bool)SDL3.SDL_ScreenSaverEnabled()));
        desktop.ComeForward();
        Frame(desktop, play, 3);
        Assert.Equal((false, false), (desktop.IsAway, (bool)SDL3.SDL_ScreenSaverEnabled()));
        Assert.Equal(["paused", "resumed"], told);
    }

    /// <summary>A number that has gone from the card may be another picture's by now.</summary>
    [Fact]
    public void WhatNobodyHoldsGoesFromTheCardOnce()
    {
        using var desktop = new Desktop("test", new(64, 64), isHidden: true);
        int before = desktop.Painter.Textures.Count;
        Draw();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Assert.Equal(before, desktop.Painter.Textures.Count);

        void Draw() => _ = new Target(desktop.Painter, 8, 8);
    }
}
