namespace Mirevo.Client.App;

/// <summary>Keeps a control at the edge of the screen away from the notch, by the margin set by the player.</summary>
public class UINotchAdjust : Component
{
    public enum AdjustMode { Size, Pos, StretchSize }

    /// <summary>The screen orientation the control was designed for.</summary>
    public ScreenOrientation Orientation;

    public AdjustMode Mode;

    /// <summary>Size, position or margin without a notch, in units.</summary>
    public float OrgVal;

    /// <summary>Multiplies the notch's width. Below 0 a control becomes narrower, to make room for others that move.</summary>
    public float Scale = 1;

    /// <summary>Refreshes at the end of the frame.</summary>
    public bool DelayRefresh = true;

    public bool ResetOnDisable;

    public ChildAdjustItem[] ChildAdjustItems = [];

    bool _isWaiting;

    /// <summary>Set by the manager.</summary>
    public int Id { get; internal set; }

    bool IsLandscape => Orientation.IsLandscape();

    bool IsAtWork => Node is RectNode && (IsLandscape || Orientation.IsPortrait());

    public void Refresh()
    {
        _isWaiting = false;
        var screen = ScreenOrientationMonitor.Current;
        if (!IsAtWork || screen.IsLandscape() != Screen.Width >= Screen.Height)
            return;
        // A place along one side means nothing for the other one. Sizes are changed along the control's own side anyway.
        if (Mode != AdjustMode.Size && screen.IsLandscape() != IsLandscape)
            return;
        var isAtBoth = !ScreenOrientationMonitor.KnowsSides && Mode != AdjustMode.Size;
        var inset = isAtBoth ? InsetFor(screen = Orientation) / 2 : InsetFor(screen); // half of the margin for each side
        switch (Mode)
        {
            case AdjustMode.Size: SetSize(OrgVal + inset); break;
            case AdjustMode.Pos: Move(screen, inset); break;
            case AdjustMode.StretchSize: Stretch(screen, inset, isAtBoth); break;
        }
    }

    /// <summary>Restores the layout without a notch.</summary>
    public void Revert()
    {
        if (!IsAtWork)
            return;
        switch (Mode)
        {
            case AdjustMode.Size: SetSize(OrgVal); break;
            case AdjustMode.Pos:
                RectNode.AnchoredPosition = IsLandscape
                    ? RectNode.AnchoredPosition with { X = OrgVal } : RectNode.AnchoredPosition with { Y = OrgVal };
                break;
            case AdjustMode.StretchSize: (RectNode.OffsetMin, RectNode.OffsetMax) = (Vector2.Zero, Vector2.Zero); break;
        }
    }

    /// <summary>Moves the children in the opposite direction.</summary>
    public void SetChildOffset(ScreenOrientation orientation, float inset)
    {
        if (!orientation.IsLandscape())
            return;
        foreach (var item in ChildAdjustItems)
            if (item.trans != null)
                item.trans.AnchoredPosition = item.trans.AnchoredPosition with
                {
                    X = item.OrgPos.X + (orientation == ScreenOrientation.LandscapeRight ? inset : -inset),
                };
    }

    public void RevertChildOffset(ScreenOrientation orientation) => SetChildOffset(orientation, 0);

    protected override void HookWake() => UINotchAdjustMgr.Instance.RegisterNotchAdjust(this);

    protected override void HookEnable()
    {
        When(ScreenOrientationMonitor.Instance.OrientationChangeCallback, Refresh);
        if (DelayRefresh)
            _isWaiting = true;
        else
            Refresh();
    }

    protected override void HookBeforeDraw()
    {
        if (_isWaiting)
            Refresh();
    }

    protected override void HookDisable()
    {
        if (ResetOnDisable)
            Revert();
    }

    protected override void HookDestroy()
    {
        if (UINotchAdjustMgr.HasInstance)
            UINotchAdjustMgr.Instance.UnRegisterNotchAdjust(this);
    }

    /// <summary>
    /// In canvas units. 0 if the notch is on another side, except for stretched controls, which adapt to both long sides.
    /// </summary>
    float InsetFor(ScreenOrientation screen)
    {
        var isOnItsSide = screen == Orientation || Mode == AdjustMode.StretchSize && screen.IsLandscape() == IsLandscape;
        var inset = isOnItsSide ? GameSettings.Instance.BattleNotchAdjust * Scale : 0;
        if (inset == 0)
            return 0;
        if (GetAbove<Canvas>()?.RootCanvas.RectNode.Size is { } canvas)
            inset *= IsLandscape ? canvas.X / Screen.Width : canvas.Y / Screen.Height;
        Log.Info($"流海屏高度{inset} 流海宽{Screen.Width}");
        return inset;
    }

    void SetSize(float size) =>
        RectNode.SizeDelta = IsLandscape ? RectNode.SizeDelta with { X = size } : RectNode.SizeDelta with { Y = size };

    void Move(ScreenOrientation screen, float inset)
    {
        RectNode.AnchoredPosition = screen switch
        {
            ScreenOrientation.Portrait => RectNode.AnchoredPosition with { Y = OrgVal - inset },
            ScreenOrientation.PortraitUpsideDown => RectNode.AnchoredPosition with { Y = OrgVal + inset },
            ScreenOrientation.LandscapeLeft => RectNode.AnchoredPosition with { X = OrgVal + inset },
            _ => RectNode.AnchoredPosition with { X = OrgVal - inset },
        };
        SetChildOffset(screen, inset);
    }

    void Stretch(ScreenOrientation screen, float inset, bool isAtBoth)
    {
        var isAtBegin = screen is ScreenOrientation.LandscapeLeft or ScreenOrientation.PortraitUpsideDown;
        var (begin, end) = (OrgVal + (isAtBegin || isAtBoth ? inset : 0), -OrgVal - (isAtBegin && !isAtBoth ? 0 : inset));
        (RectNode.OffsetMin, RectNode.OffsetMax) = screen.IsLandscape()
            ? (RectNode.OffsetMin with { X = begin }, RectNode.OffsetMax with { X = end })
            : (RectNode.OffsetMin with { Y = begin }, RectNode.OffsetMax with { Y = end });
    }
}
