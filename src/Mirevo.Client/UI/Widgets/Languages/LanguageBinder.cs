namespace Mirevo.Client.UI;

/// <summary>Base of components that depend on the language. Applied when created and after every change, even while hidden.</summary>
public abstract class LanguageBinder : Component
{
    public abstract void Refresh();

    protected override void HookWake()
    {
        Refresh();
        When(Localization.DataChgDlg, Refresh);
    }

    protected static void SetActive(Node?[] nodes, bool active)
    {
        foreach (var node in nodes)
            if (node != null)
                node.SetActive(active);
    }
}
