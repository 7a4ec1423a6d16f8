namespace Mirevo.Client.UI;

/// <summary>Lets the rows of a list appear one after the other.</summary>
public class DefTweenEntity_ScrollTween : DefTweenTriggerBase
{
    /// <summary>When they appear.</summary>
    public eDefTweenState state;

    public float duration = .5f;

    /// <summary>Delay between two steps.</summary>
    public float offsetDelay = .02f;

    /// <summary>Start distance of the first row. Each further step adds half of it.</summary>
    public int offsetPosition = 50;

    public bool tweenMove = true, tweenAlpha = true;

    /// <summary>Defaults to this node.</summary>
    [Optional] public Node? container;

    /// <summary>Determines the direction.</summary>
    [Optional] public ScrollView? scrollRect;

    /// <summary>The direction if there is no scroll view.</summary>
    public bool vertical = true;

    public float delayTween = .2f;

    /// <summary>Keeps the rows invisible until they appear.</summary>
    public bool fadeUntilTrigger = true;

    /// <summary>Number of rows after which the steps start again. 1 means they never do.</summary>
    public int groupCount = 1;

    /// <summary>Called once when all rows have appeared, then removed.</summary>
    public Action? OnPlayCmp;

    public Action<Node>? OnItemCmpFun;

    bool _running, _isVertical;

    public override void OnTriggerAT(eDefTweenState state)
    {
        if (state != this.state)
            return;
        CancelCalls(DoTween);
        if (delayTween == 0)
            DoTween();
        else
            CallLater(DoTween, delayTween);
    }

    public override bool OnTriggerMT(string state, Action? callback)
    {
        DoTween();
        return true;
    }

    public void DoTween()
    {
        if (container?.Get<LayoutGroup>() is { } layout)
            layout.Enabled = false;
        if (fadeUntilTrigger)
            Node.GetOrAdd<CanvasGroup>().Alpha = 1;
        if (_running || !tweenMove && !tweenAlpha)
            return;
        var (count, end) = (0, 0f);
        foreach (var child in container!.Children)
            if (child is RectNode { ActiveSelf: true } rect)
            {
                var step = groupCount >= 2 ? count % groupCount : count;
                Enter(rect, step);
                end = Math.Max(end, duration + offsetDelay * step);
                count++;
            }
        _running = count > 0;
        if (_running)
            CallLater(Finish, end);
        else
            Finish();
    }

    protected override void HookWake()
    {
        _isVertical = scrollRect == null ? vertical : scrollRect.Vertical || !scrollRect.Horizontal;
        if (container == null)
            container = Node;
        base.HookWake();
    }

    protected override void HookEnable()
    {
        if (fadeUntilTrigger)
            Node.GetOrAdd<CanvasGroup>().Alpha = 0;
        base.HookEnable();
    }

    protected override void HookDisable()
    {
        CancelCalls(DoTween);
        CancelCalls(Finish);
        if (Get<CanvasGroup>() is { } group)
            group.Alpha = 1;
        if (_running)
            Finish(); // or callers would wait forever
        else
            FinishLayout();
    }

    void Enter(RectNode child, int step)
    {
        Tween.KillAll(child);
        var wait = offsetDelay * step;
        Tween last = default;
        CanvasGroup? group = null;
        if (tweenMove)
        {
            var place = child.AnchoredPosition;
            var away = offsetPosition * (1 + .5f * step);
            child.AnchoredPosition += _isVertical ? new Vector2(0, -away) : new Vector2(away, 0);
            last = Tween.MoveAnchored(child, place, duration).SetDelay(wait);
        }
        if (tweenAlpha)
        {
            group = child.GetOrAdd<CanvasGroup>();
            (group.Alpha, group.IgnoreParentGroups) = (0, true);
            last = Tween.Fade(group, 1, duration).SetDelay(wait).SetTarget(child);
        }
        last.OnComplete(() =>
        {
            if (group is not null)
                group.IgnoreParentGroups = false; // so it fades with its window again
            OnItemCmpFun?.Invoke(child);
        });
    }

    /// <summary>Turns the layout back on once the rows have arrived.</summary>
    void FinishLayout()
    {
        if (container?.Get<LayoutGroup>() is not { } layout)
            return;
        layout.Enabled = true;
        if (container is RectNode rect)
            Layout.Now(rect);
    }

    void Finish()
    {
        _running = false;
        FinishLayout();
        var told = OnPlayCmp;
        OnPlayCmp = null;
        told?.Invoke();
    }
}
