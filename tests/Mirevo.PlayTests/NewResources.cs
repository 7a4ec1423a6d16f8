using System.Security.Cryptography;
using Mirevo.Client.App;

namespace Mirevo.PlayTests;

/// <summary>A content network with newer resources than those that the game was installed with.</summary>
sealed class NewResources : IDisposable
{
    /// <summary>The number of this version.</summary>
    public const string Version = "2";

    static readonly string package = Path.Combine(Path.GetDirectoryName(Player.GameFile)!, "StreamingAssets");
    static readonly string folder = $"/VerRes/{typeof(Boot).Assembly.GetName().Version!.ToString(3)}/android/{Version}/";

    readonly string[] list = File.ReadAllLines(Path.Combine(package, "files.txt"));

    public ContentServer Network { get; } = new();

    public string FirstBundle => list.First(static line => line.Contains(".ab|")).Split('|')[0];

    /// <summary>As the game was installed with it.</summary>
    public static byte[] Packaged(string name) => File.ReadAllBytes(Path.Combine(package, name));

    public void Change(string name, byte[] bytes)
    {
        Network.Files[folder + name] = bytes;
        list[Array.FindIndex(list, line => line.StartsWith(name + "|", StringComparison.Ordinal))] =
            $"{name}|{Convert.ToHexStringLower(MD5.HashData(bytes))}|{bytes.Length}|0";
        Network.Add(folder + "files.txt", string.Join('\n', list) + "\n");
    }

    public void Dispose() => Network.Dispose();
}
