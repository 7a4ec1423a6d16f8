namespace Mirevo.Client.Battle;

/// <summary>
/// Tells which cards would help a player against computers most, whenever the shop is dealt: copies of what is nearest to a star, and the
/// next piece of the best line-up. The match deals its cards itself; the log is for those who balance it.
/// </summary>
public sealed class BattleGuideAuxiliary : IEventHandler<PlayerDataUpdateEvent>, IEventHandler<PhaseChangeEvent>
{
    const int ShopPlaces = 5;

    public bool IsOnIdentityAuxiliary = true, IsOnStarUpAuxiliary = true;

    ChessPlayerBridge? _player;
    BattleAuxiliaryData? _auxiliaryData;

    /// <summary>0 while that help isn't due.</summary>
    long _identityAuxiliaryValue, _starUpAuxiliaryValue;
    Ends _ends;

    static AIGameBattleAuxiliaryConfig Rules => BattleConfig.Instance.AiGameBattleAuxiliaryCfg;

    public void Initialize(ChessPlayerBridge player)
    {
        _player = player;
        FreshConfig(Rules.GetConfig(player.Data.AuxiliaryConfigId));
        OnFreshAuxiliary();
        _ends.Add(BattleLogicHelper.EventQueue.Begin<PlayerDataUpdateEvent>(this));
        _ends.Add(BattleLogicHelper.EventQueue.Begin<PhaseChangeEvent>(this));
    }

    public void Uninitialize()
    {
        _ends.Run();
        _player = null;
    }

    /// <param name="data">Null for no help.</param>
    public void FreshConfig(BattleAuxiliaryData? data) => _auxiliaryData = data;

    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        if (eventData.Phase == ERoundPhase.RP_BUILD_FORMATION)
            OnFreshAuxiliary();
    }

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (eventData.DataType is not (PlayerDataUpdateEvent.Type.ShopFresh or PlayerDataUpdateEvent.Type.ShopAutoFresh)
            || _player is not { } player || BattleLogicHelper.LockPlayer is null
            || eventData.PlayerPresenter.swigCPtr != player.playerCPPCore.swigCPtr)
            return;
        var pieces = UIBattleHelper.GetOwnPieces(player);
        if (IsOnIdentityAuxiliary && _identityAuxiliaryValue > 0 && NextOfLineUp(pieces) is { } next)
            Propose("刷新辅助棋子", next, Random.Shared.Next(ShopPlaces));
        if (!IsOnStarUpAuxiliary || _starUpAuxiliaryValue <= 0)
            return;
        int[] places = [.. Enumerable.Range(0, ShopPlaces)];
        Random.Shared.Shuffle(places);
        var most = Math.Max(1, (int)_auxiliaryData!.StarUpAuxiliaryCount);
        foreach (var (hero, place) in NearestToStar(pieces.Select(static piece => (piece.Res!, piece.isInBoard))).Take(most).Zip(places))
            Propose("刷新升星棋子", hero, place);
    }

    /// <summary>Finds out which help is due.</summary>
    public void OnFreshAuxiliary()
    {
        if (_player is not { Data.IsComputer: false } player || _auxiliaryData is not { } help)
            return;
        var (health, round) = (player.playerCPPCore.current_hp, BattleLogicHelper.Context.currentRound);
        _starUpAuxiliaryValue = help.StarUpAuxiliary.CheckTrigger(health, round) ? help.StarUpAuxiliary.AuxiliaryValue : 0;
        _identityAuxiliaryValue = help.IdentityAuxiliary.CheckTrigger(health, round) ? help.IdentityAuxiliary.AuxiliaryValue : 0;
    }

    /// <summary>Heroes of whom the player has most copies for their price. Those with three stars on the board need none.</summary>
    public static IEnumerable<ChessCardRes> NearestToStar(IEnumerable<(ChessCardRes Piece, bool IsOnBoard)> owned)
    {
        var heroes = owned.ToLookup(static entry => entry.Piece.CardResId);
        return heroes.Where(static copies => !copies.Any(static copy => copy is { IsOnBoard: true, Piece.CardLvl: 3 }))
            .OrderByDescending(static copies => CalculateStarUpPrice(copies.Count(static copy => copy.Piece.CardLvl == 1),
                copies.Count(static copy => copy.Piece.CardLvl == 2), (int)copies.First().Piece.BuyPrice))
            .Select(static copies => copies.First().Piece);
    }

    /// <param name="ones">Copies with one star.</param>
    /// <param name="twos">With two.</param>
    static long CalculateStarUpPrice(int ones, int twos, int price) =>
        FixedMath.FixDiv(ones * Rules.Star1Weight + twos * Rules.Star2Weight,
            FixedMath.FixDiv(FixedMath.IntToFix(price - 1), Rules.PriceWeight) + FixedMath.One);

    /// <summary>The cheapest one that is missing and can be dealt. Null if there is none.</summary>
    ChessCardRes? NextOfLineUp(List<UIChessData> pieces)
    {
        var odds = BattleLogicHelper.ModeCfg.Common.Chess.GetLvPickProb(_player!.playerCPPCore.current_level);
        return LineUpAdvice.Ranked(_player!)
            .FirstOrDefault()?.chessmanCardRes.Where(hero => !pieces.Exists(piece => piece.Res!.CardResId == hero.CardResId))
            .OrderBy(static hero => hero.Quality).FirstOrDefault(hero => odds[(int)hero.Quality] > 0);
    }

    void Propose(string help, ChessCardRes hero, int place) =>
        DebugLogger.LogStep($"{help}：{_player!.ID},{place} {hero.LocalizedName}");
}
