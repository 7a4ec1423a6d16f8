namespace Mirevo.Client.Tests.Assets;

/// <summary>What the rest of the client downloads while it runs.</summary>
[Collection(nameof(Game))]
public sealed class DownloadTests : IDisposable
{
    readonly TestPackage _package = new();
    readonly ContentServer _network = new();
    readonly List<string> _heard = [];

    public DownloadTests() => End();

    static FileDownloadMgr Files => FileDownloadMgr.Instance;

    public void Dispose()
    {
        End();
        _network.Dispose();
        _package.Dispose();
    }

    [Fact]
    public void OneFileIsFetchedOnceForAllWhoWant()
    {
        _network.Add("/a", "content");
        for (var i = 0; i < 3; i++)
            Ask("/a", "a");
        Ask("/a", "b"); // the same address for another file
        _package.Until(() => _heard.Count == 4);
        Assert.Equal(["a ok", "a ok", "a ok", "b ok"], _heard.Order());
        Assert.Equal(["/a 0", "/a 0"], _network.Asked);
        Assert.Equal("content", File.ReadAllText(Here("b")));
    }

    [Fact]
    public void WhoWaitsHearsOfOneFileInAFrame()
    {
        string[] names = ["1", "2", "3"];
        foreach (var name in names)
        {
            _network.Add("/" + name, name);
            Ask("/" + name, name);
        }
        var most = 0;
        _package.Until(() =>
        {
            var before = _heard.Count;
            Thread.Sleep(20); // all of them arrive between two frames
            _package.Game.Run();
            most = Math.Max(most, _heard.Count - before);
            return _heard.Count == 3;
        });
        Assert.Equal(1, most);
    }

    [Fact]
    public void BrokenTransferGoesOnWhenTheFileIsWantedAgain()
    {
        _network.Add("/a", "0123456789");
        _network.Cuts["/a"] = 4;
        Fetch("/a", "a");
        Assert.False(File.Exists(Here("a")));
        Fetch("/a", "a");
        Assert.Equal(["a error 206", "a ok"], _heard);
        Assert.Equal(["/a 0", "/a 4"], _network.Asked);
        Assert.Equal("0123456789", File.ReadAllText(Here("a")));
        Assert.Equal(["a"], Directory.GetFiles(ResUtility.LocalizedDataPath).Select(Path.GetFileName));
    }

    [Fact]
    public void ServerWithoutRangesBeginsAnew()
    {
        _network.IsSimple = true;
        _network.Add("/a", "0123456789");
        var path = Here("a");
        Utility.SafeWriteAllText(path + ".tempac", "0123");
        var handler = new _DownloadHandler(path);
        Assert.Equal(4ul, handler.DownedLength);
        var request = WebRequest.Get(_network.Address + "/a").Into(handler).Send();
        _package.Until(() => request.IsDone);
        Assert.Equal("0123456789", File.ReadAllText(path));
    }

    [Fact]
    public void RefusalLeavesTheOldFile()
    {
        Utility.SafeWriteAllText(Here("a"), "old");
        Fetch("/missing", "a");
        Assert.Equal(["a error 404"], _heard);
        Assert.Equal("old", File.ReadAllText(Here("a")));
    }

    [Theory]
    [InlineData("7", "8")]
    [InlineData("2147483646", "0")]
    [InlineData("seven", "1")]
    public void PartialFilesAreNumbered(string last, string next)
    {
        var path = Here("a");
        Utility.SafeWriteAllText(path + ".num", last);
        new _DownloadHandler(path, _DownloadHandler.BF_200K, bBreakpint: false).OnDispose();
        Assert.Equal(next, File.ReadAllText(path + ".num"));
        File.WriteAllText($"{path}.tempac.{next}", "abc");
        var handler = new _DownloadHandler(path, _DownloadHandler.BF_200K, bBreakpint: true);
        handler.OnDispose();
        Assert.Equal(3ul, handler.DownedLength);
    }

    [Fact]
    public void FileOfAnotherAddressIsNotContinued()
    {
        var path = Here("a");
        Assert.Equal([0, 3, 0], new[] { "one", "one", "two" }.Select(url =>
        {
            var handler = new _DownloadHandler(url, path);
            var kept = (int)handler.DownedLength;
            handler.Take("abc"u8);
            handler.OnDispose();
            return kept;
        }));
    }

