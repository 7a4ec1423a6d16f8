namespace Mirevo.Client.Lobby;

/// <summary>From a map to a room where it is played.</summary>
public partial class WorkshopMgr
{
    /// <summary>The player lacks tickets, and needs so many.</summary>
    public readonly Signal<Consume> TicketMissingDlg = new();

    /// <summary>The match can't begin before the player has staked something.</summary>
    public readonly Signal StakeMissingDlg = new();

    const string Lock = "setMode";
    const float LockTime = 5;

    /// <summary>The match that was paid last. Its news may come twice.</summary>
    ulong _paidPvpId;

    /// <summary>What the last search for a room was for. A new one is offered if there is none.</summary>
    (int Map, int Variant) _wanted;

    static TeamManager Team => TeamManager.Instance;

    /// <summary>The captain first chooses the map for the whole team; the search follows when everybody has heard of it.</summary>
    public void StartWorkshopMatch(int mapId, int subMapId)
    {
        if (CMatch.ExpectSec > 0 || !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchOpenplat)
            || CMatch.MustNotPlay(PVPMODE.Mirevo, "Punishment_17"))
            return;
        if (Team.IsValid)
        {
            ReqSetWorkshopCurMap(mapId, subMapId);
            return;
        }
        ReqWorkshopMatch(mapId, subMapId);
        SetCurWorshopMap(mapId, subMapId);
        ModeMgr.Instance.PlayerSetPvpType(ePvpType.Workshop);
    }

    public void ReqWorkshopMatch(int mapId, int subMapId)
    {
        _wanted = (mapId, subMapId);
        Hall.Ask(new CSReqWorkshopMatch { MapId = mapId, SubMapId = subMapId }, quiet: true);
    }

    /// <summary>Chooses a map for the whole team.</summary>
    public void ReqSetWorkshopCurMap(int mapId, int subMapId)
    {
        if (ModeMgr.Instance.CurrentMode == PVPMODE.Mirevo && Team.IsCaptain(SelfPlayerInfo.UserId))
            Send();
        else
            Team.ReqTeamCaptainSetMode(PVPMODE.Mirevo, Send);

        void Send()
        {
            var change = new TeamOP { PID = SelfPlayerInfo.UserId, Type = TEAMOP.Setting,
                Setting = new TeamOPSetting { Workshop = new WorkshopSetting { MapId = mapId, SubMapId = subMapId } } };
            UIScreenLock.Add(Lock, LockTime, true);
            Hall.Ask(new CSReqTeamOP { OP = change }, ended: static answer =>
            {
                if (answer?.Rsp.ErrCode != RESULT.Success)
                    UIScreenLock.Remove(Lock);
            });
        }
    }

    /// <summary>Offers tickets if the player lacks them for a map. While nothing is known of the map, the server has to say it.</summary>
    /// <returns>Whether the player can play.</returns>
    public bool CheckTicket(WorkshopSetting? map)
    {
        var variant = map == null
            ? null : WorkshopUtility.GetSubModeDataById(GetLocalWorkshopMapDetailInfoById(map.MapId, false), map.SubMapId);
        if (variant == null || WorkshopUtility.CheckTicketIsEnough(variant))
            return true;
        OfferTicket(map);
        return false;
    }

    /// <summary>Offers the tickets that the player lacks for a map.</summary>
    public void OfferTicket(WorkshopSetting? map) => FindVariant(map, variant =>
    {
        if (variant.TicketNum > 0)
            TicketMissingDlg.Invoke(new Consume { Id = (uint)variant.TicketId, Count = (uint)variant.TicketNum });
    });

    /// <summary>Calls back at once, or when the catalogue has told what the map has to offer. Never for what isn't in it.</summary>
    public void FindVariant(WorkshopSetting? map, Action<SubModeInfo> found)
    {
        if (map is not { MapId: not 0 })
            return;
        if (WorkshopUtility.GetSubModeDataById(BaseOf(map.MapId), map.SubMapId) is { } known)
        {
            found(known);
            return;
        }
        GetWorkshopMapBaseDataByIds(maps =>
        {
            if (WorkshopUtility.GetSubModeDataById(maps[0], map.SubMapId) is { } variant)
                found(variant);
        }, map.MapId);
    }

    /// <summary>Rules of a new room for a map.</summary>
    public static TeamOPSetting RoomFor(int mapId, int subMapId) => new()
    {
        Visible = true, InviteAuthority = 1, TeamType = TEAMTYPE.Normal,
        Name = Localization.GetText("Create_Room_Settings_12", SelfPlayerInfo.PlayerInfo.UserName),
        LockGroups = { false, false, false }, Workshop = new WorkshopSetting { MapId = mapId, SubMapId = subMapId },
    };

    [CsTcpMsgCallback(CSMsgID.RspWorkshopMatch)]
    void RspWorkshopMatch(CSTcpMsg msg)
    {
        if (msg.Rsp is { ErrCode: RESULT.Success, WorkshopMatch: { } found })
            Join(found.TeamID);
        else if (msg.Rsp.ErrCode == RESULT.WorkshopNoSuitableRoom)
            UIPopupDialog.Confirm(Localization.GetText("Workshop_Mapinfo_WindowContent_8"), OpenRoom,
                title: "BattlePass_BuyingGuide_WindowTitle_1", yes: "Create_Room_Settings_8", no: "Common_Cancel");
    }

    [CsTcpMsgCallback(CSMsgID.NtfWorkshopMatchResult)]
    void _NtfWorkshopMatchResult(CSNtfWorkshopMatchResult found)
    {
        if (found.Success)
            Join(found.TeamID);
    }

    [CsTcpMsgCallback(CSMsgID.NtfTeamOp)]
    void _ntfTeamOp(CSTcpMsg msg)
    {
        UIScreenLock.Remove(Lock);
        if (Team.IsRoom || msg.Ntf.TeamOP?.OP is not { Type: TEAMOP.Setting, Setting.Workshop: { } map })
            return;
        SetCurWorshopMap(map.MapId, map.SubMapId);
        OnWorkMapChangeCallback?.Invoke(map.MapId, map.SubMapId);
        Team.NotifyTeamStatusChange();
        if (Team.IsCaptain(SelfPlayerInfo.UserId))
            ReqWorkshopMatch(map.MapId, map.SubMapId);
    }

    [CsTcpMsgCallback(CSMsgID.NtfPlayerLackResource)]
    void _NtfPlayerLackWorkshopTicket(CSNtfPlayerLackResourceInTeam lack)
    {
        var isSelf = lack.LackTicketPlayers.Concat(lack.LackBountyPlayers).Any(SelfPlayerInfo.IsSelf);
        if (lack.LackTicketPlayers.Count > 0 && isSelf)
            OfferTicket(Team.CustomInfo.SettingData?.Workshop);
        else if (lack.LackTicketPlayers.Count > 0)
            Name(lack.LackTicketPlayers, "Workshop_Mapinfo_WindowContent_9");
        else if (lack.LackBountyPlayers.Count > 0 && isSelf)
            StakeMissingDlg.Invoke();
        else if (lack.LackBountyPlayers.Count > 0)
            Name(lack.LackBountyPlayers, "Workshop_Room_Tips_2");

        static void Name(IEnumerable<string> players, string key) => UIPopupDialog.Open1(Localization.GetText("Common_Prompt"),
            string.Concat(
                players.Select(id => Localization.GetText(key, PlayerInfoManager.Instance.GetPlayerInfo(id)?.UserName ?? "") + "\n")),
            Localization.GetText("Common_Ok"), null);
    }

    /// <summary>The match costs something. The bag of the server says the same a little later.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfPvp)]
    void _NtfPvp(CSNtfPvp news)
    {
        if (news.CostData is not { } cost || news.PvpId == _paidPvpId)
            return;
        _paidPvpId = news.PvpId;
        Team.CustomInfo.ClearBets();
        Pay(cost.CurrencyId, cost.CostBountyNum);
        Pay(cost.TicketId, cost.CostTicketNum);

        static void Pay(int id, int count)
        {
            if (count > 0 && CfgDataMgr.Instance.GetItemBaseData((uint)id) != null)
                AwardConsumeHandler.Consume(new Consume { Id = (uint)id, Count = (uint)count });
        }
    }

    static void Join(uint room) => Team.ReqJoinTeam(new TeamManager.JoinTeamData { TeamId = room, JoinType = JOINTEAMTYPE.Num });

    void OpenRoom()
    {
        var room = RoomFor(_wanted.Map, _wanted.Variant);
        if (Team.HasTeam && Team.IsCaptain(SelfPlayerInfo.UserId))
            Team.ReqSwitchToRoom(room);
        else
            Team.ReqCreateTeam(PVPMODE.Custom, room, null);
    }
}
