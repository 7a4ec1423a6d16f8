namespace Mirevo.Client.Lobby;

/// <summary>The player's team. A custom room is a team, too: one with seats and rules of its own.</summary>
[AutoCreateSingleton]
public partial class TeamManager : Singleton<TeamManager>, IPlayerData
{
    const float UpdateInterval = 1, LockTime = 5;

    /// <summary>Raised when anything about the team has changed.</summary>
    public readonly Signal RefreshTeamStatus = new();

    /// <summary>Raised with a member's id when something about that member has changed.</summary>
    public readonly Signal<string> TeamMemberInfoChangeDlg = new();

    /// <summary>Where the windows of a room keep its mode while the player chooses another.</summary>
    public uint roomSettingMode;

    readonly List<string> _memberIds = [];
    string? _captainId;

    /// <summary>0 if the player has no team.</summary>
    public uint TeamId { get; private set; }

    public eTeamStatus Status { get; private set; }

    /// <summary>Name of the team's voice room.</summary>
    public string VoiceId { get; private set; } = "";

    /// <summary>The room of a tournament; null for all others.</summary>
    public TournamentRoom? serverRoomInfo { get; set; }

    public bool HasTeam => TeamId != 0;

    /// <summary>The player is in a team or room.</summary>
    public bool IsValid => HasTeam;

    /// <summary>The team is a room.</summary>
    public bool IsRoom => ModeMgr.Instance.CurrentMode == PVPMODE.Custom;

    /// <summary>Whoever becomes captain is ready.</summary>
    public string? CaptainId
    {
        get => _captainId;
        set
        {
            _captainId = value;
            if (!string.IsNullOrEmpty(value))
                SetReady(value, true);
        }
    }

    /// <summary>Ids of the members, by place. In a room, only those who play.</summary>
    public List<string> MemberIds => IsRoom ? CustomInfo.RoomPlayerList : _memberIds;

    public uint MaxTeamMember
    {
        get
        {
            var isMap = ModeMgr.Instance.CurrentPvpType == ePvpType.Workshop && !IsRoom;
            return CfgDataMgr.Instance.GetModeDataCfgInfo(isMap ? PVPMODE.Mirevo : ModeMgr.Instance.CurrentMode)?.TeamPlayerNum ?? 1;
        }
    }

    public bool IsTeamFull
    {
        get
        {
            if (!IsRoom)
                return MemberIds.Count >= MaxTeamMember;
            var places = (int)MaxTeamMember;
            if (CustomInfo.SettingData?.TeamType == TEAMTYPE.Observer && CfgDataMgr.Instance.GetModeDataCfgInfo(PVPMODE.Custom) is { } row)
                places += row.AudienceNumLimit + row.JudgmentNumLimit;
            return CustomInfo.RoomPlayerGroupDict.Count >= places;
        }
    }

    /// <summary>Members who aren't computer players.</summary>
    public List<string> RealPlayerList => MemberIds.FindAll(id => !GetMemberIsAi(id));

    public int RealPlayerCnt => MemberIds.Count(id => !GetMemberIsAi(id));

    public List<string> GetAiPlayerList => MemberIds.FindAll(GetMemberIsAi);

    /// <summary>Somebody is still in the last match.</summary>
    public bool GetMemberIsBattle => MemberIds.Exists(id => StatusOf(id) == PLAYERSTATUS.Pvp);

    /// <summary>Nobody is captain there: the tournament starts the matches.</summary>
    public bool IsInTournamentRoom => HasTeam && serverRoomInfo != null;

    /// <summary>Whether an id belongs to a computer player.</summary>
    public static bool GetMemberIsAi(string id) => id.StartsWith("ai", StringComparison.OrdinalIgnoreCase);

    public override void Initialize()
    {
        HallConnector.Instance.Network.RegisterMsgCallback(this);
        Scheduler.Instance.AddLoopTask(OnUpdate, -1, UpdateInterval, 0);
    }

    public override void Uninitialize()
    {
        HallConnector.Instance.Network.UnregisterMsgCallback(this);
        Scheduler.Instance.RemoveTask(OnUpdate);
    }

    public bool IsCaptain(string? userId) => userId == CaptainId && !IsInTournamentRoom;

    public bool IsInTeam(string userId) => IsRoom ? CustomInfo.IsContainPlayer(userId) : MemberIds.Contains(userId);

    public void NotifyTeamStatusChange() => RefreshTeamStatus.Invoke();

    public void NotifyTeamMemberInfoChangeNotify(string userId) => TeamMemberInfoChangeDlg.Invoke(userId);

    /// <summary>Shows a message, but only in the lobby.</summary>
    public void ShowPopupTips(string key, bool positiveAudio, bool negativeAudio)
    {
        if (HallState.IsInstanceActive)
            UIPopupTips.ShowLocalized(key, positiveFeedbackAudio: positiveAudio, negativeFeedbackAudio: negativeAudio);
    }

    static PLAYERSTATUS? StatusOf(string userId) => PlayerInfoManager.Instance.GetPlayerInfo(userId, true)?.Status;

    static void Refuse(string key) => UIPopupTips.ShowLocalized(key, negativeFeedbackAudio: true);
}
