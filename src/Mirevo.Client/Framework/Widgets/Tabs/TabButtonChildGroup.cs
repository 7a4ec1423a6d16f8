namespace Mirevo.Client.Framework;

/// <summary>A second row of tabs that belongs to one tab of the first.</summary>
public class TabButtonChildGroup : TabRow<TabButtonChildItem>
{
    [Optional] public TabButton? Tab;

    /// <summary>When it is set, the row is only seen while its tab is chosen.</summary>
    [Optional] public RectNode? Parent;

    protected override void HookWake()
    {
        if (Tab != null)
            Tab.StateChgDlg += Refresh;
        base.HookWake();
    }

    protected override void HookDestroy()
    {
        if (Tab is not null)
            Tab.StateChgDlg -= Refresh;
    }

    protected override void Refresh()
    {
        if (Parent != null && Tab != null)
            Node.SetActive(Tab.Active);
        base.Refresh();
    }
}
