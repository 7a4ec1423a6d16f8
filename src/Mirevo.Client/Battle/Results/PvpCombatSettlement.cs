namespace Mirevo.Client.Battle;

/// <summary>How a match ended, for all who took part. Comes from the server after a match, or from a file of the history.</summary>
public class PvpCombatSettlement
{
    /// <summary>The best first.</summary>
    public List<CampData> ListCampData { get; } = [];

    /// <summary>The player whose result it is; the winner if the local player only watched. Null for a match without players.</summary>
    public CampData? MainPlayCampData { get; private set; }

    public DateTime EndTime { get; private set; }

    /// <summary>Whose history or result it is.</summary>
    public string PlayerUserId { get; private set; } = "";

    /// <summary>Places of computer players that are out, to ask for their awards.</summary>
    public List<uint> ListIsRobot { get; } = [];

    public bool IsObserve { get; private set; }

    /// <summary>What the local player got.</summary>
    public List<Award> listAward { get; } = [];

    public bool IsFromHistory { get; private set; }

    /// <summary>The window that shows it, one of <see cref="AttachTab"/>.</summary>
    public uint Attach =>
        MainPlayCampData?.AttachId == AttachTab.UICombatSettlementPve ? AttachTab.UICombatSettlementPve : AttachTab.UIHallCombatSettlement;

    /// <returns>Null without camps: the player left before the end.</returns>
    public static PvpCombatSettlement? CreatPvpCombatSettlement(PlayerInfo player, CSNtfPvpStatus status, List<CSDTCampData>? camps)
    {
        if (camps == null)
            return null;
        var match = new PvpHistoryData
        {
            PvpId = status.PvpId, Mode = status.Mode, MeleeRule = status.MeleeRule, CustomSubMode = status.CustomSubMode,
            TournamentId = status.TournamentId,
        };
        var result = new PvpCombatSettlement { IsObserve = status.Observer, PlayerUserId = player.UserId, EndTime = Util.GetSvrDateTime() };
        result.Read(match, camps, isLive: true);
        if (result.MainPlayCampData is { } own && own.PlayerStat.Id == player.UserId)
        {
            own.DailyFirstWin = status.DailyFirstWin;
            own.DailExtraAwardCount = (int)status.ExtraMoney;
            own.DailyAwardCount = (int)status.Award.Where(award => award.Para.Count > 0 && PvpStatusManager.IsMoney(award))
                .Sum(award => award.Count);
            player.IsDailyFirstWin |= status.DailyFirstWin;
        }
        result.listAward.AddRange(Util.AwardMerge([.. status.Award.Concat(status.TeamPvpAward).Concat(status.LevelUpAward)
            .Select(static award => award.Clone())])!); // a cup pays for the match and for the round
        return result;
    }

    public static PvpCombatSettlement CreatData(PvpHistoryData match, PlayerInfo player)
    {
        var result = new PvpCombatSettlement { IsFromHistory = true, PlayerUserId = player.UserId,
            EndTime = Util.GetSvrDateTime(match.CreateTime) };
        result.Read(match, match.CampResult?.Camp ?? [], isLive: false);
        if (result.MainPlayCampData is { } main)
            result.PlayerUserId = main.PlayerStat.Id;
        return result;
    }

    void Read(PvpHistoryData match, IList<CSDTCampData> camps, bool isLive)
    {
        // The winners are only out once nobody is left who could still beat them.
        var isDecided = camps.All(camp => camp.WinType == WINTYPE.Win || camp.PlayerStat.All(player => player.IsDeath));
        foreach (var camp in camps)
            foreach (var player in camp.PlayerStat)
            {
                if (player.IsRobot && (player.IsDeath || camp.WinType == WINTYPE.Win) && !ListIsRobot.Contains(camp.Rank))
                    ListIsRobot.Add(camp.Rank);
                player.IsDeath |= isDecided && camp.WinType == WINTYPE.Win;
                PlayerInfoManager.Instance.GetPlayerInfo(player.Id, true);
                ListCampData.Add(CampData.CreatItem(match, camp, player, isLive, isFinish: !isLive || isDecided));
            }
        ListCampData.Sort((a, b) => a.Rank.CompareTo(b.Rank));
        MainPlayCampData = ListCampData.Find(row => row.PlayerStat.Id == PlayerUserId) ?? ListCampData.FirstOrDefault();
        NameRobots();
    }

    /// <summary>As they were called in the match.</summary>
    void NameRobots()
    {
        var number = 0;
        foreach (var robot in ListCampData.Select(static row => row.PlayerStat).OrderBy(static player => player.PlayerIndex))
            if (robot is { IsRobot: true, UsrName: "" })
                robot.UsrName = Localization.GetText("Create_Room_2", ++number);
    }
}
