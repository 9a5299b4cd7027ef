using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Tests;

/// <summary>
/// The game's own code, as the compiler understands it. It takes half a gigabyte, and each collection of garbage would look
/// through that: so it goes with the last test that reads it.
/// </summary>
public sealed class SourceCode : IDisposable
{
    private static readonly string root = Root(),
        build = Path.GetRelativePath(Path.Combine(root, "tests", "bin"), AppContext.BaseDirectory); // "Debug/net10.0"

    /// <summary>Each knows those before it. The shell around the game is one program with it.</summary>
    private static readonly (string Name, string[] Folders)[] projects =
    [
        ("Engine", ["engine"]),
        ("Framework", ["framework"]),
        ("Kitchen", ["game", "product"]),
    ];

    private CSharpCompilation[] compiled = Compile();

    public void Dispose() => compiled = [];

    /// <summary>Each file with all that is known of its words.</summary>
    public ParallelQuery<(string Path, SemanticModel Code)> Files =>
        from one in compiled.SelectMany(project => project.SyntaxTrees, (project, tree) => (project, tree)).AsParallel()
        where !IsMade(one.tree.FilePath)
        select (one.tree.FilePath, one.project.GetSemanticModel(one.tree));

    private static CSharpCompilation[] Compile()
    {
        var known = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!)
            .Split(Path.PathSeparator)
            .Where(path =>
                Path.GetFileNameWithoutExtension(path) is not ("Engine" or "Framework" or "PobbisKitchen" or "Tests")
            )
            .Select(MetadataReference (path) => MetadataReference.CreateFromFile(path))
            .ToList();
        var made = new List<CSharpCompilation>();
        foreach (var (name, folders) in projects)
        {
            var paths =
                from folder in folders
                from path in Directory.EnumerateFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories)
                let place = Path.GetRelativePath(root, path).Replace('\\', '/')
                where !IsMade(place)
                select place;
            var trees = paths
                .Append("engine/Routine.cs") // all three have it
                .Append($"{folders[0]}/obj/{build}/{name}.GlobalUsings.g.cs")
                .Distinct()
                .AsParallel()
                .AsOrdered()
                .Select(path => CSharpSyntaxTree.ParseText(File.ReadAllText(Path.Combine(root, path)), path: path));
            made.Add(CSharpCompilation.Create(name, trees, known, new(OutputKind.DynamicallyLinkedLibrary)));
            known.Add(made[^1].ToMetadataReference());
        }
        return [.. made];
    }

    private static bool IsMade(string path) => path.Contains("/obj/") || path.Contains("/bin/");

    private static string Root()
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "PobbisKitchen.slnx")))
            folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}

[CollectionDefinition(nameof(SourceCode))]
public class SourceCodeReaders : ICollectionFixture<SourceCode>;
