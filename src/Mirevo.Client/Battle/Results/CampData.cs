namespace Mirevo.Client.Battle;

/// <summary>How a match ended for one player.</summary>
public class CampData
{
    const uint NoAwardDigit = 5;
    const string NewPlayerRules = "Normal03";

    /// <summary>Number of the player's camp.</summary>
    public uint Camp;

    /// <summary>0 is the first place.</summary>
    public uint Rank;

    public PVPMODE Mode;
    public WINTYPE WinType;
    public ulong PvpId;

    /// <summary>Players in the same camp.</summary>
    public int CampCount;

    public uint MeleeRule;

    /// <summary>True right after the match, false for results of the history.</summary>
    public bool HideHistory;

    /// <summary>The history may open it.</summary>
    public bool CanShowHistroy;

    /// <summary>It was the player's first win of the day. This and the next two are only known of the local player's last match.</summary>
    public bool DailyFirstWin;
    public int DailExtraAwardCount;
    public int DailyAwardCount;

    public List<ChessCardData> listChess { get; } = [];

    /// <summary>Pieces lent by a teammate.</summary>
    public List<ChessCardData> listShareChess { get; } = [];

    public CSDTPvpPlayerStat PlayerStat = new();
    public EnumCampShowType ShowType;
    public ulong TournamentID;

    /// <summary>Celebrated as a win.</summary>
    public bool IsFirstWin;

    /// <summary>The page that shows it, one of <see cref="AttachTab"/>.</summary>
    public uint AttachId = AttachTab.UICombatSettlementOne;

    /// <summary>Nobody is fighting any more.</summary>
    public bool IsFinish;

    public bool NewPlayerMode => Mode == PVPMODE.NewPlayer;

    /// <summary>Who leaves early has only the place of that moment, which may be the first.</summary>
    public bool HasPlace => IsFinish || PlayerStat.IsDeath;

    /// <summary>New players also win by lasting to the end.</summary>
    public bool IsWon => Rank == 0 && HasPlace || NewPlayerMode && PlayerStat.Round >= WinningRound;

    /// <summary>A new player who comes so far has lasted to the end.</summary>
    static uint WinningRound => BattleModeConfigManager.Instance?.BattleModeMap.GetValueOrDefault(NewPlayerRules) is { } rules
        ? (uint)rules.Common.MaxRound - 1 : uint.MaxValue;

    /// <summary>What was played: the cup, or the mode.</summary>
    public string ModeName => CfgDataMgr.Instance.TryGetTournamentData(TournamentID, out var cup)
        ? Localization.GetCfgText(cup.TournamentName) : Localization.GetText($"Mode_Type_{(int)Mode}");

    /// <param name="match">The match; its camps aren't read.</param>
    /// <param name="isLive">It has just ended.</param>
    public static CampData CreatItem(PvpHistoryData match, CSDTCampData camp, CSDTPvpPlayerStat player, bool isLive, bool isFinish)
    {
        var isPair = camp.PlayerStat.Count == 2 || match.Mode is PVPMODE.TeamBattle or PVPMODE.TeamBattleRank;
        var shownMode = match.Mode != PVPMODE.Custom ? match.Mode
            : match.CustomSubMode < BattleCreateInfo.FirstMeleeRule ? (PVPMODE)match.CustomSubMode : PVPMODE.Melee;
        var row = new CampData
        {
            Camp = camp.Camp, Rank = camp.Rank, WinType = camp.WinType, CampCount = camp.PlayerStat.Count, PlayerStat = player,
            PvpId = match.PvpId, Mode = match.Mode, MeleeRule = match.MeleeRule, TournamentID = match.TournamentId, IsFinish = isFinish,
            HideHistory = isLive,
            CanShowHistroy = GlobalConfig.Instance.CheckShowHistroyByMeleeRule(shownMode, match.MeleeRule),
            ShowType = match.TournamentId == 0 ? EnumCampShowType.Common
                : match.TournamentId % 10 == NoAwardDigit ? EnumCampShowType.TournamentNoAward : EnumCampShowType.TournamentAward,
            AttachId = match.Mode == PVPMODE.NewPlayer ? AttachTab.UICombatSettlementPve
                : isPair ? AttachTab.UICombatSettlementTwo
                : AttachTab.UICombatSettlementOne,
        };
        row.IsFirstWin = isLive && row.IsWon;
        foreach (var piece in player.ShowChessList)
            row.Add(piece);
        return row;
    }

    /// <summary>Pieces that this version doesn't have are left out.</summary>
    void Add(Contest piece)
    {
        if (ChessCardResManager.Instance.GetResByEntityId(piece.ChessId) is not { } res)
            return;
        var card = new ChessCardData(res);
        card.EquipIdList.AddRange(piece.Equip);
        (piece.ChessmanCardTag == 0 ? listChess : listShareChess).Add(card);
    }
}
