namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class RoleCameraTests : IDisposable
{
    static readonly string[] _parts = ["GeneralUIScene", "UIHallMain", "UIHallMain2", "UIHallBag", "UIHallBag_Plate", "UIMall"];

    readonly Game _game = new();
    readonly (int Width, int Height) _screen = (Screen.Width, Screen.Height);

    public void Dispose()
    {
        Screen.Resize(_screen.Width, _screen.Height);
        _game.Dispose();
    }

    /// <summary>A minus switches off.</summary>
    [Theory]
    [InlineData("GeneralUIScene", "GeneralUIScene")]
    [InlineData("UIMall GeneralUIScene UIHallMain", "GeneralUIScene UIHallMain")]
    [InlineData("GeneralUIScene UIHallMain2", "GeneralUIScene UIHallMain2")] // the backdrop of a guest
    [InlineData("UIHallMain UIMall", "GeneralUIScene UIHallMain UIMall")]
    [InlineData("GeneralUIScene UIHallBag_Plate", "GeneralUIScene UIHallBag UIHallBag_Plate")]
    [InlineData("GeneralUIScene UIHallBag_Plate -UIHallBag_Plate", "GeneralUIScene")]
    [InlineData("GeneralUIScene -UIHallMain", "")]
    public void WindowsSwitchWhatTheyShow(string calls, string left)
    {
        var cameras = Create();
        foreach (var call in calls.Split(' '))
            cameras.SetCameraStatByName(call.TrimStart('-'), call[0] != '-');
        Assert.Equal(left, string.Join(' ', cameras.Node.Children.Where(child => child.ActiveSelf).Select(child => child.Name)));
    }

    [Theory]
    [InlineData(1334, 750, 0)]
    [InlineData(2200, 1000, .075f)] // .15 wider than it should be, half of it as a slide
    [InlineData(1000, 1000, .215f)]
    [InlineData(4100, 1000, 1.025f)]
    public void PicturesSlideOnUnusualScreens(int width, int height, float slide)
    {
        var cameras = Create();
        var mall = cameras.Node.Find("UIMall")!;
        cameras.leftCamera.Add(mall);
        cameras.cameraCorrects = [new CameraCorrect { camera = mall, leftCorrect = .5f, rightCorrect = .5f }];
        Screen.Resize(width, height);
        cameras.UpdateCameaAdjust(mall, beUpdate: true);
        Assert.Equal(new Vector2(slide, 0), mall.Get<Camera>()!.Viewport.Min, (a, b) => Vector2.Distance(a, b) < .001f);
    }

    static CityRoleCamera Create()
    {
        var root = new Node("cameras");
        foreach (var part in _parts)
            new Node(part, root).Add<Camera>();
        foreach (var child in root.Children)
            child.SetActive(false);
        return root.Add<CityRoleCamera>();
    }
}
