namespace Mirevo.Engine.Tests;

/// <summary>The project's own sources, for tests that hold for all of them.</summary>
static class ContentFolder
{
    public static string Path { get; } = Find();

    static string Find()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(System.IO.Path.Combine(folder, "Mirevo.slnx")))
            folder = System.IO.Path.GetDirectoryName(folder) ?? throw new InvalidOperationException("Run the tests inside the repository.");
        return System.IO.Path.Combine(folder, "content");
    }
}