    [Theory]
    [InlineData(3, false, "/f 0|/f 0|/f 0")]
    [InlineData(1, true, "/f 0")]
    public void FileOfTheContentNetworkTriesItsAddressesInTurn(int attempts, bool isThere, string asked)
    {
        if (isThere)
            _network.Add("/2/f", "content");
        var result = "nothing";
        CdnFileData<byte[]>.ReqFileData([_network.Address + "/1", _network.Address + "/2"], "f",
            bytes => result = bytes == null ? "none" : $"{bytes.Length}", maxRetryCnt: attempts);
        _package.Until(() => result != "nothing");
        Assert.Equal((isThere ? "7" : "none", asked), (result, string.Join('|', _network.Asked.Select(path => path[2..]))));
        Assert.StartsWith("/2", _network.Asked.First());
    }

    [Fact]
    public void PicturesBecomeSpritesAndMovingOnesTakeAWhile()
    {
        _network.Files["/still"] = new Picture(4, 2).ToPng();
        _network.Files["/moving"] =
            Convert.FromHexString("47494638396101000100800000000000FFFFFF21F90401000000002C00000000010001000002024401003B");
        var pictures = PicDownloadMgr.Instance;
        var arrived = new Dictionary<string, Sprite?>();
        Assert.Null(pictures.GetUrlSprite(_network.Address + "/still", Here("still"), true, sprite => arrived["still"] = sprite));
        Assert.Null(pictures.GetUrlSprite(_network.Address + "/moving", Here("moving"), true, sprite => arrived["moving"] = sprite));
        _package.Until(() => arrived.Count == 2);
        Assert.Equal((4f, null), (arrived["still"]!.Size.X, arrived["moving"]));
        Assert.Same(arrived["still"], pictures.GetUrlSprite("", Here("still"), false, null));
        _package.Until(() => pictures.GetUrlSprite("", Here("moving"), false, null) != null);
        Assert.Equal(2, _network.Asked.Count);
    }

    [Theory]
    [InlineData("<html>")]
    [InlineData("GIF89a cut off")]
    public void WhatIsNoPictureIsFetchedAgain(string damaged)
    {
        _network.Add("/face", damaged);
        var pictures = PicDownloadMgr.Instance;
        var hasArrived = false;
        pictures.GetUrlSprite(_network.Address + "/face", Here("face"), true, _ => hasArrived = true);
        _package.Until(() => hasArrived);
        _network.Files["/face"] = new Picture(4, 2).ToPng();
        _package.Until(() => pictures.GetUrlSprite(_network.Address + "/face", Here("face"), true, null) != null);
    }

    [Fact]
    public void NoMoreThanTheLimitAreFetchedAtOnceAndClearingEndsAll()
    {
        var downloads = DownloadManager.Instance;
        for (var i = 0; i < 25; i++)
            downloads.AddDownloadAndWrite(notice => _heard.Add($"{notice.noticeType}"), _network.Address + "/" + i, Here($"{i}"));
        _package.Game.Run();
        Assert.Equal("download count: 15 workNodes: 10", downloads.DebugInfo());
        downloads.ClearAllNodes(isClearPool: true);
        _package.Game.Run(5);
        Assert.Equal("download count: 0 workNodes: 0", downloads.DebugInfo());
        Assert.All(_heard, notice => Assert.Equal("UPDATING", notice));
        Assert.DoesNotContain(Directory.GetFiles(ResUtility.LocalizedDataPath), path => path.Contains(".tempac"));
    }

    static string Here(string name) => ResUtility.LocalizedDataPath + name;

    static void End()
    {
        FileDownloadMgr.DestroyInstance();
        PicDownloadMgr.DestroyInstance();
        DownloadManager.DestroyInstance();
        Scheduler.DestroyInstance();
    }

    void Ask(string address, string name) => Files.AddEvent(ThreadEvent.Download(_network.Address + address, Here(name),
        notice => _heard.Add(notice.IsFinished ? name + " ok" : $"{name} error {notice.responseCode}")));

    void Fetch(string address, string name)
    {
        var count = _heard.Count;
        Ask(address, name);
        _package.Until(() => _heard.Count > count);
    }
}
