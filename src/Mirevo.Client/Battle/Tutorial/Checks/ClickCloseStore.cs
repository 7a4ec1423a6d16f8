namespace Mirevo.Client.Battle;

/// <summary>The shop was closed by its button.</summary>
public class ClickCloseStore : NewsCheck
{
    protected override Action Listen() => UIBattleInfoPanel.Instance.ClickCloseStoreEvent.Begin(Trigger);
}
