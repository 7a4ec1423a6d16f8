using ChessInfo = Mirevo.Client.NativeBinding.ChessInfo;

namespace Mirevo.Client.Battle;

public static partial class FobblesHelper
{
    /// <summary>How a shop can be renewed next.</summary>
    public enum RefreshStatus { FreeEnable = 0, GoldEnable = 1, MoneyEnable = 2, ReachMax = 3 }

    /// <summary>The match is one for beans.</summary>
    public static bool FobblesModeEnable => BattleLogicHelper.Context is { swigCPtr: not 0, gamble_enabled: true };

    /// <summary>The shown player may renew the shop for beans.</summary>
    public static bool TokensRefreshEnable => BattleLogicHelper.LockPlayer?.playerCPPCore.refresh_shop_costs > 0;

    // The rest is only asked during a match.

    public static bool GoldReFreshEnable => BattleLogicHelper.Context.normal_shop_refresh_enabled;

    public static int GoldReFreshCost => BattleLogicHelper.Context.shop_refresh_costs;

    public static int EarningsNormalRound => BattleLogicHelper.Context.default_gold_per_round;

    /// <summary>By round.</summary>
    public static uint_map EarningsSpecialRound => BattleLogicHelper.Context.special_gold_per_round;

    /// <summary>What is played for.</summary>
    public static ItemData? MoneyData =>
        BattleLogicHelper.Context.money_type is > 0 and var money ? CfgDataMgr.Instance.GetItemBaseData((uint)money) : null;

    /// <summary>The local user may not know this piece.</summary>
    public static bool CheckChessUIDataMaskEnable(UIChessData chess) =>
        chess.playerIndex >= 0 && FobblesModeEnable && chess.IsNotNull && chess.chessPointer.swigCPtr != 0
        && CheckChessInfoMaskEnable(chess.CharacterInfo);

    /// <inheritdoc cref="CheckChessUIDataMaskEnable"/>
    public static bool CheckChessCardDataMaskEnable(ChessCardData? card) =>
        card is { CharacterData.swigCPtr: not 0 } && FobblesModeEnable
        && ChessBridge.s_Handle2Chess.TryGetValue(card.CharacterData.handle, out var piece)
        && CheckChessInfoMaskEnable(new ChessPresentation(piece, false).info);

    /// <summary>The benches of others are hidden, except for the team mate's.</summary>
    public static bool CheckChessInfoMaskEnable(ChessInfo chessInfo)
    {
        if (!FobblesModeEnable || chessInfo.swigCPtr == 0 || chessInfo.position != EChessPosition.ECP_Bag
            || BattleLogicHelper.HostPlayer?.ID == (uint)chessInfo.owner_idx)
            return false;
        return BattleLogicHelper.CreateInfo?.Mode != BattleMode.MirevoTeam
            || BattleLogicHelper.HostPlayer?.Teammate?.ID != (uint)chessInfo.owner_idx;
    }

    public static RefreshStatus CheckReFreshStatus()
    {
        var player = BattleLogicHelper.LockPlayer!.playerCPPCore;
        if (player.free_shop_refresh_count > 0)
            return RefreshStatus.FreeEnable;
        if (GoldReFreshEnable && player.current_gold >= GoldReFreshCost)
            return RefreshStatus.GoldEnable;
        if (TokensRefreshEnable)
            return player.pay_shop_refresh_count < 1 ? RefreshStatus.ReachMax : RefreshStatus.MoneyEnable;
        return GoldReFreshEnable ? RefreshStatus.GoldEnable : RefreshStatus.ReachMax;
    }

    /// <summary>What everybody would win if the match ended now, the best place first. Lives for this frame.</summary>
    public static RawList<PlayerEarning> GetPredictEarnings()
    {
        var earnings = new RawList<PlayerEarning>(Lifetime.Frame);
        foreach (var player in BattleLogicHelper.PlayerList)
            earnings.Add(new PlayerEarning { rank = player.playerCPPCore.rank, earning = player.playerCPPCore.current_win_ttq });
        earnings.AsSpan().Sort(default(CompareAB));
        return earnings;
    }

    public struct PlayerEarning
    {
        public int rank, earning;
    }

    public readonly struct CompareAB : IComparer<PlayerEarning>
    {
        public int Compare(PlayerEarning a, PlayerEarning b) => a.rank.CompareTo(b.rank);
    }
}
