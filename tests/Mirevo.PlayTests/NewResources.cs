using System.Security.Cryptography;
using Mirevo.Client.App;

namespace Mirevo.PlayTests;

/// <summary>A content network with newer resources than those that the game was installed with.</summary>
sealed class NewResources : IDisposable
{
    /// <summary>The number of this version.</summary>
    public const string Version = "2";

    static readonly string _package = Path.Combine(Path.GetDirectoryName(Player.GameFile)!, "StreamingAssets");
    static readonly string _folder = $"/VerRes/{typeof(Boot).Assembly.GetName().Version!.ToString(3)}/android/{Version}/";

    readonly string[] _list = File.ReadAllLines(Path.Combine(_package, "files.txt"));

    public ContentServer Network { get; } = new();

    public string FirstBundle => _list.First(static line => line.Contains(".ab|")).Split('|')[0];

    /// <summary>As the game was installed with it.</summary>
    public static byte[] Packaged(string name) => File.ReadAllBytes(Path.Combine(_package, name));

    public void Change(string name, byte[] bytes)
    {
        Network.Files[_folder + name] = bytes;
        _list[Array.FindIndex(_list, line => line.StartsWith(name + "|", StringComparison.Ordinal))] =
            $"{name}|{Convert.ToHexStringLower(MD5.HashData(bytes))}|{bytes.Length}|0";
        Network.Add(_folder + "files.txt", string.Join('\n', _list) + "\n");
    }

    public void Dispose() => Network.Dispose();
}
