namespace Mirevo.Client.Battle;

/// <summary>The player gets experience.</summary>
public class ReadChessManualListener : EventListenerBase
{
    protected override void OnListen()
    {
        if (IsFound(UIBattleInfoPanel.HasInstance))
            UIBattleInfoPanel.Instance.ReadBookCallback.Add(OnRead);
    }

    protected override void OnStop()
    {
        if (UIBattleInfoPanel.HasInstance)
            UIBattleInfoPanel.Instance.ReadBookCallback.Remove(OnRead);
    }

    void OnRead(ChessPlayerBridge player)
    {
        if (player == BattleLogicHelper.HostPlayer)
            Notify();
    }
}
