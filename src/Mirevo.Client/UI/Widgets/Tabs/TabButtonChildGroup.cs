namespace Mirevo.Client.UI;

/// <summary>A second row of tabs, below one tab of the first row.</summary>
public class TabButtonChildGroup : TabRow<TabButtonChildItem>
{
    [Optional] public TabButton? Tab;

    /// <summary>If set, the row is only visible while its parent tab is selected.</summary>
    [Optional] public RectNode? Parent;

    protected override void HookWake()
    {
        if (Tab != null)
            When(Tab.StateChgDlg, Refresh);
        base.HookWake();
    }

    protected override void Refresh()
    {
        if (Parent != null && Tab != null)
            Node.SetActive(Tab.Active);
        base.Refresh();
    }
}
