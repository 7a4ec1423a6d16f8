using System.Text.Json.Nodes;

namespace Mirevo.Desktop.Tests.Host;

/// <summary>A host in a folder of its own, asked by name as the client does.</summary>
public abstract class HostFixture : IDisposable
{
    readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("mirevo-host-");

    protected HostFixture()
    {
        Folders = new HostFolders(_root.FullName);
        Restart();
    }

    private protected HostFolders Folders { get; }
    private protected DesktopHost Host { get; private set; } = null!;
    private protected Edition Edition { get; init; } = Edition.Load("");

    protected JsonNode? Call(string name, params JsonNode?[] args) => Host.Call(name, new JsonArray(args));

    /// <summary>What the host has said since the last time, as name and text.</summary>
    protected List<string> Heard()
    {
        var heard = new List<string>();
        while (Host.TryTake(out var message))
            heard.Add($"{message.Name} {message.Text}".TrimEnd());
        return heard;
    }

    /// <summary>The files are all that is left of the last run.</summary>
    protected void Restart()
    {
        Host = new DesktopHost(_ => { });
        Host.Open();
    }

    public virtual void Dispose() => _root.Delete(recursive: true);
}
