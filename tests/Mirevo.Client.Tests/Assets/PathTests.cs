namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class PathTests : IDisposable
{
    readonly TestPackage _package = new();

    public void Dispose() => _package.Dispose();

    [Theory]
    [InlineData("a/b/c/d", "a\\b\\", "c", "/d/", "")]
    [InlineData("x", "x/")]
    [InlineData("")]
    public void PartsAreJoinedWithOneSeparator(string expected, params string[] parts) => Assert.Equal(expected, ABTool.PathCombine(parts));

    [Theory]
    [InlineData("Foo/Bar.AB", "foo/bar", ".AB")]
    [InlineData("a.b.ab", "a.b", ".ab")]
    [InlineData("Noext", "Noext", "")]
    public void BundlesLieUnderTheDigestsOfTheirNames(string name, string digested, string ending) =>
        Assert.Equal(ABTool.GetMD5String(digested) + ending, ABPlatform.GetAbMd5Name(name));

    [Fact]
    public void DownloadedCopyWinsWhileCopiesCount()
    {
        _package.Write("Config/x.bin", [1]);
        Utility.SafeWriteAllBytes(ResUtility.LocalizedDataPath + "Config/x.bin", [2]);
        Assert.Equal([1], ResUtility.ReadAssestBytes("Config/x.txt")!);
        Assert.Equal([2], ResUtility.ReadAssestBytesExt(ResUtility.LocalizedDataPath + "Config/x.txt", true)!);
        ResUtility.LocalizeDataReadEnable = true;
        Assert.Equal([2], ResUtility.ReadAssestBytes("Config/x.txt")!);
        File.Delete(ResUtility.LocalizedDataPath + "Config/x.bin");
        Assert.Equal([1], ResUtility.ReadAssestBytes("Config/x.txt")!);
        Assert.StartsWith("md5file() fail, error:", Assert.Throws<IOException>(() => ResUtility.md5file("nowhere")).Message);
    }

    [Fact]
    public void ListTellsTheFolderOfEachBundle()
    {
        var map = new ABPathSwichMap();
        Assert.False(map.TryGetFolderPath("a.ab", out _, out _));

        static string Line(string name, int kind) => $"Assetbundles/x/{ABPlatform.GetAbMd5Name(name)}|0|0|{kind}\r\n";
        _package.Write("files.txt",
            System.Text.Encoding.UTF8.GetBytes(Line("a.ab", 0) + Line("b.ab", 1) + Line("twice.ab", 1)
                + Line("twice.ab", 1) + "broken\n\n"));
        map.ResetMap();
        Assert.Equal(["artbase", "artexternal", "artbase"],
            new[] { "a.ab", "b.ab", "twice.ab" }.Select(name => map.TryGetFolderPath(name, out var folder, out _) ? folder : ""));
    }
}
