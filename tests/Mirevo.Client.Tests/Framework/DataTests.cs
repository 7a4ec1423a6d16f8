using System.Text;
using ICSharpCode.SharpZipLib.Zip;
using Mirevo.Client.Framework.Encryption;

namespace Mirevo.Client.Tests.Framework;

public class DataTests
{
    static readonly byte[] _text = Encoding.UTF8.GetBytes(string.Concat(Enumerable.Repeat("a chess piece ", 100)));

    [Fact]
    public void ScramblingTwiceRestores()
    {
        var bytes = new byte[300];
        Assert.Same(bytes, Utility.SelfXorCrypt(bytes, 0x107));
        Assert.Equal((0, 7, 14, 0), (bytes[0], bytes[1], bytes[2], bytes[256]));
        Assert.All(Utility.XorCrypt(bytes, 7)!, one => Assert.Equal(0, one));
        Assert.Equal(7, bytes[1]);
        Assert.Null(Utility.XorCrypt(null, 7));
    }

    [Fact]
    public void ZlibWorksOnSlicesAndRefusesDamage()
    {
        var packed = Utility.ZlibCompress(_text, 2, _text.Length - 2);
        Assert.Equal(_text[2..], Utility.ZlibDecompress(packed, 0, packed.Length));
        var room = new byte[_text.Length];
        Assert.Equal(packed.Length, Utility.ZlibCompress(_text, 2, _text.Length - 2, room));
        Assert.Equal(_text.Length - 2, Utility.ZlibDecompress(packed, 0, packed.Length, room));

        Assert.ThrowsAny<Exception>(() => Utility.ZlibCompress(_text, 0, _text.Length, new byte[10]));
        Assert.ThrowsAny<Exception>(() => Utility.ZlibDecompress(packed, 0, packed.Length, new byte[10]));
        Assert.ThrowsAny<Exception>(() => Utility.ZlibDecompress(packed, 0, packed.Length / 2));
        Assert.ThrowsAny<Exception>(() => Utility.ZlibDecompress(_text, 0, _text.Length));
    }

    [Fact]
    public void DigestsComeInBothCases()
    {
        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", Utility.GetMd5("abc"));
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", Utility.md5bytes("abc"u8.ToArray()));
        Assert.StartsWith("md5file() fail, error:", Assert.Throws<Exception>(() => Utility.md5bytes(null!)).Message);
    }

    [Fact]
    public void DamagedMessagesReadAsAbsent()
    {
        var award = new Award { Id = 5, InstanceId = "x" };
        Assert.Equal(award, Utility.LoadPbRes<Award>(Utility.SavePbRes(award)));
        Assert.Null(Utility.LoadPbRes<Award>([0xff, 0xff, 1]));
        Assert.Null(Utility.LoadPbRes<Award>(null));
    }

    [Fact]
    public void CopiesHoldTheFieldsOfRecords()
    {
        var record = new Record { Name = "a", Place = new Vector3(1, 2, 3), Parts = [new Record { Name = "b" }] };
        var copy = Utility.JsonCopy(record);
        Assert.Equal(("a", new Vector3(1, 2, 3), "b"), (copy.Name, copy.Place, copy.Parts![0].Name));
        RecordJson.ReadOver("""{"Name":"new"}""", record);
        Assert.Equal(("new", 3), (record.Name, record.Place.Z));
        Assert.Contains("灯", RecordJson.Write(new Record { Name = "灯" })); // servers count letters
        object number = 5;
        Assert.Same(number, Utility.JsonCopyObject(number));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("secret")]
    public void ArchivesKeepFoldersAndPasswords(string? password)
    {
        using var folder = new TestFolder();
        foreach (var name in new[] { "pack/a.txt", "pack/a.txt.meta", "pack/sub/b.png" })
            Utility.SafeWriteAllText(folder[name], name);
        Assert.True(Utility.ZipDirectory(folder["pack"], folder["x.zip"], folder["pack"], "", password));
        Assert.Equal(password == null, Utility.UPZipFile(folder["x.zip"], folder["plain"], out _));
        Assert.True(Utility.UPZipFile(folder["x.zip"], folder["out"], password, out var error), error);
        Assert.Equal("pack/sub/b.png", File.ReadAllText(folder["out/pack/sub/b.bin"]));
        Assert.Equal(2, Directory.GetFiles(folder["out"], "*", SearchOption.AllDirectories).Length);
        Utility.OnDeleteZipByFlie(folder.Path);
        Assert.False(Utility.UPZipFile(folder["x.zip"], folder["out"], out error));
        Assert.NotEmpty(error);
    }

