/*
 * Registers a room with one main camera and the flat menu when the assembly loads. Create only
 * puts the scene together; Start opens the menu's list in its first frame.
 */
using System.Runtime.CompilerServices;

namespace Tests.Drawing;

/// <summary>The older menu, which the game never opens: ./shot tests/flat_menu --do "tap arrow_right" --at 0.3,1 --out menu.png</summary>
public static class FlatMenu
{
#pragma warning disable CA2255 // whoever loads this library wants to see it
    [ModuleInitializer]
    internal static void Register() => Templates.Add("tests/flat_menu", Create);

    public static SceneObject Create()
    {
        var room = new SceneObject("room");
        var eye = room.Add(new SceneObject("eye")).Add(new Camera { IsMain = true, ViewAngle = 35 });
        var menu = room.Add(FlatMenuTemplate.Create(eye));
        // The menu's root object must carry a BookButton, as Start calls it without a null check.
        room.Add(new Start { Menu = menu.Get<BookButton>()! });
        return room;
    }

    private sealed class Start : Component
    {
        public required BookButton Menu { get; init; }

        protected override void FirstFrame() => Menu.AppearPropButList();
    }
}
