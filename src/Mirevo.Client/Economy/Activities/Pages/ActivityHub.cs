namespace Mirevo.Client.Economy;

/// <summary>A window with a tab for each activity of its kind, and their pages beside them.</summary>
public abstract class ActivityHub<TWindow, TState> : UIMenu<TWindow>, IScreen<TWindow>
    where TWindow : ActivityHub<TWindow, TState>, IActivityHub
    where TState : THallState<TState>, new()
{
    /// <summary>Seconds until the tabs have flown to their places.</summary>
    const float Settling = .75f;
    const float ScrollSpeed = 2, FadeTime = .2f;
    const string ClockKey = "ActivityHubClock";
    const float ClockInterval = 1000;

    /// <summary>The page to turn to next; 0 for the one that is open.</summary>
    static uint _wanted;

    public UIActivityButton btnAttach;
    public ScrollView ScrollView;
    public Node Panle, BtnRule;
    public Text Title, Duration, Remain;

    readonly List<UIActivityButton> _tabs = [];
    AttachPages _pages;
    CActivity? _chosen;
    bool _isOpen;
    ClockFace _clock;

    /// <summary>The player is being told that nothing is left.</summary>
    bool _isEnding;

    /// <summary>Whether there is anything to show.</summary>
    public static bool HasPages => Activities.Count > 0;

    static List<CActivity> Activities =>
        ActivityManager.Instance.GetPageActivity(TWindow.Kind)
            .FindAll(static each => each.Ref != null && AttachPages.Exists(each.AttachType));

    /// <param name="arg">The page, from <see cref="AttachTab"/>; 0 or null for the first one.</param>
    public static void OpenUI(object? arg = null)
    {
        if (arg is null or uint && Activities.Exists(each => arg is null or 0u || each.AttachType == (uint)arg))
            THallState<TState>.Enter(arg);
        else
            UIPopupTips.ShowLocalized("HallMall_13");
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg)
    {
        _wanted = arg as uint? ?? 0;
        if (IsVisable)
            Instance.ShowPages();
        else
            IsVisable = true;
    }

    public void ShowRules() => _pages.Current?.ShowRuleClick?.Invoke();

    public virtual void OnClose() => THallState<TState>.GoBack();

    protected override void OnInitialize() => _pages = new AttachPages(Panle);

    protected override void OnVisable()
    {
        _isEnding = false;
        When(BackKey.Pressed, OnClose);
        Follow(ActivityManager.Instance.DataChgDlg, ShowPages);
    }

    protected override void HookUpdate()
    {
        if (_chosen == null || !Util.OperateCD.IsOperate(ClockKey, ClockInterval))
            return;
        if (_isOpen != _chosen.IsOpen || _tabs.Exists(static tab => tab.Node.ActiveSelf && tab.Activity is { IsShow: false }))
            ActivityManager.Instance.UpdateDataChgDlg(); // one has begun or ended; the lobby's buttons must know, too
        else if (_clock.HasMoved(_chosen.UntilChange) || _chosen.ShowsSeconds)
            ShowTime(_chosen);
    }

    void ShowPages()
    {
        var wanted = _chosen;
        if (_wanted != 0)
        {
            wanted = Activities.Find(static each => each.AttachType == _wanted);
            _wanted = 0;
            THallState<TState>.Remember(null); // whoever comes back finds the page that he has left
        }
        Choose(wanted);
    }

    /// <param name="wanted">If it isn't there any more, the first one takes its place.</param>
    void Choose(CActivity? wanted)
    {
        var all = Activities;
        if (all.Count == 0)
        {
            if (!_isEnding)
                StartRoutine(EndOnceSeen());
            (_isEnding, _chosen) = (true, null);
            return;
        }
        var chosen = all.Find(each => each.GroupId == wanted?.GroupId);
        if (chosen == null)
        {
            if (wanted is { disposed: true } or { IsUnderWay: false }) // else the player has taken all there was
                wanted.ShowActivityEndTips();
            chosen = all[0];
        }
        var isOther = chosen.GroupId != _chosen?.GroupId || chosen != _chosen;
        (_chosen, _isOpen) = (chosen, chosen.IsOpen);
        _tabs.ShowFor(all, btnAttach, ScrollView.Content!, (tab, activity) => tab.InitUI(activity, activity == chosen, Choose));
        Title.Content = chosen.Name;
        Duration.Content = chosen.GetBaginAndEndTimeSm();
        ShowTime(chosen);
        if (isOther)
            Turn(chosen);
    }

    void Turn(CActivity activity)
    {
        CallLater(ShowChosenTab, Settling);
        var page = _pages.Turn(activity.AttachType, out _);
        BtnRule.SetActive(page?.ShowRuleClick != null);
        page?.InitUI(activity);
        var group = Panle.GetOrAdd<CanvasGroup>();
        Tween.KillAll(group);
        group.Alpha = 0;
        Tween.Fade(group, 1, FadeTime);
    }

    void ShowTime(CActivity activity) => Remain.Content = activity.TimeLeft;

    void ShowChosenTab()
    {
        if (_tabs.Find(tab => tab.Activity == _chosen) is { } tab)
            ScrollRectExtension.DragTargetToViewPort(ScrollView, tab.RectNode, null, ScrollSpeed);
    }

    /// <summary>The last activity has ended. What it gave is still being shown.</summary>
    static System.Collections.IEnumerator EndOnceSeen()
    {
        yield return null;
        yield return UIPopupAward.Closing();
        UIPopupDialog.Open1(Localization.GetText("BattlePassport_Tips_14"), Localization.GetText("Activity_NoActivity"),
            Localization.GetText("Common_Ok"), static _ =>
            {
                if (HasInstance)
                    Instance.OnClose();
            });
    }
}

public interface IActivityHub
{
    /// <summary>One of <see cref="ActivityKind"/>.</summary>
    static abstract int Kind { get; }
}
