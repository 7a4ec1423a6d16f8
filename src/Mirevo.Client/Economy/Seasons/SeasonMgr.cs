using System.Globalization;

namespace Mirevo.Client.Economy;

/// <summary>Ranked seasons: the running one with its award, and a change that the player hasn't seen yet.</summary>
public class SeasonMgr : Singleton<SeasonMgr>, IPlayerData
{
    const string APTag = "Season", Seen = "1";

    /// <summary>Raised when anything about seasons has changed.</summary>
    public readonly Signal DataChgDlg = new();

    /// <summary>Raised when the lobby has a change of seasons to show.</summary>
    public readonly Signal LobbyNewsDlg = new();

    /// <summary>The change to show. Until then it is also kept on this device.</summary>
    public CloneRankSeason? cloneRankSeason;

    /// <summary>A season whose results wait on the server; 0 for none.</summary>
    public uint seasonIndex;

    /// <summary>Whether there is a season change to show.</summary>
    public bool CheckRankSeasonByIOAndData => (cloneRankSeason ??= Restore()) != null;

    /// <summary>Whether a season award can be collected.</summary>
    public bool GetSeasonRedPonit => SelfPlayerInfo.PlayerInfo.season is { CurRankSeason: not 0, SeasonAwarded: false }
        && Current.GetTasks() is { Count: > 0 } tasks && tasks.TrueForAll(static task => task.IsDone);

    public static SeasonArchivesData Current => new(SelfPlayerInfo.PlayerInfo, SelfPlayerInfo.PlayerInfo.season.CurRankSeason);

    static string StoreKey => APTag + SelfPlayerInfo.UserId;

    /// <summary>News may come during a match.</summary>
    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        Hear(BattleConnector.Instance.Network);
    }

    public void Login(CSRspLogin reply) => TellSources();

    public void Logout() => (cloneRankSeason, seasonIndex) = (null, 0);

    /// <summary>The lobby has shown the change.</summary>
    public void SetSeasonNull()
    {
        cloneRankSeason = null;
        Store(Seen);
    }

    /// <summary>Asks for the player's results of a season that has ended. With them the next one begins.</summary>
    public void OnReqRankSeasonEval(uint index)
    {
        if (index == 0)
            return;
        Hall.Ask(new CSReqRankSeasonEval { Index = index }, (CSRspRankSeasonEval change) =>
        {
            AwardConsumeHandler.AddAward(change.Awards);
            seasonIndex = 0;
            Begin(CloneRankSeason.CreatRankSeason(change));
        }, quiet: true, once: true);
    }

    /// <summary>Collects the award of the running season.</summary>
    public void OnReqRankSeasonAward() => Hall.Ask(new CSReqGetSeasonAward(), (CSRspGetSeasonAward taken) =>
    {
        SelfPlayerInfo.PlayerInfo.season.SeasonAwarded = true;
        AwardConsumeHandler.Give(taken.Awards);
        DataChgDlg.Invoke();
    });

    [CsTcpMsgCallback(CSMsgID.NtfRankseasonEval)]
    void NtfRankSeasonEvalChange(CSNtfRankSeasonEval news)
    {
        seasonIndex = news.Index;
        SelfPlayerInfo.PlayerInfo.GetRankSeasonInfoByID(seasonIndex, aotuCreate: true);
        StartAnew();
        if (!CheckRankSeasonByIOAndData) // else it waits until that one was shown
            OnReqRankSeasonEval(seasonIndex);
        DataChgDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfSeasonTaskProgress)]
    void NtfSeasonTaskProgress(CSNtfSeasonTaskProgress news)
    {
        SelfPlayerInfo.PlayerInfo.season.SeasonTaskProgress = news.CurrTaskProgress;
        DataChgDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfOffSeasonToNewSeason)]
    void NtfSeasonNewSeason(CSNtfOffSeasonToNewSeason news) => Begin(CloneRankSeason.CreatSeasonStart(news.Id));

    void Begin(CloneRankSeason change)
    {
        StartAnew();
        SelfPlayerInfo.PlayerInfo.GetRankSeasonInfoByID(SelfPlayerInfo.PlayerInfo.season.CurRankSeason, aotuCreate: true);
        TellSources();
        cloneRankSeason = change;
        Store(string.Create(CultureInfo.InvariantCulture,
            $"{change.rankSeasonEval!.OldIndex}|{change.rankSeasonEval.NewIndex}|{change.Solo.Best?.Cup ?? 1}|{change.Team.Best?.Cup ?? 1}"));
        LobbyNewsDlg.Invoke();
        DataChgDlg.Invoke();
    }

    /// <summary>What was done for the last award doesn't count any more.</summary>
    static void StartAnew()
    {
        var season = SelfPlayerInfo.PlayerInfo.season;
        (season.SeasonTaskProgress, season.SeasonAwarded) = (0, false);
    }

    static void Store(string change) => AccountProfile.SetProfileString(StoreKey, change);

    /// <returns>Null if nothing is stored, or nothing that makes sense.</returns>
    static CloneRankSeason? Restore()
    {
        uint?[] numbers = [.. AccountProfile.GetProfileString(StoreKey, "").Split('|')
            .Select(static part => uint.TryParse(part, out var number) ? number : (uint?)null)];
        return numbers is [{ } old, { } next, { } solo, .. var team] && !team.Contains(null) && (old, next) != (0, 0)
            ? CloneRankSeason.CreatSeasonStartByIO(old, next, solo, team.FirstOrDefault() ?? 1) : null;
    }

    /// <summary>Whoever looks for the award is led to the season.</summary>
    static void TellSources()
    {
        FunctionSkip.RemoveSkipData(nameof(UIHallSeason), 0);
        foreach (var award in Current.seasonData.Awards)
            FunctionSkip.FunSkipData(award.Id, nameof(UIHallSeason), 0);
    }
}
