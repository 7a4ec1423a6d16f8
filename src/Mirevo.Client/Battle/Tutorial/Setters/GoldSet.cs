/*
 * Turns a target amount or a difference into one AddMoney request for the chosen player. Without
 * that player or a live lock controller nothing is sent.
 */
namespace Mirevo.Client.Battle;

/// <summary>Changes somebody's gold.</summary>
public class GoldSet : DateSet
{
    /// <summary>Counted from 1, unlike in <see cref="LevelChange"/>.</summary>
    public uint PlayerId = 1;

    public Type CurType = Type.Add;
    public int Value;

    public enum Type { Set, Add }

    protected override void Apply()
    {
        if (BattleLogicHelper.GetPlayer(PlayerId - 1) is not { } player
            || BattleLogicHelper.LockController is not { swigCPtr: not 0 } controller)
            return;
        var view = player.playerCPPCore;
        if (CurType == Type.Set)
            DebugLogger.LogStep($"addPlayerMoney Set A   : {Value} {view.current_gold}");
        // The request carries a difference, so Set has to subtract what is there: Value 10 with 4
        // gold sends 6, with 15 gold it sends -5.
        var change = CurType == Type.Set ? Value - view.current_gold : Value;
        controller.req_CheatCode((int)player.ID, (int)CheatCode.AddMoney, change, 0);
        DebugLogger.LogStep($"addPlayerMoney {(CurType == Type.Set ? "Set B   :" : "Add:")} {Value} {view.current_gold}");
    }
}
