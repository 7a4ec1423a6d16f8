namespace Mirevo.Client.Battle;

/// <summary>A player has a certain level.</summary>
public class LevelChange : StateCheck
{
    /// <summary>Counted from 0, unlike in <see cref="GoldSet"/>.</summary>
    public uint PlayerId = 1;

    public int Level;

    /// <summary>Nobody keeps the tutorial waiting.</summary>
    public override bool IsMet => BattleLogicHelper.GetPlayer(PlayerId) is not { } player || player.playerCPPCore.current_level == Level;

    public override void ForceOver()
    {
        if (BattleLogicHelper.LockController is { swigCPtr: not 0 } controller)
            controller.req_CheatCode((int)PlayerId, (int)CheatCode.SetLevel, Level, 0);
        base.ForceOver();
    }
}
