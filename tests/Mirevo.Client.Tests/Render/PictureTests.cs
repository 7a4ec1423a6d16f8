/*
 * Checks the portraits of UICommonRender and the outlines of a camera, both of which must clean up
 * after themselves. Portraits asked for with a callback are made in turn, with at most one avatar
 * in the scenes at a time. The outline component is switched on and off by the targets that appear
 * and go.
 */
namespace Mirevo.Client.Tests.Render;

[Collection(nameof(Game))]
public sealed class PictureTests : IDisposable
{
    readonly GameContent _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void PortraitsComeOneAfterTheOtherAndStopWithTheirPlace()
    {
        var photographer = new Node("photographer").Add<UICommonRender>();
        var taken = new List<string>();
        photographer.CreateRenderEnv(UICommonRender.Portraits, 64, renderRt: false);
        Assert.Equal(128, photographer.SyncRenderTexture(Avatar())!.Width);
        // The picture taken at once has already cleared its avatar away.
        Assert.Equal(0, Shown());

        photographer.AsyncRenderTexture(Avatar(), picture => taken.Add("first " + picture.Height));
        photographer.AsyncRenderRt(Avatar(), picture => taken.Add("second " + picture.Height));
        photographer.AsyncRenderTexture(Avatar(), _ => taken.Add("third"));
        while (taken.Count < 2)
        {
            _content.Game.Run();
            Assert.InRange(Shown(), 0, 1);
        }
        _content.Game.Run(2);
        Assert.Equal(1, Shown());
        // The third avatar is in place but not yet pictured. Ending the environment must remove it
        // and drop its callback; the 30 frames would give a late one time to come.
        photographer.DestoryRenderEnv();
        _content.Game.Run(30);
        Assert.Equal(["first 64", "second 64"], taken);
        Assert.Equal((0, false), (Shown(), SceneSettingCache.ForceFlag));
        Assert.Null(photographer.SyncRenderTexture(Avatar()));

        static RenderPlayerNode Avatar() => new("", [], [], 3);
        static int Shown() => Scenes.Roots.Sum(root => root.GetAllBelow<RoleEntityPerformer>().Count);
    }

    /// <summary>A camera pays for outlines only while there are some.</summary>
    [Fact]
    public void OutlinesEndWithWhatTheyAreAround()
    {
        var outlines = new Node("camera").Add<Camera>().Node.Add<OutLineCameraComponent>();
        Assert.False(outlines.Enabled);
        var (figure, other) = (new Node("figure").Add<OutLineTargetComponent>(), new Node("other").Add<OutLineTargetComponent>());
        Assert.Equal([figure, other], outlines.targetObjects);

        // Kept before hiding, because the figure has another material once it is shown again.
        var silhouette = figure.material!;
        figure.Node.SetActive(false);
        Assert.True(silhouette.IsDestroyed);
        // The other target is still there, so the camera goes on with its outlines.
        Assert.True(outlines.Enabled);
        other.Node.DestroyNow();
        Assert.False(outlines.Enabled);
        figure.Node.SetActive(true);
        Assert.True(outlines.Enabled);
        Assert.False(figure.material!.IsDestroyed);
    }
}
