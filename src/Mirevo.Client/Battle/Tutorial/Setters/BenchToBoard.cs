namespace Mirevo.Client.Battle;

/// <summary>Does for whoever has hesitated too long what the lesson asked for: the next ones speak of the piece on the board.</summary>
public class BenchToBoard : DateSet
{
    /// <summary>Pieces that should stand on the board.</summary>
    public int Least = 1;

    /// <summary>Where the new one is put, or as near as possible.</summary>
    public int X, Y;

    protected override void Apply()
    {
        if (BattleLogicHelper.HostPlayer is not { } host || BattleLogicHelper.HostController is not { swigCPtr: not 0 } controller
            || BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_BUILD_FORMATION || host.GetBattleCardCount(false) >= Least)
            return;
        var piece = host.playerCPPCore.current_bag[0].Select(static piece => piece.handle).FirstOrDefault(static handle => handle != 0);
        if (piece != 0)
            controller.req_MoveCharacterToMap(piece, (byte)FollowCell.FindFreeColumn(host, X, Y), (byte)Y);
    }
}
