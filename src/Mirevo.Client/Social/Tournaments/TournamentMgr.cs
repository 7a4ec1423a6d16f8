namespace Mirevo.Client.Social;

/// <summary>The cups that run now, and how far the player is in them.</summary>
public partial class TournamentMgr : Singleton<TournamentMgr>, IPlayerData
{
    /// <summary>Points that count in all cups of a month.</summary>
    public const uint TournamentPointId = 4100;
    const string ChosenKey = "TournamentId";

    /// <summary>Nobody is better than all, and nobody hears that everybody else is better.</summary>
    const int LeastLead = 1, MostLead = 99;

    readonly Dictionary<ulong, TournamentPackInfo> _allTournamentPackInfoDict = [];
    readonly RoundRanks _roundRanks;
    uint _globalPoint;

    /// <summary>The last one that the player was reminded of.</summary>
    ulong _remindedRound;
    bool _isShowedAdsPopup;

    public TournamentMgr() => _roundRanks = new(this);

    /// <summary>Raised after all news. Records are new objects then: look them up again by their ids.</summary>
    public readonly Signal OnTournamentStatusChange = new();

    /// <summary>The server has sent its cups anew, or some have begun.</summary>
    public readonly Signal CupsCameDlg = new();

    /// <summary>The player wants no more hints about cups until the next login.</summary>
    public static bool TournamentStartTipsLoggedUnOpen { get; set; }

