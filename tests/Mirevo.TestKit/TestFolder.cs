namespace Mirevo.TestKit;

/// <summary>A folder of its own, gone with the test.</summary>
public sealed class TestFolder : IDisposable
{
    /// <summary>Later tests may still save settings here, which creates the folder again.</summary>
    public TestFolder() => AppDomain.CurrentDomain.ProcessExit += (_, _) =>
    {
        if (Directory.Exists(Path))
            Dispose();
    };

    public string Path { get; } = Directory.CreateTempSubdirectory("mirevo").FullName;

    public string this[string name] => $"{Path}/{name}";

    public void Dispose()
    {
        KeptFile.FinishAll(); // none may appear here while the folder is being deleted
        Directory.Delete(Path, recursive: true);
    }
}
