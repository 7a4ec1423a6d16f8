namespace Mirevo.Client.Battle;

/// <summary>The player has got experience.</summary>
public class LearnExp : NewsCheck
{
    protected override Action Listen() => UIBattleInfoPanel.Instance.ReadBookCallback.Begin(OnRead);

    void OnRead(ChessPlayerBridge player) => Trigger();
}
