namespace Mirevo.Client.Battle;

/// <summary>The player opens the list of all players.</summary>
public class OpenBattleInfoWindowListener : EventListenerBase
{
    protected override Action? OnListen() =>
        IsFound(UIBattlePlayerPanel.HasInstance) ? UIBattlePlayerPanel.Instance.OpenDesWindowCallback.Begin(Notify) : null;
}
