using System.IO.Compression;
using System.Security.Cryptography;
using Mirevo.Client.App;
using Mirevo.LocalServer;

namespace Mirevo.PlayTests;

/// <summary>New resources, from the content network to what the player reads.</summary>
public sealed class ResourceTests : IDisposable
{
    const string English = "Config/Localization/English.bin", Chinese = "Config/Localization/Chinese.bin";

    static readonly string package = Path.Combine(Path.GetDirectoryName(Player.GameFile)!, "StreamingAssets");

    readonly ContentServer network = new();
    readonly DirectoryInfo accounts = Directory.CreateTempSubdirectory("mirevo-server-");
    readonly LocalServerHost server;

    public ResourceTests() => server = new(new ServerOptions
    {
        DataFolder = accounts.FullName, ConfigFolder = Path.Combine(package, "Config"), RunToken = "", Resources = "2",
        ResourceAddress = network.Address,
    });

    public void Dispose()
    {
        server.Dispose();
        network.Dispose();
        accounts.Delete(recursive: true);
    }

    [Fact]
    public void NewVersionIsFetchedOnceAndStays()
    {
        Publish();
        using var player = new Player("--language", "en", "--server", server.Address);
        player.EnterLobby();
        player.WaitFor("自定义房间");
        Assert.Equal(3, network.Asked.Count); // the list and what has changed

        network.Asked.Clear();
        player.Restart();
        player.WaitFor("自定义房间");
        Assert.Empty(network.Asked);
        player.Close();
    }

    /// <summary>The English texts become Chinese ones. A bundle changes too: those are exchanged behind a new login.</summary>
    void Publish()
    {
        var folder = $"/VerRes/{typeof(Boot).Assembly.GetName().Version!.ToString(3)}/android/2/";
        var lines = File.ReadAllLines(Path.Combine(package, "files.txt"));
        Change(English, File.ReadAllBytes(Path.Combine(package, Chinese)));
        var bundle = lines.First(line => line.Contains(".ab|")).Split('|')[0];
        Change(bundle, Repack(File.ReadAllBytes(Path.Combine(package, bundle))));
        network.Add(folder + "files.txt", string.Join('\n', lines) + "\n");

        void Change(string name, byte[] bytes)
        {
            network.Files[folder + name] = bytes;
            lines[Array.FindIndex(lines, line => line.StartsWith(name + "|"))] =
                $"{name}|{Convert.ToHexStringLower(MD5.HashData(bytes))}|{bytes.Length}|0";
        }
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