    /// <summary>The tournament selected for the start button; 0 for none.</summary>
    public ulong CurTournamentIdInMode
    {
        get => AccountProfile.GetProfileUlong(ChosenKey, 0);
        set
        {
            if (value == CurTournamentIdInMode)
                return;
            AccountProfile.SetProfileUlong(ChosenKey, value);
        }
    }

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        Repeat(OnUpdate, 0, 1);
    }

    public TournamentPackInfo? GetTournamentPackInfoById(ulong id) => _allTournamentPackInfoDict.GetValueOrDefault(id);

    public uint GetGlobalPoint() => _globalPoint;

    /// <summary>The player's place among all, by these points; 0 for none. See <see cref="ReqGetSelfTournamentRankData"/>.</summary>
    public int SelfTournamentRank => Math.Max(0, RankDataMgr.Instance.PlaceIn(RANKTYPE.Tournament));

    /// <summary>How many of all players have fewer of them.</summary>
    public string GetWeekTournamentRankPercentTips(ulong id)
    {
        var (place, players) = (SelfTournamentRank, (int)(GetTournamentPackInfoById(id)?.StatusInfo.EnrollCount ?? 0));
        var behind = place == 0 ? 0 : Math.Clamp(players == 0 ? 0 : 100 - 100 * place / players, LeastLead, MostLead);
        return Localization.GetText("Tournament_LeadPercentage_Content_1", $"{behind}%");
    }

    /// <param name="checkHasFinish">Whether one counts as left in which the player has nothing more to play.</param>
    public bool CheckTournamentValidAndEnrollById(ulong id, bool checkHasFinish) =>
        GetTournamentPackInfoById(id) is { } tournament && IsPlayed(tournament)
        && !(checkHasFinish && tournament.StatusInfo is { IsFinishLastRound: true } or { OutState: true });

    /// <summary>Those for the player's country, in the order of the server.</summary>
    public List<TournamentPackInfo> GetMatchTournamentByType(TOURNAMENTTYPE type) =>
        [.. _allTournamentPackInfoDict.Values.Where(tournament => tournament.Data?.TournamentType == type
            && TournamentUtility.EqualTournamentCountry(tournament, out _))];

    /// <summary>All of a kind, also those that are over or have yet to begin.</summary>
    public List<TournamentPackInfo> GetAllTournamentPackInfoByType(TOURNAMENT_TOURNAMENT_TYPE type) =>
        GetMatchTournamentByType(TOURNAMENTTYPE.TournamentTournament).FindAll(tournament => tournament.TournamentType == type);

    public List<TournamentPackInfo> GetAlreadyBeginTournamentByType(TOURNAMENTTYPE type, bool isSort)
    {
        var running = GetMatchTournamentByType(type).Where(tournament => TournamentUtility.CheckTournamentValid(tournament, out _));
        return [.. isSort ? running.OrderBy(tournament => tournament.TournamentId) : running];
    }

    /// <summary>Those of which a round can be played now.</summary>
    public List<TournamentPackInfo> GetCurSeasonRoundStartedTournament() =>
        GetMatchTournamentByType(TOURNAMENTTYPE.TournamentTournament)
            .FindAll(tournament => tournament.RoundDataDict.Values.Any(round => round.IsActivityRound));

    /// <summary>Tournaments that run now and that the player has signed up for.</summary>
    public List<TournamentPackInfo> GetAlreadyEnrollTournaments() => [.. _allTournamentPackInfoDict.Values.Where(IsPlayed)];

    /// <summary>The match to remind of: of those that can be played now, the one that ends first.</summary>
    public TournamentPackInfo? GetOneGameRemindInfo()
    {
        TournamentPackInfo? first = null; // asked for each second, so no list is made
        foreach (var tournament in _allTournamentPackInfoDict.Values)
            if (IsPlayed(tournament)
                && tournament is { IsCancel: false, StatusInfo: { OutState: false, IsFinishLastRound: false, IsDrawAwaited: false,
                    CurRoundInfo.IsActivityRound: true, CurGamesInfo: { GamesData.IsRemind: true } game } }
                && (first is null || game.GameEndTime < first.StatusInfo.CurGamesInfo!.GameEndTime))
                first = tournament;
        return first;
    }

    /// <summary>A cup that the player could sign up for. After the first one there is none until the next login.</summary>
    public TournamentPackInfo? TakeAdvert()
    {
        var advert = _isShowedAdsPopup || !IsOpen ? null
            : GetAlreadyBeginTournamentByType(TOURNAMENTTYPE.TournamentTournament, isSort: false)
                .Find(static tournament => !tournament.IsCancel && TournamentUtility.JudgeAllTournamentEnroll(tournament));
        _isShowedAdsPopup |= advert != null;
        return advert;
    }

    /// <summary>Whether this edition and the server have tournaments.</summary>
    public static bool IsOpen =>
        ModelFuncConfig.GetModelFuncOpen(ModelFuncType.Tournament)
        && SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchTournament, bShowTips: false);

    public bool IsTournamentOpen() => SpectatorMgr.Instance.HaveThirdPvp
        || SpectatorMgr.Instance.thirdPvpInfos.Values.Any(static match => match.PvpEndTime > Util.GetSvrUtcTime())
        || IsOpen && GetAlreadyBeginTournamentByType(TOURNAMENTTYPE.TournamentTournament, false).Count > 0;

    /// <summary>Whether there is a tournament to watch.</summary>
    public bool IsTournamentGameOpen() => SpectatorMgr.Instance.HaveThirdPvp
        || IsTournamentOpen() && GetCurSeasonRoundStartedTournament().Count > 0;

    /// <summary>Rounds that can be watched later, or now.</summary>
    public IEnumerable<TournamentRoundPackInfo> AnnouncedRounds(long now) =>
        GetMatchTournamentByType(TOURNAMENTTYPE.TournamentTournament).SelectMany(tournament => tournament.RoundDataDict.Values)
            .Where(round => round.RoundData.IsNotice && round.RoundEndTime > now);

    /// <summary>The player's place in a finished round isn't known.</summary>
    public void AddNeedGetRankRoundId(ulong tournamentId, ulong classId, ulong roundId, uint groupIdx) =>
        _roundRanks.Add(new(tournamentId, classId, roundId, groupIdx));

    void IPlayerData.Logout()
    {
        TournamentStartTipsLoggedUnOpen = false;
        (_globalPoint, _pvpEndTournamentId, _isShowedAdsPopup, _remindedRound) = (0, 0, false, 0);
        _roundRanks.Clear();
        _allTournamentPackInfoDict.Clear();
    }

    /// <summary>Replaces what was known of the tournament.</summary>
    internal void Learn(TournamentPackInfo tournament) => _allTournamentPackInfoDict[tournament.TournamentId] = tournament;

    static bool IsPlayed(TournamentPackInfo tournament) =>
        tournament.StatusInfo.IsEnroll && TournamentUtility.CheckTournamentValid(tournament, out _);

    void OnUpdate()
    {
        _roundRanks.Update();
        if (GetOneGameRemindInfo()?.StatusInfo.CurRoundInfo is not { } round || round.Id == _remindedRound)
            return;
        _remindedRound = round.Id;
        if (AccountProfile.GetProfileString($"showPopup_{round.Id}", "") != "")
            return;
        AccountProfile.SetProfileString($"showPopup_{round.Id}", "show");
        OnTournamentStatusChange.Invoke();
    }
}
