using Google.Protobuf.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>What only custom rooms have: rules, seats and stakes.</summary>
public partial class TeamManager
{
    /// <summary>Raised when the rules or the name have changed.</summary>
    public readonly Signal OnSettingChange = new();

    /// <summary>Raised when the server has changed the mode.</summary>
    public readonly Signal OnRoomSubModeChange = new();

    /// <summary>Raised when players have changed seats.</summary>
    public readonly Signal<RoomSlotChangeData[]> OnRoomSlotChange = new();

    /// <summary>Raised when a whole group has new seats.</summary>
    public readonly Signal<TEAMGROUP> OnRoomSlotdDataUpdate = new();

    /// <summary>Raised with group, player and seat.</summary>
    public event Action<TEAMGROUP, string, int>? OnRoomNewPlayerEnter;

    /// <inheritdoc cref="OnRoomNewPlayerEnter"/>
    public event Action<TEAMGROUP, string, int>? OnRoomPlayerLeave;

    /// <summary>Raised after every change that somebody made in the room.</summary>
    public readonly Signal OnTeamOPNtf = new();

    /// <summary>The lobby has opened, and the player is in a room.</summary>
    public readonly Signal RoomWaitsDlg = new();

    /// <summary>The player has chosen a room that asks for its password.</summary>
    public readonly Signal<TeamBaseInfo> PasswordWantedDlg = new();

    public CustomInfoData CustomInfo { get; } = new();

    /// <summary>Computer players of a room that another program has made.</summary>
    public Dictionary<string, PlayerInfo> AiPlayerInfoDict { get; } = [];

    public TeamOPSetting? GetRoomSettingData() => CustomInfo.SettingData;

    public PlayerInfo? GetAiPlayerInfo(string userId) => AiPlayerInfoDict.GetValueOrDefault(userId);

    /// <summary>Returns to the room when the lobby opens.</summary>
    /// <returns>Whether there is a room to return to.</returns>
    public bool IsEnterRoom()
    {
        if (PvpStatusManager.Instance.pvpCombatSettlement != null || !HasTeam || !IsRoom && !IsInTournamentRoom
            || HallCreateRoomState.IsInstanceActive || HallCreateTournamentRoomState.IsInstanceActive)
            return false;
        RoomWaitsDlg.Invoke();
        return true;
    }

    public void ClearRoomData() => CustomInfo.ClearData();

    /// <param name="slotPlayers">Empty for the player's own new room.</param>
    public void InitRoom(TeamOPSetting? setting, RepeatedField<CSDTTeamSlotPlayer> slotPlayers)
    {
        UpdateRoomSetting(setting);
        for (var slot = 0; slot < MaxTeamMember; slot++)
            CustomInfo.CreatePlayerSlotInfo(TEAMGROUP.TypeCompetotpr, slot, "");
        var isLaunched = CommonPlatformManager.Instance.IsCommonPlatformRoomVaild;
        foreach (var seat in slotPlayers)
        {
            CustomInfo.ChangeSlotInfo(seat.Group, seat.Id, (int)seat.Slot);
            if (isLaunched && seat.IsAI)
                AiPlayerInfoDict[seat.Id] = Describe(seat);
        }
        if (slotPlayers.Count == 0)
            CustomInfo.ChangeSlotInfo(setting is { TeamType: not TEAMTYPE.Normal } ? TEAMGROUP.TypeObserver : TEAMGROUP.TypeCompetotpr,
                SelfPlayerInfo.UserId ?? "", 0);
    }

    public void UpdateRoomSetting(TeamOPSetting? setting)
    {
        if (setting == null)
            return;
        if (setting.SubMode != CustomInfo.CustomSubModeUint
            || !Equals(setting.Workshop, CustomInfo.SettingData?.Workshop)) // another map can cost a ticket
            ReadyIds.Clear();
        if (CustomInfo.SettingData is { } before && GameOf(before) != GameOf(setting)) // else the player comes in just now
            TellGame(setting);
        CustomInfo.SetCustomMode(setting.SubMode);
        CustomInfo.UpdateRoomSetting(setting);
        OnSettingChange.Invoke();
    }

    static (uint Mode, int Map, int Variant) GameOf(TeamOPSetting room) =>
        (room.SubMode, room.Workshop?.MapId ?? 0, room.Workshop?.SubMapId ?? 0);

