using System.Runtime.InteropServices;
using System.Text;

namespace Mirevo.Engine.Tests;

public sealed class BundleTests : IDisposable
{
    readonly string _file = Path.GetTempFileName();
    readonly List<string> _log = [];

    public BundleTests() => Log.Written += Note;

    public void Dispose()
    {
        Log.Written -= Note;
        File.Delete(_file);
    }

    /// <summary>Other tests write lines at the same time.</summary>
    void Note(LogKind kind, string text, string? trace)
    {
        if (text.Contains(_file) || text.Contains("test/words.ab"))
            _log.Add(text);
    }

    Bundle? Open(Func<byte[], byte[]>? damage = null)
    {
        var writer = new BundleWriter("test/words.ab", ["test/other.ab"]);
        writer.Add("Hello", "text", "hello there"u8.ToArray(), packed: false, aliases: ["Hello_q0"]);
        writer.Add("Other", "text", "something else"u8.ToArray());
        var bytes = writer.ToBytes();
        File.WriteAllBytes(_file, damage?.Invoke(bytes) ?? bytes);
        return Bundle.Open(_file);
    }

    [Fact]
    public void AssetsAreFoundInAnyCaseAndUnderAllTheirNames()
    {
        var bundle = Open()!;
        Assert.Equal("hello there", bundle.Load<TextAsset>("hello")!.Text);
        Assert.Same(bundle.Load("Hello"), bundle.Load("HELLO_Q0", typeof(TextAsset)));
        Assert.Null(bundle.Load("hello", typeof(Node)));
        Assert.Null(bundle.Load("nobody"));
        Assert.Equal(["test/other.ab"], bundle.Dependencies);
        Assert.Same(bundle, Bundle.Find("test/words.ab"));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(1_000_000)] // stays on the disk
    public void TheFileMayBeReplacedWhileTheBundleIsOpen(int length)
    {
        var writer = new BundleWriter("test/words.ab", []);
        writer.Add("Song", "text", Encoding.UTF8.GetBytes(new string('a', length)), packed: false);
        File.WriteAllBytes(_file, writer.ToBytes());
        var bundle = Bundle.Open(_file)!;
        WholeFile.Write(_file, "something else");
        Assert.Equal(length, bundle.Load<TextAsset>("Song")!.Text.Length);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AssetsOutliveTheirBundleUnlessToldOtherwise(bool withAssets)
    {
        var bundle = Open()!;
        var asset = bundle.Load<TextAsset>("Hello")!;
        bundle.Unload(withAssets);
        Assert.Equal(withAssets, asset.IsDestroyed);
        Assert.Null(Bundle.Find("test/words.ab"));
        Assert.Equal("hello there", Open()!.Load<TextAsset>("Hello")!.Text);
    }

    [Fact]
    public void ADamagedAssetCostsOneLineAndNothingElse()
    {
        var bundle = Open(bytes =>
        {
            bytes[bytes.AsSpan().IndexOf("hello there"u8)] = (byte)'j';
            return bytes;
        })!;
        Assert.Null(bundle.Load("Hello"));
        Assert.Null(bundle.Load("Hello"));
        Assert.NotNull(bundle.Load("Other"));
        Assert.Contains("'Hello'", Assert.Single(_log));
        Assert.Contains("test/words.ab", _log[0]);
    }

    [Fact]
    public void NoDamagedByteGivesAnotherAssetOrStopsTheGame()
    {
        Open();
        var size = new FileInfo(_file).Length;
        for (var at = 0; at < size; at++)
        {
            var bundle = Open(bytes =>
            {
                bytes[at] ^= 1;
                return bytes;
            });
            Assert.Contains(bundle?.Load<TextAsset>("Hello")?.Text, new[] { "hello there", null });
            bundle?.Unload(true);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PicturesAreReadWhenTheyAreShown(bool packed)
    {
        var noise = new Picture(200, 200); // too large to be kept in memory
        new Random(1).NextBytes(MemoryMarshal.AsBytes(noise.Pixels.AsSpan()));
        var writer = new BundleWriter("test/words.ab", []);
        writer.Add(AtlasAsset.Name, "atlas", AtlasAsset.Write([new Picture(8, 8), noise]), packed);
        writer.AddPart("noise", "sprite", AtlasAsset.Name, [1, 0, 0, 200, 200, 1, 0, 0, 0, 0]);
        File.WriteAllBytes(_file, writer.ToBytes());
        var bundle = Bundle.Open(_file)!;
        var sprite = bundle.Load<Sprite>("noise")!;
        Assert.Equal(noise.Pixels, sprite.Picture!.Unpack().Pixels);
        bundle.Unload(withAssets: false);
        Assert.Equal(noise.Pixels, sprite.Picture.Unpack().Pixels);
    }

    [Fact]
    public void DamagedPicturesAreStoodInFor()
    {
        var writer = new BundleWriter("test/words.ab", []);
        writer.Add("pages", "atlas", [1, 2, 3], packed: false);
        writer.AddPart("coin", "sprite", "pages", [0, 0, 0, 48, 32, 1, 0, 0, 0, 0]);
        writer.AddPart("gem", "sprite", "pages", [0, 0, 0, 30, 30, 1, 0, 0, 0, 0]);
        File.WriteAllBytes(_file, writer.ToBytes());
        var bundle = Bundle.Open(_file)!;

        var coin = bundle.Load<Sprite>("coin")!;
        Assert.Equal(new System.Numerics.Vector2(48, 32), coin.Size);
        Assert.Same(coin.Texture, bundle.Load<Sprite>("gem")!.Texture);
        Assert.Contains("'pages'", Assert.Single(_log));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void ACutFileIsNoBundle(int length)
    {
        Assert.Null(Open(bytes => bytes[..length]));
        Assert.Contains(_file, Assert.Single(_log));
    }

    [Theory]
    [InlineData("\"assets\"")]
    [InlineData("\"n\":\"Hello\"")]
    public void ABundleWithADamagedIndexIsNone(string member)
    {
        Assert.Null(Open(bytes =>
        {
            bytes[bytes.AsSpan().IndexOf(Encoding.UTF8.GetBytes(member)) + 1] = (byte)'x';
            return bytes;
        }));
        Assert.Contains(_file, Assert.Single(_log));
    }
}
