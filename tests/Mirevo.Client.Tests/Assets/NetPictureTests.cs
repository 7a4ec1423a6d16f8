namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class NetPictureTests : IDisposable
{
    const string Folder = "/Res/NotVer/";

    readonly TestPackage _package = new();
    readonly ContentServer _network = new();
    readonly TestHost _host = new();
    readonly RectNode _node = new("picture");

    public NetPictureTests()
    {
        End();
        _host["GetCdnUrls"] = $"{_network.Address}/0;{_network.Address}/1;{_network.Address}/2";
    }

    public void Dispose()
    {
        End();
        _host.Dispose();
        _network.Dispose();
        _package.Dispose();
    }

    [Fact]
    public void PictureIsFetchedOnceAndThenShownFromTheDisk()
    {
        _network.Files["/2" + Folder + "a.png"] = Png();
        var shown = 0;
        var picture = _node.Add<UINetRawImage>();
        picture.SetCDNRes("a.png", () => shown++);
        Assert.Equal(0, picture.Color.A);
        _package.Until(() => shown == 1);
        Assert.Equal((1, new Vector2(300, 100)), (picture.Color.A, _node.Rect.Size));
        new RectNode("other").Add<UINetRawImage>().SetCDNRes("a.png", () => shown++);
        Assert.Equal((2, 1), (shown, _network.Asked.Count));
    }

    [Fact]
    public void MissingPictureIsWantedFromEachAddressTwice()
    {
        var picture = _node.Add<UINetRawImage>();
        picture.SetCDNRes("a.png", null);
        _package.Until(() => _network.Asked.Count >= 6);
        Assert.Equal("210210", string.Concat(_network.Asked.Select(path => path[1])));
        picture.SetCDNRes("a.png", null);
        Settle();
        Assert.Equal(6, _network.Asked.Count);
    }

    [Fact]
    public void PictureWithoutAFormForTheLanguageIsShownAsItIs()
    {
        var language = "_" + Localization.CurrentLanguageSimple;
        _network.Files["/1" + Folder + "my_ending.png"] = Png();
        var picture = _node.Add<UILoadRawImage>();
        picture.IsMultilingual = true;
        picture.SetImage("my_ending.png");
        _package.Until(() => picture.Texture != null);
        Assert.Equal([$"/2{Folder}my_ending{language}.png 0", $"/1{Folder}my_ending.png 0"], _network.Asked);
        Assert.True(UINetRawImage.CheckFileInLocal($"my_ending{language}.png", false));
    }

    /// <summary>It greets the player as soon as it is here.</summary>
    [Fact]
    public void ThePublishersGreetingIsFetched()
    {
        var url = _network.Address + "/greeting.png";
        _network.Files["/greeting.png"] = Png();
        _host["GetBuildChannelId"] = "orsk";
        _host["getAllTypeNoticeData"] = $$"""[{ "msgid": "7", "custom": "{{url}}&amp;plat={-1}&amp;tex=1" }]""";
        NoticeManager.Instance.InitOrskTextureNotice();
        _package.Until(() => UINetImage.CheckFixedCDNFileInLocal(url, false));
    }

    [Theory]
    [InlineData("../a.png")]
    [InlineData("/etc/a.png")]
    [InlineData("")]
    public void NamesOutsideTheFolderAreNeitherReadNorFetched(string name)
    {
        Utility.SafeWriteAllBytes(ResUtility.LocalizedDataPath + "a.png", Png());
        var picture = _node.Add<UINetRawImage>();
        picture.SetCDNRes(name, () => Assert.Fail("shown"));
        Assert.False(UINetRawImage.CheckFileInLocal(name, true));
        Settle();
        Assert.Empty(_network.Asked);
    }

    [Fact]
    public void PageInPlaceOfAPictureIsFetchedAgain()
    {
        var url = _network.Address + "/face";
        _network.Add("/face", "<html>");
        var picture = _node.Add<UINetImage>();
        picture.SetFixedCDNRes(url, null);
        _package.Until(() => _network.Asked.Count == 2);
        _network.Files["/face"] = Png();
        _package.Until(() => picture.Sprite != null);
        Assert.True(UINetImage.CheckFixedCDNFileInLocal(url, false));
    }

    /// <summary>Its head is whole, so that the damage is found when it is drawn.</summary>
    [Fact]
    public void PictureThatIsCutOffIsFetchedAgain()
    {
        _network.Files["/2" + Folder + "a.png"] = _network.Files["/face"] = Png()[..60];
        var (raw, image) = (_node.Add<UINetRawImage>(), new RectNode("other").Add<UINetImage>());
        raw.SetCDNRes("a.png", null);
        image.SetFixedCDNRes(_network.Address + "/face", null);
        _package.Until(() => raw.Texture != null && image.Sprite != null);
        var damaged = (Raw: raw.Texture!, Image: image.Sprite!.Texture!);
        _network.Files["/2" + Folder + "a.png"] = _network.Files["/1" + Folder + "a.png"] = _network.Files["/face"] = Png();
        damaged.Raw.Read();
        damaged.Image.Read();
        _package.Until(() => raw.Texture != damaged.Raw && image.Sprite?.Texture != damaged.Image);
        Assert.Equal((0, 0), (raw.Texture!.Read()[0, 0].A, image.Sprite!.Texture!.Read()[0, 0].A)); // no placeholder
    }

    [Fact]
    public void FilesOfThisDeviceAreNoPicturesOfTheNet()
    {
        var file = _package["secret.png"];
        Utility.SafeWriteAllBytes(file, Png());
        var picture = _node.Add<UINetImage>();
        picture.SetFixedCDNRes("file://" + file, null);
        picture.SetFixedCDNRes(file, null);
        Settle();
        Assert.Null(picture.Sprite);
    }

    [Theory]
    [InlineData(150, 0, 150, 50)]
    [InlineData(0, 50, 150, 50)]
    [InlineData(200, 200, 200, 66.67f)]
    [InlineData(400, 400, 300, 100)]
    [InlineData(0, 0, 300, 100)]
    public void PicturesAreMadeSmallerUntilTheyFit(int maxWidth, int maxHeight, float width, float height)
    {
        var size = NetPictures.Fit(new Texture(300, 100), maxWidth, maxHeight);
        Assert.InRange((size - new Vector2(width, height)).Length(), 0, .01f);
    }

    static byte[] Png() => new Picture(300, 100).ToPng();

    static void End()
    {
        FileDownloadMgr.DestroyInstance();
        Scheduler.DestroyInstance();
    }

    /// <summary>Long enough for everything that goes on.</summary>
    void Settle()
    {
        for (var i = 0; i < 60; i++, Thread.Sleep(3))
            _package.Game.Run();
    }
}
