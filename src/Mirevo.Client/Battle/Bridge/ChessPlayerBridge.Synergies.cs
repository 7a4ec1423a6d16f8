namespace Mirevo.Client.Battle;

public sealed partial class ChessPlayerBridge
{
    /// <summary>Of this class, pieces on the bench count too until the second tier is reached.</summary>
    const int BenchClass = 342008;

    /// <summary>Means that a piece has no class.</summary>
    const int NoClass = 342099;

    /// <summary>An enemy with the <see cref="FightClass"/> switches this race off.</summary>
    const uint HuntedRace = 341010;

    bool _isNeedFreshIdentity;
    bool _isNeedFreshIdentityInFormation;

    /// <summary>The player's synergies. Up to date within 0.3 s.</summary>
    public List<IdentityData> IdentityEffects { get; } = [];

    /// <summary>Ids of the pieces on bench and board. Only kept for the player being watched.</summary>
    public List<uint> AllChessIDs { get; } = [];

    /// <summary>Every 0.3 s.</summary>
    public void OnUpdate()
    {
        if (!_isNeedFreshIdentity || BattleLogicHelper.Context.swigCPtr == 0)
            return;
        _isNeedFreshIdentity = false;
        FreshIdentityEffect();
    }

    /// <summary>An invalid one if the player doesn't have it.</summary>
    public IdentityData GetTargetIdentity(uint id) => IdentityEffects.Find(synergy => synergy.Id == id);

    /// <summary>The synergies that the player would have with one more piece.</summary>
    public void ReCalcTempIdentityEffectByExtraIDForShop(uint chessID, List<IdentityData> identityEffect)
    {
        identityEffect.Clear();
        using var result = IdentityHelper.GetIdentityGroupEffects(PiecesOnBoard(), chessID);
        AddAll(result, identityEffect, static _ => true);
    }

    static void AddAll(FormationResult result, List<IdentityData> list, Func<int, bool> isWanted)
    {
        Add(result.all_chesses_by_race, result.active_race);
        Add(result.all_chesses_by_pro, result.active_pro);

        void Add(int_map counts, node_vec active)
        {
            foreach (var (id, count) in counts)
                if (isWanted(id))
                    list.Add(new IdentityData((uint)id, count, LevelOf(id, active)));
        }
    }

    static int LevelOf(int id, node_vec active)
    {
        foreach (var node in active)
            if (node.id == id)
                return node.level;
        return 0;
    }

    RawList<Entity> PiecesOnBoard() =>
        BattleWorld.instance!.uiDataSystem.GetChessFromPlayer(playerCPPCore.index, BattleMiddlewareDataSystem.ChessType.BOARD_SHIFT);

    void FreshIdentityEffect()
    {
        IdentityEffects.Clear();
        if (BattleLogicHelper.LockPlayer?.ID == ID)
            FreshChessIDs();
        var board = PiecesOnBoard();
        using (var result = IdentityHelper.GetIdentityGroupEffects(board))
        {
            AddBenchClass(result, board);
            AddAll(result, IdentityEffects, static id => id is not (BenchClass or NoClass));
        }
        Raise(playerCPPCore.swigCPtr, PlayerDataUpdateEvent.Type.Identity);
        if (BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BATTLE && IsHunted())
            SwitchOffHuntedRace();
    }

    void FreshChessIDs()
    {
        AllChessIDs.Clear();
        var bench = playerCPPCore.current_bag[0];
        for (int i = 0, count = bench.Count; i < count; i++)
            if (bench[i] is { handle: not 0 } piece)
                AllChessIDs.Add(piece.id);
        foreach (var row in playerCPPCore.current_formation)
            for (int i = 0, count = row.Count; i < count; i++)
                if (row[i] is { handle: not 0 } piece)
                    AllChessIDs.Add(piece.id);
    }

    void AddBenchClass(FormationResult result, RawList<Entity> board)
    {
        var isThere = result.all_chesses_by_pro.TryGetValue(BenchClass, out var count);
        var own = isThere ? new IdentityData(BenchClass, count, LevelOf(BenchClass, result.active_pro)) : default;
        if (own.EffectNum != 2 && WithBench(board) is { } more)
            own = more;
        if (own.Valid)
            IdentityEffects.Add(own);
    }

    /// <returns>Null if no piece on the bench is of the class.</returns>
    IdentityData? WithBench(RawList<Entity> board)
    {
        using var pieces = new RawList<Entity>(Lifetime.Job);
        foreach (var piece in BattleWorld.instance!.uiDataSystem.GetChessFromPlayer(playerCPPCore.index,
            BattleMiddlewareDataSystem.ChessType.HAND_SHIFT))
            if (IsOfBenchClass(piece))
                pieces.Add(piece);
        if (pieces.Count == 0)
            return null;
        foreach (var piece in board)
            if (IsOfBenchClass(piece))
                pieces.Add(piece);
        using var result = IdentityHelper.GetIdentityGroupEffects(pieces);
        return result.all_chesses_by_pro.TryGetValue(BenchClass, out var count)
            ? new IdentityData(BenchClass, count, LevelOf(BenchClass, result.active_pro)) : null;
    }

    static bool IsOfBenchClass(Entity piece) => new UIChessData(piece).Res?.SheetData.proskill_id == BenchClass;

    bool IsHunted()
    {
        if (IdentityEffects.Exists(synergy => synergy is { Id: FightClass, ActiveCount: 2, EffectNum: > 0 }))
            return false;
        using var enemies = new RawList<Entity>(Lifetime.Job);
        foreach (var fighter in totalCharacters)
            if (BattleLogicHelper.GetBattleCharacterOwner(fighter, null) != playerCPPCore.index)
                enemies.Add(fighter);
        if (enemies.Count == 0)
            return false;
        using var result = IdentityHelper.GetIdentityGroupEffects(enemies);
        return LevelOf(FightClass, result.active_pro) > 0;
    }

    void SwitchOffHuntedRace()
    {
        var index = IdentityEffects.FindIndex(synergy => synergy.Id == HuntedRace);
        if (index < 0)
            return;
        var race = IdentityEffects[index];
        race.ActiveCount++;
        race.EffectNum = 0;
        IdentityEffects[index] = race;
        _isNeedFreshIdentityInFormation = true;
        Raise(playerCPPCore.swigCPtr, PlayerDataUpdateEvent.Type.Identity);
    }
}
