namespace Mirevo.Client.Economy;

/// <summary>The page of an activity. Is drawn again whenever something has changed.</summary>
public abstract class EventPage<TActivity> : UIAttach where TActivity : CActivity
{
    TActivity? _activity;

    /// <summary>What the page shows. The server's news can replace it by another with the same number.</summary>
    protected TActivity? Activity => _activity is { disposed: true, ATType: var type, GroupId: var id }
        ? _activity = ActivityManager.Instance.GetCActivityByGroupId(type, id) as TActivity
        : _activity;

    public override void InitUI(object? arg = null)
    {
        if (arg == null)
            return;
        _activity = arg as TActivity;
        _activity?.See();
        if (IsShow && Activity is { } activity)
            Begin(activity);
        Redraw();
    }

    public override void ReloadUI() => Redraw();

    /// <summary>The player turns to the page.</summary>
    protected virtual void Begin(TActivity activity) { }

    protected abstract void Show(TActivity activity);

    protected override void HookEnable()
    {
        base.HookEnable();
        Follow(ActivityManager.Instance.DataChgDlg, Redraw);
    }

    protected override void HookDisable()
    {
        UIPopupGoodsTips.Hide();
        UIPopupTipsExt.Hide();
    }

    protected void Redraw()
    {
        if (IsShow && Activity is { } activity)
            Show(activity);
    }
}
