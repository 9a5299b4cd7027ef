using System.Reflection;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Pictures of any scene or template without playing there by hand:
/// shot "厨房" --do "tap egg; wait 1" --at 1,3 --out egg.png --size 1280x720
/// </summary>
internal static class QuickShot
{
    private const float Frame = 1 / 60f;

    public static int Run(Launch wish)
    {
        if (wish.Others is not [var name, ..])
            return Fail($"Which scene or template? There are: {string.Join(", ", Scenes.Names.Concat(Templates.Names).Order())}");
        if (wish["also"] is { } library) // its module initializer adds what is to be seen
            RuntimeHelpers.RunModuleConstructor(Assembly.LoadFrom(Path.GetFullPath(library)).ManifestModule.ModuleHandle);
        string file = wish["out"] ?? "shot.png";
        float[] times = [.. (wish["at"] ?? "1").Split(',').Select(float.Parse).Order()];
        var size = Launch.Size(wish["size"]) ?? new(1280, 720);

        using var desktop = new Desktop("shot", size, isPlain: wish["plain"] != null, isHidden: true);
        var painter = desktop.Painter;
        painter.Show(size);
        using var view = new View(painter);
        using var game = new Game(new() { IsVirtual = true, Seed = 1, IsForDevelopers = true, Settings = wish.Settings });
        Window.Size = size;

        if (Scenes.Exists(name)) Scenes.Load(name);
        else if (Make(name) is { } thing)
        {
            Viewpoint.Ensure(thing);
            Scenes.Active.Add(thing);
        }
        else return Fail($"There is no scene, template or model \"{name}\".");
        game.Frame(0);

        var script = new Script(wish["do"] ?? "");
        for (int shot = 0; shot < times.Length;)
        {
            bool isTime = game.Time.RealSeconds + Frame >= times[shot] - 1e-4;
            try { script.Step(); }
            catch (ScriptException problem) { return Fail(problem.Message); }
            game.Frame(Frame, isTime ? view.Draw : null);
            if (!isTime) continue;
            string path = times.Length == 1 ? file : $"{Path.ChangeExtension(file, null)}-{shot + 1}{Path.GetExtension(file)}";
            Save(painter, path);
            Console.WriteLine($"{path}: {name} after {times[shot++]} s");
        }
        return game.Exceptions.Count == 0 ? 0 : 1;
    }

    private static SceneObject? Make(string name)
    {
        if (Templates.Make(name) is { } template) return template;
        try { return Art.Place(name); }
        catch (FileNotFoundException) { return null; }
    }

    private static int Fail(string message)
    {
        Console.Error.WriteLine(message);
        return 1;
    }

    private static void Save(Painter painter, string path)
    {
        byte[] pixels = painter.Read();
        using var image = SKImage.FromPixelCopy(new SKImageInfo((int)painter.Window.X, (int)painter.Window.Y, SKColorType.Rgba8888, SKAlphaType.Opaque), pixels);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(path, data.ToArray());
    }
}
