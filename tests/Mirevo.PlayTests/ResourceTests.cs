using System.IO.Compression;

namespace Mirevo.PlayTests;

/// <summary>New resources, from the content network to what the player reads.</summary>
public sealed class ResourceTests : IDisposable
{
    const string English = "Config/Localization/English.bin", Chinese = "Config/Localization/Chinese.bin";

    readonly NewResources _resources = new();
    readonly ServerApart _server;

    public ResourceTests() => _server = new(_resources);

    public void Dispose()
    {
        _server.Dispose();
        _resources.Dispose();
    }

    [Fact]
    public void NewVersionIsFetchedOnceAndStays()
    {
        // The English texts become Chinese ones. A bundle changes too: those are exchanged behind a new login.
        _resources.Change(English, NewResources.Packaged(Chinese));
        _resources.Change(_resources.FirstBundle, Repack(NewResources.Packaged(_resources.FirstBundle)));
        using var player = new Player(_server.Options);
        player.EnterLobby();
        player.WaitFor("自定义房间");
        Assert.Equal(3, _resources.Network.Asked.Count); // the list and what has changed

        _resources.Network.Asked.Clear();
        player.Restart();
        player.WaitFor("自定义房间");
        Assert.Empty(_resources.Network.Asked);
        player.Close();

        using var alone = new Player(player, "--language", "en"); // the built-in server offers nothing, and knows nobody
        alone.EnterLobby();
        alone.WaitFor("Custom room");
        alone.Close();
    }

    /// <summary>The same assets in other bytes.</summary>
    static byte[] Repack(byte[] bundle)
    {
        using var stream = new MemoryStream();
        stream.Write(bundle);
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Update, leaveOpen: true))
            zip.CreateEntry("unused");
        return stream.ToArray();
    }
}
