/*
 * Checks ScreenEffectManager: timed effects, their scaling to the screen, camera shake and colour
 * changes of the picture. The constructor opens a package with two effect templates and builds a
 * battle camera whose CustomPostProcess the colour tests read back. Time passes just through
 * Game.Run, so frame count times frame length gives the moment that is checked.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class ScreenEffectTests : IDisposable
{
    const string Flash = "Fx/Flash", Smoke = "Fx/Smoke";
    const EPostTreatmentType Grey = EPostTreatmentType.BlackAndWhite;

    readonly TestPackage _package = new();
    readonly CustomPostProcess _picture;

    public ScreenEffectTests()
    {
        _package.AddTemplate(Flash);
        _package.AddTemplate(Smoke);
        _package.Open();
        var rig = new Node("rig") { LocalPosition = new(3, 4, 5) };
        // The rig stays inactive until ShakePoint and Cam are set, so that BattleCamera is
        // complete when it becomes active.
        rig.SetActive(false);
        var point = new Node("camera", rig);
        var stand = rig.Add<BattleCamera>();
        (stand.ShakePoint, stand.Cam) = (point, point.Add<Camera>());
        _picture = point.Add<CustomPostProcess>();
        rig.SetActive(true);
    }

    static ScreenEffectManager Effects => ScreenEffectManager.Instance;

    public void Dispose() => _package.Dispose();

    [Fact]
    public void EffectsLastAsLongAsTheyWereAskedFor()
    {
        Effects.AddScreenEffect(Flash, EScreenCameraType.UI, 2);
        Effects.AddScreenEffect(Flash, EScreenCameraType.UI, 9);
        Effects.AddScreenEffect(Smoke, EScreenCameraType.Scene, 0);
        // 8 * .25 s is exactly the 2 s asked for first, and the effect is still there. The second
        // request for 9 s neither adds a child nor prolongs it: one more frame ends it. Smoke,
        // asked for with 0, stays until ClearAll.
        _package.Game.Run(8, .25f);
        Assert.True(Effects.CheckScreenEffect(Flash));
        Assert.Equal((1, Layers.UI), (Effects.ScreenFxPoint_UI.ChildCount, Effects.ScreenFxPoint_UI.Child(0).Layer));
        _package.Game.Run(1, .25f);
        Assert.Equal((false, true), (Effects.CheckScreenEffect(Flash), Effects.CheckScreenEffect(Smoke)));
        Assert.Equal(BattleCamera.Instance.Node.Position, Effects.ScreenFxPoint_Scene.Position);
        Effects.ClearAll();
        // Active children are counted, so nodes that are kept but switched off do not matter.
        Assert.Equal((false, 0), (Effects.CheckScreenEffect(Smoke), Effects.ScreenFxPoint_Scene.Children.Count(child => child.ActiveSelf)));
    }

    /// <summary>
    /// The measure is 16:9. 2400 / 1080 = 2.222 is 1.25 times as wide, so x grows; 1024 / 768 =
    /// 1.333 is narrower, so y grows by 1.778 / 1.333 = 1.3333. 1334 / 750 gives 1.0005, which the
    /// rounding of x takes to 1.
    /// </summary>
    [Theory]
    [InlineData(1334, 750, 1, 1)]
    [InlineData(2400, 1080, 1.25f, 1)]
    [InlineData(1024, 768, 1, 1.3333f)]
    public void EffectsCoverScreensOfAllShapes(int width, int height, float x, float y)
    {
        var before = (Screen.Width, Screen.Height);
        Screen.Resize(width, height);
        // The manager has to exist before the frame in which it fits itself to the screen.
        _ = Effects;
        _package.Game.Run();
        // The size is put back before the check, so that a failure leaves no odd screen to other
        // tests. The scale still belongs to the tested size, as no frame has run since.
        Screen.Resize(before.Width, before.Height);
        Assert.Equal((x, y),
            (MathF.Round(Effects.ScreenFxPoint_Scene.LocalScale.X, 2), MathF.Round(Effects.ScreenFxPoint_Scene.LocalScale.Y, 4)));
    }

    [Fact]
    public void PlayerSwitchesEffectsAndShakingOff()
    {
        var (place, way) = (BattleCamera.Instance.CameraTrans.Position, new Vector3(20, 0, 0));
        Effects.DoShakeScreen(1, 2, 10, 90);
        _package.Game.Run(3, .05f);
        Assert.NotEqual(place, BattleCamera.Instance.CameraTrans.Position);
        BattleCamera.Instance.Node.Position += way; // to another board, and there it stays
        _package.Game.Run(30, .05f);
        // The shake must end relative to the moved rig; returning to a remembered world position
        // would bring the camera back to place.
        Assert.Equal(place + way, BattleCamera.Instance.CameraTrans.Position);
        BattleCamera.Instance.Node.Position -= way;
        GameSettings.Instance.ScreenShakeClickOn = false;
        GameSettings.Instance.ScreenEffectClickOn = false;
        Effects.DoShakeScreen(1, 2, 10, 90);
        _package.Game.Run(3, .05f);
        Assert.Equal((place, false), (BattleCamera.Instance.CameraTrans.Position, Effects.ScreenFxPoint_UI.ActiveSelf));
        GameSettings.Instance.ScreenShakeClickOn = GameSettings.Instance.ScreenEffectClickOn = true;
        // No frame runs in between: the setting itself has to switch the effects back on.
        Assert.True(Effects.ScreenFxPoint_UI.ActiveSelf);
    }

    /// <summary>"+" switches on, "-" off, "f" behind either fades in a second; numbers are tenths of a second.</summary>
    [Theory]
    [InlineData("+", true, 0)]
    [InlineData("+f", true, 1)]
    [InlineData("+f 12", true, 0)]
    [InlineData("+ -", false, 0)]
    [InlineData("+ -f 12", false, 1)]
    [InlineData("+ -f 5 + 12", true, 0)]
    [InlineData("+ -f 5 +f", true, 1)]
    public void ColoursFadeAndComeBack(string steps, bool isOn, float colours)
    {
        // The length of the step is the fade time: "+" gives 0 and "+f" gives 1 second. Coming
        // back during a fade must stop the switching off that was due at its end, and "+f" then
        // starts from full colours again, not from the half-faded state.
        foreach (var step in steps.Split(' '))
            if (step[0] == '+')
                Effects.AddPostTreatmentEffect(Grey, EScreenCameraType.Scene, step.Length - 1);
            else if (step[0] == '-')
                Effects.RemovePostTreatmentEffect(Grey, EScreenCameraType.Scene, step.Length - 1);
            else
                _package.Game.Run(int.Parse(step), .1f);
        Assert.Equal((isOn, colours), (_picture.UseSaturation, _picture.Saturation));
    }

    [Fact]
    public void CameraWithoutPicturesToChangeIsLeftAlone()
    {
        // The test gives a CustomPostProcess to the battle camera alone, so this request finds
        // nothing to change and must pass without an exception.
        Effects.AddPostTreatmentEffect(EPostTreatmentType.Bloom_H, EScreenCameraType.UI, 0);
        Effects.AddPostTreatmentEffect(EPostTreatmentType.Bloom_L, EScreenCameraType.Scene, 0);
        Assert.Equal((true, .4f), (_picture.UseBloom, _picture.intensity));
        Effects.RemovePostTreatmentEffect(EPostTreatmentType.Bloom_L, EScreenCameraType.Scene, 0);
        Assert.False(_picture.UseBloom);
    }
}
