namespace Mirevo.Client.Battle;

/// <summary>The shop was closed by its button.</summary>
public class ClickCloseStore : NewsCheck
{
    protected override void Listen() => UIBattleInfoPanel.Instance.ClickCloseStoreEvent += Trigger;

    protected override void Unlisten()
    {
        if (UIBattleInfoPanel.HasInstance)
            UIBattleInfoPanel.Instance.ClickCloseStoreEvent -= Trigger;
    }
}
