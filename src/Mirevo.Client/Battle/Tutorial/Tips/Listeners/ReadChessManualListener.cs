/*
 * Hangs on the info panel's book callback and passes on the host's own readings. If the panel is
 * missing, that is logged and nothing is heard.
 */
namespace Mirevo.Client.Battle;

/// <summary>The player gets experience.</summary>
public class ReadChessManualListener : EventListenerBase
{
    protected override Action? OnListen() =>
        IsFound(UIBattleInfoPanel.HasInstance) ? UIBattleInfoPanel.Instance.ReadBookCallback.Begin(OnRead) : null;

    void OnRead(ChessPlayerBridge player)
    {
        if (player == BattleLogicHelper.HostPlayer)
            Notify();
    }
}
