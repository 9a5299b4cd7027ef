using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Pictures of any scene or template without playing there by hand:
/// shot "厨房" --do "tap egg; wait 1" --at 1,3 --out egg.png --size 1280x720
/// </summary>
internal static class QuickShot
{
    private const float Frame = 1 / 60f;

    /// <summary>
    /// Answers the exit code. What can't be done is said in one sentence. `prepare`: what a game does before its first scene.
    /// </summary>
    public static int Run(Launch wish, Action? prepare = null)
    {
        try
        {
            return Shoot(wish, prepare);
        }
        catch (Exception problem)
            when (problem
                    is ScriptException
                        or NoWindowException
                        or IOException
                        or UnauthorizedAccessException
                        or InvalidDataException
            )
        {
            Console.Error.WriteLine(problem.Message);
            return 1;
        }
    }

    private static int Shoot(Launch wish, Action? prepare)
    {
        if (wish["also"] is { } library) // its module initializer adds what is to be seen
            RuntimeHelpers.RunModuleConstructor(Assembly.LoadFrom(Path.GetFullPath(library)).ManifestModule.ModuleHandle);
        if (wish.Others is not [var name, ..])
            throw new ScriptException(
                $"Which scene or template? There are: {string.Join(", ", Scenes.Names.Concat(Templates.Names).Where(one => one != "").Order())}"
            );
        string file = wish["out"] ?? "shot.png";
        float[] times = [.. (wish["at"] ?? "1").Split(',').Select(ReadTime).Order()];
        var size = wish["size"] is not { } text
            ? Desktop.Usual
            : Launch.Size(text) ?? throw new ScriptException($"\"{text}\" is no size: write 1280x720.");
        var script = new Script(wish["do"] ?? "");

        using var desktop = new Desktop("shot", size, isPlain: wish["plain"] != null, isHidden: true);
        var painter = desktop.Painter;
        painter.Show(size);
        using var view = new View(painter);
        using var game = new Game(
            new()
            {
                IsVirtual = true,
                Seed = int.TryParse(wish["seed"], out int seed) ? seed : 1,
                IsForDevelopers = true,
                Settings = wish.Settings,
            }
        );
        Window.Size = size;

        if (Scenes.Exists(name))
        {
            prepare?.Invoke();
            Scenes.Load(name);
        }
        else
        {
            var thing = Templates.Make(name) ?? Model(name);
            Viewpoint.Ensure(thing);
            Scenes.Active.Add(thing);
        }
        game.Frame(0);

        for (int shot = 0; shot < times.Length; )
        {
            bool isTime = game.Time.RealSeconds + Frame >= times[shot] - 1e-4;
            script.Step();
            game.Frame(Frame, isTime ? view.Draw : null);
            if (!isTime)
                continue;
            string path = times.Length == 1 ? file : Photo.Number(file, shot + 1);
            using (var image = Photo.Take(painter))
                Photo.Save(image, path);
            Console.WriteLine($"{path}: {name} after {times[shot++]} s");
        }
        return game.Exceptions.Count == 0 ? 0 : 1;
    }

    private static SceneObject Model(string name)
    {
        try
        {
            return Art.Place(name);
        }
        catch (Exception problem) when (problem is FileNotFoundException or ArgumentException)
        {
            throw new ScriptException($"There is no scene, template or model \"{name}\".");
        }
    }

    private static float ReadTime(string text) =>
        float.TryParse(text, out float seconds)
            ? seconds
            : throw new ScriptException($"\"{text}\" is no time: write seconds, as in --at 0.5,3.");
}