    [Fact]
    public void ArchiveThatLeavesItsFolderIsRefused()
    {
        using var folder = new TestFolder();
        using (var archive = new ZipOutputStream(File.Create(folder["bad.zip"])))
        {
            foreach (var name in new[] { "good.txt", "../evil.txt" })
            {
                archive.PutNextEntry(new ZipEntry(name));
                archive.Write("x"u8);
            }
        }
        Assert.False(Utility.UPZipFile(folder["bad.zip"], folder["out"], out var error));
        Assert.Contains("evil.txt", error);
        Assert.False(File.Exists(folder["evil.txt"]) || Directory.Exists(folder["out"]));
    }

    [Fact]
    public void DamagedArchiveLeavesTheOldFile()
    {
        using var folder = new TestFolder();
        using (var archive = new ZipOutputStream(File.Create(folder["x.zip"])))
        {
            archive.PutNextEntry(new ZipEntry("a.txt") { CompressionMethod = CompressionMethod.Stored, Size = 3, Crc = 0x352441C2 });
            archive.Write("abc"u8);
        }
        Assert.True(Utility.UPZipFile(folder["x.zip"], folder.Path, out _));
        var bytes = File.ReadAllBytes(folder["x.zip"]);
        bytes[bytes.AsSpan().IndexOf("abc"u8)]++;
        File.WriteAllBytes(folder["x.zip"], bytes);
        Assert.False(Utility.UPZipFile(folder["x.zip"], folder.Path, out var error));
        Assert.Contains("a.txt", error);
        Assert.Equal("abc", File.ReadAllText(folder["a.txt"]));
    }

    [Fact]
    public void ReaderTakesKeysAndValues()
    {
        var text = "\uFEFFa = b\r\n\r\n\t// no = entry\n//note\nc=d=\\n \n=x\nc"u8.ToArray();
        var dict = new Dictionary<string, string>();
        new ByteReader(text).ReadDictionary(dict);
        Assert.Equal([new("a", "b"), new("c", "d=\n")], dict);
        var list = new List<KeyValuePair<string, string>>();
        new ByteReader(text).ReadKeyValueList(list, skipEmptyLine: true);
        Assert.Equal(["a", "", "", "c", "", ""], list.Select(pair => pair.Key));
        var reader = new ByteReader("\n\tx"u8.ToArray());
        Assert.Equal(("", "\tx", null), (reader.ReadLine(false), reader.ReadLine(false), reader.ReadLine(false)));
    }

    [Theory]
    [InlineData("a,\"b,c\",d", "a|b,c|d")]
    [InlineData("\"say \"\"hi\"\"\",x", "say \"hi\"|x")]
    [InlineData("a,\"two\nlines\"", "a|two\nlines")]
    [InlineData("a,b,", "a|b")]
    [InlineData("\n\na\\nb", "a\nb")]
    public void ReaderTakesRecords(string text, string expected) =>
        Assert.Equal(expected, string.Join('|', new ByteReader(Encoding.UTF8.GetBytes(text)).ReadCSV()!));

    [Fact]
    public void CipherFillsWholeBlocksOrWritesNothing()
    {
        var key = "0123456789abcdef"u8.ToArray();
        var (sealed_, opened) = (new byte[64], new byte[64]);
        Assert.Equal(16, Aes.Encrypt(key, [], sealed_));
        Assert.Equal(32, Aes.Encrypt(key, _text, 3, 16, sealed_, 5));
        Assert.Equal(16, Aes.Decrypt(key, sealed_, 5, 32, opened, 1));
        Assert.Equal(_text[3..19], opened[1..17]);
        Assert.Equal(0, Aes.Encrypt(new byte[24], _text, sealed_));
        Assert.Equal(0, Aes.Encrypt(key, _text, sealed_));
        Assert.Equal(0, Aes.Decrypt(key, sealed_, 5, 31, opened, 0));
    }

    class Record
    {
        public string Name = "";
        public Vector3 Place;
        public Record[]? Parts;
        public int Secret { get; set; } = 1;
    }
}
