namespace Mirevo.Client.Framework;

/// <summary>Base of what depends on the player's language: applies it on waking and after each change, also while hidden.</summary>
public abstract class LanguageBinder : Component
{
    public abstract void Refresh();

    protected override void HookWake()
    {
        Refresh();
        Localization.DataChgDlg += Refresh;
    }

    protected override void HookDestroy() => Localization.DataChgDlg -= Refresh;

    protected static void SetActive(Node?[] nodes, bool active)
    {
        foreach (var node in nodes)
            if (node != null)
                node.SetActive(active);
    }
}