    static void TellGame(TeamOPSetting room)
    {
        if (room.Workshop is { MapId: not 0 } map)
            WorkshopMgr.Instance.FindVariant(map, _ => Tell(ChatActions.NameOfMode(map.MapId, map.SubMapId, 0)));
        else
            Tell(CfgDataMgr.Instance.GetModeName(room.SubMode));

        static void Tell(string game) => UIPopupTips.Show(Localization.GetText("Com_Popup_Room_ChangePvpMode", game));
    }

    public void AddRoomPlayer(string userId, int slot, TEAMGROUP group)
    {
        CustomInfo.ChangeSlotInfo(group, userId, slot);
        OnRoomNewPlayerEnter?.Invoke(group, userId, slot);
    }

    public void RemoveRoomPlayer(string userId, TEAMGROUP group)
    {
        if (!CustomInfo.GetPlayerSlot(group, userId, out var slot))
            return;
        CustomInfo.RemoveRoomPlayer(userId, slot, group);
        OnRoomPlayerLeave?.Invoke(group, userId, slot);
    }

    public void RemoveAllAiPlayer()
    {
        foreach (var id in GetAiPlayerList)
        {
            RemoveRoomPlayer(id, TEAMGROUP.TypeCompetotpr);
            MemberIds.Remove(id);
        }
    }

    /// <summary>The room becomes a plain team: whoever only watched belongs to it, too, but no computer player does.</summary>
    internal void StandUp()
    {
        _members.Seatless = [.. CustomInfo.RoomPlayerGroupDict.Keys.Where(id => !GetMemberIsAi(id))];
        CustomInfo.ClearData();
    }

    public void UpdateRoomName(string name)
    {
        if (CustomInfo.SettingData == null)
            return;
        CustomInfo.SettingData.Name = name;
        OnSettingChange.Invoke();
    }

    public void UpdateCaptain(string newCaption)
    {
        CaptainId = newCaption;
        NotifyTeamStatusChange();
    }

    public void UpdateRoomPlayerSlot(RepeatedField<CSDTTeamSlotPlayer> seats)
    {
        foreach (var seat in seats)
            CustomInfo.ChangeSlotInfo(seat.Group, seat.Id, (int)seat.Slot);
        OnRoomSlotdDataUpdate.Invoke(TEAMGROUP.TypeCompetotpr);
    }

    /// <inheritdoc cref="RoomRequests.ChangeRules"/>
    public void ReqChangeRoomSetting(TeamOPSetting setting, Action? callback) => _room.ChangeRules(setting, callback);

    /// <inheritdoc cref="RoomRequests.Seat"/>
    public void ReqSwitchGroup(string player, int targetSlot, TEAMGROUP group) => _room.Seat(player, targetSlot, group);

    public void ReqAppointCaption(string userId) => _room.Appoint(userId);

    /// <inheritdoc cref="RoomRequests.Shuffle"/>
    public void ReqRefreshSlot() => _room.Shuffle();

    public void ReqChangeSelfSlot(int slot, TEAMGROUP group) => _room.SitDown(slot, group);

    public void ReqOpInviteTeam() => _room.Send(new TeamOP { Type = TEAMOP.InviteJoinTeam });

    public void ReqChangeRoomName(string name) => _room.Rename(name);

    public void ReqSwitchSlot(RoomBaseSlotInfo slotOne, RoomBaseSlotInfo slotTwo) => _room.Swap(slotOne, slotTwo);

    public void ReqTeamBetOnBounty(int num) => _room.Stake(num);

    /// <summary>Keeps the player's choice until the rules are sent.</summary>
    public void ReqChangeCustomSubMode(uint modeUint) => CustomInfo.CustomSubModeUint = modeUint;

    /// <inheritdoc cref="RoomRequests.AddComputerPlayer"/>
    public void ReqAddRoomAI(bool isAuto, int slot, Action<RESULT?>? callback) => RoomRequests.AddComputerPlayer(isAuto, slot, callback);

    /// <inheritdoc cref="RoomRequests.Search"/>
    public void ReqSearchRoom(uint teamId, Action<TeamBaseInfo?> callback) => RoomRequests.Search(teamId, callback);

    /// <param name="mapID">0 for all rooms.</param>
    public void ReqRoomList(int mapID, Action<RepeatedField<TeamBaseInfo>>? callback) => RoomRequests.List(mapID, callback);

    static PlayerInfo Describe(CSDTTeamSlotPlayer seat) => new()
    {
        UserId = seat.Id,
        UserName = seat.UsrName,
        Province = seat.Province,
        Country = seat.Country,
        Level = seat.Lvl,
        headIconId = seat.HeadPic,
        HeadPicFrame = seat.HeadPicFrame,
    };
}
