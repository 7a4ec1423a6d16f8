/*
 * Checks how UIAtlasManager and Image share the pictures of an atlas bundle and when they let go
 * of it. The constructor packs one atlas with three pictures and its configuration, opens the
 * package and drops the old manager, so that the next use of Instance starts afresh. Tests then
 * load and unload, partly with the test object itself as the user, and compare the cached pictures
 * with the bundle's reference count.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class PictureTests : IDisposable, IUIAtlasReference
{
    const string Bundle = "UI/Textures/Goods";

    readonly TestPackage _package = new();

    public PictureTests()
    {
        _package.Add(Bundle, writer =>
        {
            writer.Add(AtlasAsset.Name, "atlas", AtlasAsset.Write([new Picture(8, 8)]));
            foreach (var name in (string[])["apple", "pear", "pear_s"])
                writer.AddPart(name, "sprite", AtlasAsset.Name, [0, 0, 0, 4, 4, 1, 0, 0, 0, 0]);
        });
        // "lost" is listed here but has no picture in the bundle, whereas "nowhere" is not even
        // listed.
        _package.AddText("UI/Textures/AtlasConfig",
            """{"Mode":0,"ABName":"artresources/ui/textures/goods.ab","Sprites":["apple","pear","pear_s","lost"],"RefCount":0}""");
        _package.Open();
        UIAtlasManager.DestroyInstance();
    }

    static UIAtlasManager Atlases => UIAtlasManager.Instance;

    static int BundleReferences => TestPackage.Entry(Bundle).RefCount;

    public void Dispose() => _package.Dispose();

    [Fact]
    public void PicturesOfAnAtlasWaitForTheLastOneInUse()
    {
        Assert.Same(Atlases.LoadSprite("apple", this), Atlases.LoadSprite("apple", this));
        Atlases.LoadSprite("pear", this);
        Atlases.UnloadSprite("apple");
        // Two loads, two unloads: "apple" is out of use now, but stays cached while "pear" from
        // the same atlas is needed.
        Atlases.UnloadSprite("apple");
        Assert.Equal(["apple", "pear"], Atlases.CachedPictures.Keys.Order());
        Atlases.UnloadSprite("pear");
        // "pear" goes at once and "apple" is left over until the manager is asked again:
        // CheckHasSprite still answers yes, and the cache is empty afterwards.
        Assert.Equal(["apple"], Atlases.CachedPictures.Keys);
        Assert.True(Atlases.CheckHasSprite("apple"));
        Assert.Empty(Atlases.CachedPictures);
        Assert.Equal(0, BundleReferences);
    }

    [Fact]
    public void KeptAtlasStaysUntilItsLastWindowCloses()
    {
        Atlases.AddWhiteList(["goods"]);
        // Entries are counted, so two additions need two removals before the unused atlas is let
        // go.
        Atlases.AddWhiteList(["goods"]);
        Atlases.LoadSprite("apple", this);
        Atlases.UnloadSprite("apple");
        Atlases.RemoveWhiteList(["goods"]);
        Assert.Equal(1, BundleReferences);
        Atlases.RemoveWhiteList(["goods"]);
        Assert.Equal(0, BundleReferences);
    }

    [Fact]
    public void MissingPicturesLeaveNothingBehind()
    {
        // An unlisted name or a missing user gives null quietly; a listed picture that cannot be
        // loaded is logged as well.
        Assert.Null(Atlases.LoadSprite("nowhere", this));
        Assert.Null(Atlases.LoadSprite("apple", null));
        Assert.Empty(_package.TakeLog());
        Assert.Null(Atlases.LoadSprite("lost", this));
        Assert.Equal(["LoadPicture[lost]Error!"], _package.TakeLog());
        Assert.Empty(Atlases.CachedPictures);
        Assert.Equal(0, BundleReferences);
    }

    [Fact]
    public void ControlHoldsItsPictureWhileItIsSeen()
    {
        var image = new RectNode("image").Add<Image>();
        image.SetSpriteDynamic("apple");
        // Setting the same picture again takes no second reference.
        image.SetSpriteDynamic("apple");
        Assert.Equal(("apple", 1), (image.Sprite?.Name, BundleReferences));
        image.SetSpriteDynamic("pear", eSpriteSizeType.Small);
        Assert.Equal("pear_s", image.Sprite?.Name);
        // Switching the control off gives up both the picture and the bundle.
        image.Node.SetActive(false);
        Assert.Null(image.Sprite);
        Assert.Equal(0, BundleReferences);

        // While the control is off the name is just remembered; the picture is loaded when the
        // node is switched on.
        image.SetSpriteDynamic("pear");
        Assert.Equal(0, BundleReferences);
        Assert.True(image.CheckSpriteDynamic());
        image.Node.SetActive(true);
        Assert.Equal("pear", image.Sprite?.Name);
        // An unknown name clears the picture, and CheckSpriteDynamic turns false.
        image.SetSpriteDynamic("nowhere");
        Assert.Null(image.Sprite);
        Assert.False(image.CheckSpriteDynamic());
        image.Node.DestroyNow();
        Assert.Equal(0, BundleReferences);
    }

    [Fact]
    public void FirstPictureThatExistsIsTaken()
    {
        var image = new RectNode("image").Add<Image>();
        Assert.True(image.SetSpriteDynamic(["nowhere", "pear", "apple"]));
        // A list in which nothing exists returns false and leaves "pear" in place, whereas an
        // empty list counts as success and clears the picture.
        Assert.False(image.SetSpriteDynamic(["nowhere"]));
        Assert.Equal("pear", image.Sprite?.Name);
        Assert.True(image.SetSpriteDynamic([]));
        Assert.Null(image.Sprite);
    }
}
