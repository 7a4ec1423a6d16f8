namespace Mirevo.Client.Battle;

public sealed partial class ChessPlayerBridge
{
    static readonly Battle2PlayerData _nobody = new();

    readonly List<EquipNPickNStruct> _tmpRoundList = [];
    int _teamIndex = -1;
    ChessPlayerBridge? _teammate;

    public uint CampId => (uint)playerCPPCore.team_index;

    /// <summary>Place in the team; -1 before there is one.</summary>
    public int TeamIndex => _teamIndex >= 0 || Team is null ? _teamIndex : _teamIndex = Team.PlayerList.IndexOf(this);

    /// <summary>Null without one.</summary>
    public ChessPlayerBridge? Teammate =>
        _teammate ??= BattleLogicHelper.PlayerList.Find(player => player.CampId == CampId && player.ID != ID);

    /// <summary>Who the player is.</summary>
    public Battle2PlayerData Data =>
        BattleWorld.instance?.battleData.battlePlayerList is { } players && ID < players.Count ? players[(int)ID] : _nobody;

    /// <summary>The rules only say so some seconds after the fight. Who gives up keeps the health.</summary>
    public bool IsOut => playerCPPCore is { is_dead: true } or { current_hp: <= 0 };

    /// <summary>The computer plays for the player.</summary>
    public bool IsTrust => playerCPPCore.auto_trusteeship;

    /// <summary>The player wants to give up.</summary>
    public bool IsSurrender => playerCPPCore.is_surrender;

    public int GiveUpWaitTimeMs => (int)playerCPPCore.team_surrender_remain_time;

    /// <summary>Whether pieces can be moved between board and bench now.</summary>
    public bool IsModifiable => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BUILD_FORMATION;

    /// <summary>
    /// Whether the local user may move this player's pieces: the own ones, and those of a team mate without a connection.
    /// </summary>
    public bool IsCanPresenter
    {
        get
        {
            if (BattleLogicHelper.HostPlayer is not { } host || BattleLogicHelper.CreateInfo!.IsWatch)
                return false;
            return ID == host.ID || !playerCPPCore.online_status && CampId == host.CampId;
        }
    }

    /// <summary>The rating that counts in this mode, or the better one.</summary>
    public uint GetMmrByMode(PVPMODE mode) => mode switch
    {
        PVPMODE.Mirevo or PVPMODE.MirevoRank => Data.Mmr,
        PVPMODE.TeamBattle or PVPMODE.TeamBattleRank => Data.Tmmr,
        _ => Math.Max(Data.Mmr, Data.Tmmr),
    };

    /// <summary>The goods that the player shows; 0 for none.</summary>
    public uint GetShowItem(ITEMTYPE tp) => Data.CurShowItems.TryGetValue((uint)tp, out var item) ? item : 0;

    public int GetShopCount()
    {
        var shop = playerCPPCore.shop_contents;
        var cards = 0;
        for (int i = 0, count = shop.Count; i < count; i++)
            if (shop[i].handle != 0)
                cards++;
        return cards;
    }

    public UIChessData GetShopCardByPos(int x) => new(playerCPPCore.index, x);

    /// <summary>Empty if the piece is gone: it may have become part of another one since it was told of.</summary>
    public UIChessData GetCardDataByHandle(uint handle) => ChessBridge.ValidHandle(handle) ? new(handle) : default;

    /// <inheritdoc cref="GetCardDataByHandle"/>
    public UIChessData GetBattleCardByHandle(uint handle) => GetCardDataByHandle(handle);

    /// <summary>Pieces on the bench.</summary>
    public int GetHandCardCount()
    {
        var bench = playerCPPCore.current_bag[0];
        var pieces = 0;
        for (int i = 0, count = bench.Count; i < count; i++)
            if (bench[i].id != 0)
                pieces++;
        return pieces;
    }

    /// <summary>The first free place on the bench; also 0 if there is none, so ask <see cref="CheckHandBagFull"/> first.</summary>
    public int GetHeadSpareHandCardPos()
    {
        var bench = playerCPPCore.current_bag[0];
        for (int i = 0, count = bench.Count; i < count; i++)
            if (bench[i].id == 0)
                return i;
        return 0;
    }

    public bool CheckHandBagFull()
    {
        var bench = playerCPPCore.current_bag[0];
        for (int i = 0, count = bench.Count; i < count; i++)
            if (bench[i].handle == 0)
                return false;
        return true;
    }

    /// <summary>Pieces on the board.</summary>
    /// <param name="containShareCard">Also counts copies of a team mate's pieces.</param>
    public int GetBattleCardCount(bool containShareCard) =>
        CountBoard(isShared: false) + (containShareCard ? CountBoard(isShared: true) : 0);

    public int GetBattleShareCardCount() => CountBoard(isShared: true);

    /// <summary>Adds the pieces on the board, row by row.</summary>
    public void GetBattleChessCards(List<ChessCardData> cards)
    {
        var board = playerCPPCore.current_formation;
        for (int y = 0, rows = board.Count; y < rows; y++)
        {
            var row = board[y];
            for (int x = 0, cells = row.Count; x < cells; x++)
                if (row[x] is { handle: not 0 } piece)
                    cards.Add(new ChessCardData(piece, (uint)playerCPPCore.index, ChessmanCardState.InBattle, x, y));
        }
    }

    /// <summary>Items in the warehouse that can be worn.</summary>
    public int GetBagItemsCound()
    {
        var items = playerCPPCore.bag_items;
        var wearable = 0;
        for (int i = 0, count = items.Count; i < count; i++)
            if (items[i] is { equip_handle: not 0 } item && !EquipRows.CheckIsConsumable(item.id))
                wearable++;
        return wearable;
    }

    /// <param name="isGround">Looks on the ground instead of in the warehouse.</param>
    /// <returns>A <see cref="DropItem"/> or an <see cref="Equip"/>; 0 for none.</returns>
    public nint FindItemByHandle(uint handle, bool isGround)
    {
        if (isGround)
        {
            foreach (var item in playerCPPCore.ground_items)
                if (item.equip_handle == handle)
                    return item.swigCPtr;
            return 0;
        }
        foreach (var item in playerCPPCore.bag_items)
            if (item.equip_handle == handle)
                return item.swigCPtr;
        return 0;
    }

    /// <summary>Items that the player being watched can still choose from. The next call uses the list again.</summary>
    public List<EquipNPickNStruct> GetActiveEquipRounds()
    {
        _tmpRoundList.Clear();
        foreach (var offer in BattleLogicHelper.LockPlayer!.playerCPPCore.n_pick_n_vec)
            if (offer.picked.Count == 0)
                _tmpRoundList.Add(offer);
        return _tmpRoundList;
    }

    /// <summary>Whether the player has ended somebody's winning streak in this round, and the gold for it.</summary>
    public (bool, int) CheckCutWin()
    {
        var round = BattleLogicHelper.Context.currentRound;
        foreach (var streak in playerCPPCore.interrupt_continue_winning)
            if (streak.round == round)
                return (true, streak.gold);
        return (false, 0);
    }

    /// <summary>No round has a made-up fight.</summary>
    public bool CheckFakeBattle(int round) => false;

    int CountBoard(bool isShared)
    {
        var board = playerCPPCore.current_formation;
        var pieces = 0;
        for (int y = 0, rows = board.Count; y < rows; y++)
        {
            var row = board[y];
            for (int x = 0, cells = row.Count; x < cells; x++)
                if (row[x] is { handle: not 0 } piece && piece.isDuoShadow == isShared)
                    pieces++;
        }
        return pieces;
    }
}
