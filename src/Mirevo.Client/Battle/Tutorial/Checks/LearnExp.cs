namespace Mirevo.Client.Battle;

/// <summary>The player has got experience.</summary>
public class LearnExp : NewsCheck
{
    protected override void Listen()
    {
        if (UIBattleInfoPanel.HasInstance)
            UIBattleInfoPanel.Instance.ReadBookCallback.Add(OnRead);
    }

    protected override void Unlisten()
    {
        if (UIBattleInfoPanel.HasInstance)
            UIBattleInfoPanel.Instance.ReadBookCallback.Remove(OnRead);
    }

    void OnRead(ChessPlayerBridge player) => Trigger();
}
