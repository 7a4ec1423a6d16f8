namespace Mirevo.Client.Lobby;

/// <summary>Who is in the team, who leads it, and who is ready. In a room only those who play are members.</summary>
sealed class TeamMembers(TeamManager team)
{
    /// <summary>Those of a team that is no room.</summary>
    public List<string> Seatless { get; set; } = [];

    /// <summary>By place.</summary>
    public List<string> Ids => team.IsRoom ? team.CustomInfo.RoomPlayerList : Seatless;

    /// <summary>In a room also those who only look on.</summary>
    public IReadOnlyCollection<string> Everybody => team.IsRoom ? team.CustomInfo.RoomPlayerGroupDict.Keys : Seatless;

    public HashSet<string> Ready { get; } = [];

    /// <summary>Whoever becomes captain is ready.</summary>
    public string? Captain
    {
        get;
        set
        {
            field = value;
            if (!string.IsNullOrEmpty(value))
                SetReady(value, true);
        }
    }

    public uint MostPlayers
    {
        get
        {
            var isMap = ModeMgr.Instance.CurrentPvpType == ePvpType.Workshop && !team.IsRoom;
            return CfgDataMgr.Instance.GetModeDataCfgInfo(isMap ? PVPMODE.Mirevo : ModeMgr.Instance.CurrentMode)?.TeamPlayerNum ?? 1;
        }
    }

    public bool IsFull
    {
        get
        {
            if (!team.IsRoom)
                return Seatless.Count >= MostPlayers;
            var places = (int)MostPlayers;
            if (team.CustomInfo.SettingData?.TeamType == TEAMTYPE.Observer
                && CfgDataMgr.Instance.GetModeDataCfgInfo(PVPMODE.Custom) is { } row)
                places += row.AudienceNumLimit + row.JudgmentNumLimit;
            return team.CustomInfo.RoomPlayerGroupDict.Count >= places;
        }
    }

    /// <summary>Nobody has to wait any longer. The captain always is ready: the captain starts the match.</summary>
    public bool IsAllReady
    {
        get
        {
            if (!team.IsInTournamentRoom)
                return Ids.TrueForAll(IsReady);
            return team.serverRoomInfo is { PlayerDatas.Count: > 0 } room
                && Ids.Take(room.MaxPlayerCount).All(id => TeamManager.GetMemberIsAi(id) || Ready.Contains(id));
        }
    }

    public bool IsReady(string id)
    {
        if (id == Captain && !team.IsInTournamentRoom)
            return !IsAway(id);
        return TeamManager.GetMemberIsAi(id) || Ready.Contains(id) && (team.IsInTournamentRoom || !IsOffline(id));
    }

    public void SetReady(string id, bool isReady)
    {
        if (isReady)
            Ready.Add(id);
        else if (id != Captain || team.IsInTournamentRoom)
            Ready.Remove(id);
    }

    public void Add(string id)
    {
        if (Ids.Contains(id) || team.IsRoom && team.CustomInfo.TryGetPlayerGroupByUserId(id) != TEAMGROUP.TypeCompetotpr)
            return;
        Ids.Add(id);
    }

    /// <param name="newCaptain">Empty if the captain stays.</param>
    public void Remove(string id, string? newCaptain)
    {
        Ids.Remove(id);
        if (PlayerInfoManager.Instance.GetPlayerInfo(id, true) is { Status: PLAYERSTATUS.Team } info)
        {
            info.Status = PLAYERSTATUS.Hall;
            info.NotifyChange();
        }
        if (string.IsNullOrEmpty(newCaptain))
            return;
        Captain = newCaptain;
        if (SelfPlayerInfo.IsSelf(newCaptain))
            Ready.Remove(newCaptain);
        Ids.Remove(newCaptain);
        Add(newCaptain);
    }

    public void Clear()
    {
        Captain = null;
        Seatless.Clear();
        Ready.Clear();
    }

    /// <summary>Somebody else who has lost the connection, or is still in the match before.</summary>
    public static bool IsAway(string id) => !SelfPlayerInfo.IsSelf(id)
        && PlayerInfoManager.Instance.GetPlayerInfo(id, true)?.RealStatus
            is PLAYERSTATUS.Offline or PLAYERSTATUS.Pvp or PLAYERSTATUS.PvpOffline;

    static bool IsOffline(string id) => !SelfPlayerInfo.IsSelf(id)
        && PlayerInfoManager.Instance.GetPlayerInfo(id, false)?.RealStatus == PLAYERSTATUS.Offline;

    public static PLAYERSTATUS? StatusOf(string id) => PlayerInfoManager.Instance.GetPlayerInfo(id, true)?.Status;
}
