namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class NetPictureTests : IDisposable
{
    const string Folder = "/Res/NotVer/";

    readonly TestPackage package = new();
    readonly ContentServer network = new();
    readonly TestHost host = new();
    readonly RectNode node = new("picture");

    public NetPictureTests()
    {
        End();
        host["GetCdnUrls"] = $"{network.Address}/0;{network.Address}/1;{network.Address}/2";
    }

    public void Dispose()
    {
        End();
        host.Dispose();
        network.Dispose();
        package.Dispose();
    }

    [Fact]
    public void PictureIsFetchedOnceAndThenShownFromTheDisk()
    {
        network.Files["/2" + Folder + "a.png"] = Png();
        var shown = 0;
        var picture = node.Add<UINetRawImage>();
        picture.SetCDNRes("a.png", () => shown++);
        Assert.Equal(0, picture.Color.A);
        package.Until(() => shown == 1);
        Assert.Equal((1, new Vector2(300, 100)), (picture.Color.A, node.Rect.Size));
        new RectNode("other").Add<UINetRawImage>().SetCDNRes("a.png", () => shown++);
        Assert.Equal((2, 1), (shown, network.Asked.Count));
    }

    [Fact]
    public void MissingPictureIsWantedFromEachAddressTwice()
    {
        var picture = node.Add<UINetRawImage>();
        picture.SetCDNRes("a.png", null);
        package.Until(() => network.Asked.Count >= 6);
        Assert.Equal("210210", string.Concat(network.Asked.Select(path => path[1])));
        picture.SetCDNRes("a.png", null);
        Settle();
        Assert.Equal(6, network.Asked.Count);
    }

    [Fact]
    public void PictureWithoutAFormForTheLanguageIsShownAsItIs()
    {
        var language = "_" + Localization.CurrentLanguageSimple;
        network.Files["/1" + Folder + "my_ending.png"] = Png();
        var picture = node.Add<UILoadRawImage>();
        picture.IsMultilingual = true;
        picture.SetImage("my_ending.png");
        package.Until(() => picture.Texture != null);
        Assert.Equal([$"/2{Folder}my_ending{language}.png 0", $"/1{Folder}my_ending.png 0"], network.Asked);
        Assert.True(UINetRawImage.CheckFileInLocal($"my_ending{language}.png", false));
    }

    /// <summary>It greets the player as soon as it is here.</summary>
    [Fact]
    public void ThePublishersGreetingIsFetched()
    {
        var url = network.Address + "/greeting.png";
        network.Files["/greeting.png"] = Png();
        host["GetBuildChannelId"] = "orsk";
        host["getAllTypeNoticeData"] = $$"""[{ "msgid": "7", "custom": "{{url}}&amp;plat={-1}&amp;tex=1" }]""";
        NoticeManager.Instance.InitOrskTextureNotice();
        package.Until(() => UINetImage.CheckFixedCDNFileInLocal(url, false));
    }

    [Theory]
    [InlineData("../a.png")]
    [InlineData("/etc/a.png")]
    [InlineData("")]
    public void NamesOutsideTheFolderAreNeitherReadNorFetched(string name)
    {
        Utility.SafeWriteAllBytes(ResUtility.LocalizedDataPath + "a.png", Png());
        var picture = node.Add<UINetRawImage>();
        picture.SetCDNRes(name, () => Assert.Fail("shown"));
        Assert.False(UINetRawImage.CheckFileInLocal(name, true));
        Settle();
        Assert.Empty(network.Asked);
    }

    [Fact]
    public void PageInPlaceOfAPictureIsFetchedAgain()
    {
        var url = network.Address + "/face";
        network.Add("/face", "<html>");
        var picture = node.Add<UINetImage>();
        picture.SetFixedCDNRes(url, null);
        package.Until(() => network.Asked.Count == 2);
        network.Files["/face"] = Png();
        package.Until(() => picture.Sprite != null);
        Assert.True(UINetImage.CheckFixedCDNFileInLocal(url, false));
    }

    /// <summary>Its head is whole, so that the damage is found when it is drawn.</summary>
    [Fact]
    public void PictureThatIsCutOffIsFetchedAgain()
    {
        network.Files["/2" + Folder + "a.png"] = network.Files["/face"] = Png()[..60];
        var (raw, image) = (node.Add<UINetRawImage>(), new RectNode("other").Add<UINetImage>());
        raw.SetCDNRes("a.png", null);
        image.SetFixedCDNRes(network.Address + "/face", null);
        package.Until(() => raw.Texture != null && image.Sprite != null);
        var damaged = (Raw: raw.Texture!, Image: image.Sprite!.Texture!);
        network.Files["/2" + Folder + "a.png"] = network.Files["/1" + Folder + "a.png"] = network.Files["/face"] = Png();
        damaged.Raw.Read();
        damaged.Image.Read();
        package.Until(() => raw.Texture != damaged.Raw && image.Sprite?.Texture != damaged.Image);
        Assert.Equal((0, 0), (raw.Texture!.Read()[0, 0].A, image.Sprite!.Texture!.Read()[0, 0].A)); // no placeholder
    }

    [Fact]
    public void FilesOfThisDeviceAreNoPicturesOfTheNet()
    {
        var file = package["secret.png"];
        Utility.SafeWriteAllBytes(file, Png());
        var picture = node.Add<UINetImage>();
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
            package.Game.Run();
    }
}
