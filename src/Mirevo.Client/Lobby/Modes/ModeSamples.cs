namespace Mirevo.Client.Lobby;

sealed class ModeSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupModeUnlock)] = () =>
        {
            ModeMgr.Instance.UnlockMode.Add(PVPMODE.Melee);
            UIPopupModeUnlock.ShowUI();
        },
        [nameof(UIPopupTaskMode)] = () =>
        {
            BeginMelee();
            SelfPlayerInfo.MeleeProgress = 2;
            UIPopupTaskMode.Open(CfgDataMgr.Instance.GetMeleeDataByRule(1));
        },
        [nameof(UIHallSelectMode)] = () =>
        {
            BeginMelee();
            SelfPlayerInfo.PlayerInfo.Level = 5;
            UIHallSelectMode.ShowUI(null);
        },
        [$"{nameof(UIHallSelectMode)}-tournaments"] = () =>
        {
            TournamentMgr.Instance.Learn(Tournament(3, "Weekly", opensIn: -60));
            TournamentMgr.Instance.Learn(Tournament(4, "Monthly", opensIn: 5400));
            TournamentMgr.Instance.Learn(Tournament(5, "Seasonal", opensIn: -60));
            TournamentMgr.Instance.GetTournamentPackInfoById(5)!.StatusInfo.OutState = true;
            ModeMgr.Instance.CurrentPvpType = ePvpType.Tournament;
            UIHallSelectMode.ShowUI(null);
        },
    };

    static void BeginMelee()
    {
        Util.SetSvrUtcTime(1_800_000_000);
        _ = SelfPlayerInfo.Instance;
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfRefreshMelee,
            new CSNtfRefreshMelee { Melee = new() { MeleeBeginTime = 1_799_900_000, MeleeEndTime = 1_800_200_000 } });
    }

    /// <summary>The player has signed up for it, and its first round runs.</summary>
    /// <param name="opensIn">Seconds until the round can be played, for an hour.</param>
    internal static TournamentPackInfo Tournament(ulong id, string name, long opensIn)
    {
        const long Day = 86400, Hour = 3600;
        var pack = new TournamentPackInfo
        {
            Data = new()
            {
                TournamentId = id,
                TournamentName = $"Tournament_Championship_{name}Match_Name",
                TournamentDes = { "", "Tournament_Tips_2" },
                TournamentStartTime = In(-Day),
                TournamentEndTime = In(Day),
            },
        };
        var range = new ActivationTimeRange { StartTime = In(opensIn), EndTime = In(opensIn + Hour) };
        var round = new TournamentRoundData { TournamentRoundName = "Tournament_Championship_Round_UITips_Running_TipsContent",
            RoundStartTime = In(-Day), RoundEndTime = In(Day), ActivationTimeRanges = { range } };
        (pack.StatusInfo.IsEnroll, pack.StatusInfo.CurRoundInfo) = (true, new(round, 0));
        return pack;

        static string In(long seconds) => Util.GetTimeFormat(Util.GetSvrUtcTime() + seconds, "yyyy-MM-dd HH:mm:ss");
    }
}
