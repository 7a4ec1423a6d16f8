namespace Mirevo.Client.Battle;

/// <summary>Base of all bubbles. Stands beside what it explains, inside the screen.</summary>
public abstract partial class UIBubbleTipElement : Component
{
    [NotAuthored] public BubbleTipType CurType;

    /// <summary>Null while the bubble is closed.</summary>
    [NotAuthored] public BubbleTipViewData? ViewData;

    public AdaptionDir CurAdaptionDir = AdaptionDir.Right;

    /// <summary>Starts whenever the bubble appears.</summary>
    [Optional] public Animator? Anim;

    /// <summary>The part that is placed.</summary>
    public RectNode Window;

    /// <summary>The part that is seen: presses on it don't close the bubble. Defaults to <see cref="Window"/>.</summary>
    [Optional] public RectNode? Content;

    /// <summary>Distance from the target and from the edges of the screen.</summary>
    public Vector2 Padding;

    Canvas? _orderCanvas;
    bool _isClickClose;

    /// <summary>Which side of the target; <see cref="Base"/> is below.</summary>
    public enum AdaptionDir { None, Top, Left, Right, Base }

    RectNode Body => Content ?? Window;

    public void FreshView(BubbleTipViewData viewData)
    {
        _parentRect = UIBubbleTips.Instance.RectNode;
        (_isClickClose, ViewData) = (false, viewData);
        viewData.Install();
        OnFresh();
        Node.SetActive(true);
        UIBattleHelper.ForceFreshLayout(Body, OnPlaced);
        InputListenerManager.RegisterTouchDownEvent(OnTouchDown);
        InputListenerManager.RegisterTouchUpEvent(OnTouchUp);
    }

    public void CloseView()
    {
        (_isClickClose, ViewData) = (false, null);
        InputListenerManager.UnRegisterTouchDownEvent(OnTouchDown);
        InputListenerManager.UnRegisterTouchUpEvent(OnTouchUp);
        Node.SetActive(false);
        OnClose();
    }

    /// <summary>Shows <see cref="ViewData"/>.</summary>
    protected virtual void OnFresh() { }

    /// <summary>The bubble is in its place.</summary>
    protected virtual void OnAnchored() { }

    protected virtual void OnClose() { }

    protected override void HookLateUpdate()
    {
        if (ViewData is not { Target: not null } data)
            return;
        if (data.Target is not { ActiveInTree: true })
            CloseView();
        else if (data.IsFollow)
            Follow(data);
    }

    protected override void HookDestroy() => CloseView();

    void OnPlaced()
    {
        if (ViewData is not { } data || IsDestroyed)
            return;
        AdaptionUIPos(data.OverrideDir != AdaptionDir.None ? data.OverrideDir : CurAdaptionDir, 0);
        if (data.OverrideDir == AdaptionDir.Top)
            KeepOffControls(data);
        KeepDistance(data);
        _orderCanvas ??= Node.GetOrAdd<Canvas>();
        Node.GetOrAdd<CanvasRaycaster>();
        (_orderCanvas.OverrideSorting, _orderCanvas.SortOrder) = (true, (int)data.OverrideOrder);
        Anim.DoReActive();
        OnAnchored();
    }

    void OnTouchDown() => _isClickClose = ViewData is { IsSetClickClose: true }
        && InputListenerManager.Instance.GetSelectObject(typeof(RectNode)) is var pressed && pressed?.IsSelfOrBelow(Body) != true;

    void OnTouchUp()
    {
        if (_isClickClose && ViewData is { IsSetClickClose: true })
            UIBubbleTips.CloseBubbleTip(this);
    }
}
