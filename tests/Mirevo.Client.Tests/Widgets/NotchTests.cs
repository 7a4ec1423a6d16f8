/*
 * Checks how controls and pages keep clear of a screen notch. The margin comes from the
 * BattleNotchAdjust setting, the side of the notch from ScreenOrientationMonitor.Reader, which a
 * test replaces to choose how the device is held. Controls are adjusted while frames run, pages as
 * soon as the setting changes. Reader, manager and preferences outlive a test, so Dispose puts
 * them back.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class NotchTests : IDisposable
{
    readonly Stage _stage = new();

    public NotchTests() => GameSettings.Instance.BattleNotchAdjust = .25f; // 30 pixels

    public void Dispose()
    {
        ScreenOrientationMonitor.Reader = ScreenOrientationMonitor.FromShape;
        UINotchAdjustMgr.DestroyInstance();
        Prefs.DeleteAll();
        _stage.Dispose();
    }

    /// <summary>
    /// Values are set on a control that is already active, so a test runs a frame before it reads
    /// the result.
    /// </summary>
    UINotchAdjust Add(UINotchAdjust.AdjustMode mode, float original, ScreenOrientation orientation = ScreenOrientation.LandscapeLeft)
    {
        var control = Stage.Add("control", _stage.Root).Add<UINotchAdjust>();
        (control.Mode, control.OrgVal, control.Orientation) = (mode, original, orientation);
        return control;
    }

    /// <summary>
    /// Held with the notch on the control's side, 40 becomes 70. The child goes from 100 to 70
    /// within it and so stays at 140 on the screen; on the other side neither moves.
    /// </summary>
    [Theory]
    [InlineData(ScreenOrientation.LandscapeLeft, 70, 70)]
    [InlineData(ScreenOrientation.LandscapeRight, 40, 100)]
    public void ControlMovesAwayAndItsChildStays(ScreenOrientation held, float place, float childPlace)
    {
        ScreenOrientationMonitor.Reader = () => held;
        var control = Add(UINotchAdjust.AdjustMode.Pos, 40);
        var child = Stage.Add("child", control.Node, x: 100);
        control.ChildAdjustItems = [new() { trans = child, OrgPos = new Vector2(100, 0) }];
        _stage.Game.Run();
        Assert.Equal((place, childPlace), (control.RectNode.AnchoredPosition.X, child.AnchoredPosition.X));
    }

    [Theory]
    [InlineData(UINotchAdjust.AdjustMode.Pos)]
    [InlineData(UINotchAdjust.AdjustMode.StretchSize)]
    public void AWindowMadeTallAndWideAgainLooksAsBefore(UINotchAdjust.AdjustMode mode)
    {
        var control = Add(mode, 40);
        _stage.Game.Run();
        var before = (control.RectNode.AnchoredPosition, control.RectNode.OffsetMin, control.RectNode.OffsetMax);
        var (width, height) = (Screen.Width, Screen.Height);
        // Two frames follow each change of size. A margin added a second time without taking the
        // first away would show in the comparison.
        foreach (var (w, h) in new[] { (height, width), (width, height) })
        {
            Screen.Resize(w, h);
            _stage.Game.Run(2);
        }
        Assert.Equal(before, (control.RectNode.AnchoredPosition, control.RectNode.OffsetMin, control.RectNode.OffsetMax));
    }

    /// <summary>
    /// The original 10 is kept on both sides and the 30 are added where the notch is. The right
    /// offset counts inwards, so it is negative.
    /// </summary>
    [Theory]
    [InlineData(ScreenOrientation.LandscapeLeft, 40, -10)]
    [InlineData(ScreenOrientation.LandscapeRight, 10, -40)]
    public void StretchedControlFollowsTheNotch(ScreenOrientation held, float left, float right)
    {
        ScreenOrientationMonitor.Reader = () => held;
        var control = Add(UINotchAdjust.AdjustMode.StretchSize, 10);
        control.RectNode.Fill();
        _stage.Game.Run();
        Assert.Equal((left, right), (control.RectNode.OffsetMin.X, control.RectNode.OffsetMax.X));
        control.ResetOnDisable = true;
        control.Node.SetActive(false);
        // Disabling leads back to the offsets that Fill gave, not to the original 10.
        Assert.Equal((Vector2.Zero, Vector2.Zero), (control.RectNode.OffsetMin, control.RectNode.OffsetMax));
    }

    [Fact]
    public void DistanceIsMeantInPixels()
    {
        var control = Add(UINotchAdjust.AdjustMode.Size, 50);
        // On this larger screen 30 pixels make 15 units, so 50 becomes 65.
        Screen.Resize(2668, 1500);
        _stage.Game.Run();
        Assert.Equal(65, control.RectNode.SizeDelta.X, .01);
        RenderLevelManager.Instance.SetRenderLevel(RenderLevel.Low); // makes the 3D picture coarser, not the window
        UINotchAdjustMgr.Instance.RefershNotchAdjust();
        Assert.Equal(65, control.RectNode.SizeDelta.X, .01);
        // With AutoRotation, Revert does not lead back to the plain 50.
        control.Orientation = ScreenOrientation.AutoRotation;
        control.Revert();
        Assert.NotEqual(50, control.RectNode.SizeDelta.X);
    }

    /// <summary>In a full row, where its neighbours move.</summary>
    [Fact]
    public void AControlMakesRoomForOthers()
    {
        var control = Add(UINotchAdjust.AdjustMode.Size, 50);
        control.Scale = -.5f;
        _stage.Game.Run();
        // A negative scale takes half of the 30 away instead of adding it.
        Assert.Equal(35, control.RectNode.SizeDelta.X, .01);
    }

    [Fact]
    public void SliderShowsWhatItIsSetTo()
    {
        var set = Stage.Add("set", _stage.Root).Add<UINotchSilderSet>();
        (set.Slider_Notch, set.Text_CurValue) = (Stage.Add("slider", set.Node).Add<Slider>(), Stage.Add("text", set.Node).Add<Text>());
        // The text is replaced by its bare number, so the shown value can be compared directly.
        using var texts = new Framework.TestTexts(("Setting_Notch_04", "{0}"));
        set.Slider_Notch.Value = .37f;
        _stage.Game.Run();
        Assert.Equal("18", set.Text_CurValue.Content);
        set.OnClickAddButton();
        _stage.Game.Run();
        Assert.Equal("19", set.Text_CurValue.Content);
    }

    [Fact]
    public void PageGetsNarrowerWhileThePlayerSetsIt()
    {
        var page = Stage.Add("page", _stage.Root);
        page.Fill();
        page.Add<UINotchRootAdjust>();
        Assert.Equal(new Vector2(-30, 0), page.SizeDelta);
        _stage.Game.Run();
        GameSettings.Instance.BattleNotchAdjust = .5f;
        // No frame runs between the setting and this check, so the page must react to the change
        // itself.
        Assert.Equal(new Vector2(-60, 0), page.SizeDelta);

        var full = Stage.Add("full", _stage.Root);
        full.Fill();
        full.Add<UINotchRootAdjust>().Shrinks = true;
        _stage.Game.Run();
        var (width, height) = (((RectNode)full.Parent!).Size.X, ((RectNode)full.Parent!).Size.Y);
        // With Shrinks the page is scaled, so its size times its scale has to fit: 60 narrower and
        // as high as its parent.
        Assert.Equal((width - 60, height), (full.Size.X * full.LocalScale.X, full.Size.Y * full.LocalScale.Y));
        // Both pages go first, because a living page would react to the setting below.
        foreach (var one in new[] { page, full })
            one.DestroyNow();
        GameSettings.Instance.BattleNotchAdjust = 0;
    }

    /// <summary>Nobody knows where it is: buttons come in from both sides of a window.</summary>
    [Theory]
    [InlineData(ScreenOrientation.LandscapeLeft, 20, 35)]
    [InlineData(ScreenOrientation.LandscapeRight, -20, -35)]
    public void WithoutANotchTheMarginHoldsForBothSides(ScreenOrientation side, float original, float place)
    {
        // No orientation is given here, so half of the 30 is applied at either side: 20 becomes
        // 35, and -20 on the right becomes -35.
        var control = Add(UINotchAdjust.AdjustMode.Pos, original, side);
        _stage.Game.Run();
        Assert.Equal(place, control.RectNode.AnchoredPosition.X);
    }
}
