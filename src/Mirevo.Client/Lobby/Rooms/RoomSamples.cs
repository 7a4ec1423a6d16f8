namespace Mirevo.Client.Lobby;

sealed class RoomSamples : WindowSamples
{
    static readonly string[] _names = People[..3];

    public override Dictionary<string, Action> All => new()
    {
        [nameof(UICreateRoom)] = () => Open(TEAMTYPE.Normal),
        [nameof(UICreateRoom) + "-observers"] = () => Open(TEAMTYPE.Observer),
        [nameof(UICreateWorkshopRoom)] = () => Open(TEAMTYPE.Normal, new() { MapId = MapSamples.FillMaps().Id, SubMapId = 3 }),
        [nameof(UIRoomListSelectMode)] = () => UIRoomListSelectMode.OpenUI(_ => { }, UIRoomListSelectMode.AllModes),
        [nameof(UIRoomListEnterPassword)] = () => UIRoomListEnterPassword.ShowUI(1, PVPMODE.Custom),
        [nameof(UIHallWorkshopRoomList)] = () =>
        {
            UIHallWorkshopRoomList.ShowUI(null);
            UIHallWorkshopRoomList.Instance.Fill(Enumerable.Range(0, 6).Select(Room));
        },
        [nameof(UIHallWorkshopRoomList) + "-map"] = () =>
        {
            var map = MapSamples.FillMaps().Id;
            UIHallWorkshopRoomList.ShowUI(new WorkshopMatchData { MapId = map, SubModeInfoId = 1 });
            UIHallWorkshopRoomList.Instance.Fill(Enumerable.Range(0, 3).Select(index =>
            {
                var room = Room(index);
                (room.WSSetting.MapId, room.WSSetting.SubMapId) = (map, 1);
                return room;
            }));
            UIScreenLock.Reset();
        },
        [nameof(UIHallBaseCreateRoomSet)] = () =>
        {
            SelfPlayerInfo.PlayerInfo.UserName = _names[0];
            UIHallBaseCreateRoomSet.ShowUI(null);
        },
    };

    static TeamBaseInfo Room(int index) => new()
    {
        Name = $"{_names[index % _names.Length]}'s room", TeamId = 512_730 + (uint)index * 17, CompetotperNum = 2 + index,
        CompetotperTotalNum = 8, HasPwd = index == 2, SubMode = index % 2 * (int)PVPMODE.TeamBattle, WSSetting = new(),
    };

    static void Open(TEAMTYPE type, WorkshopSetting? map = null)
    {
        SelfPlayerInfo.PlayerInfo.UserId = "1";
        for (uint id = 1; id <= _names.Length; id++)
        {
            PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = $"{id}", UsrName = _names[id - 1], Level = id * 7,
                HeadPic = 12000 + id, MMR = 900 + id * 150 });
            PlayerInfoManager.Instance.GetPlayerInfo($"{id}")!.Status = id == 3 ? PLAYERSTATUS.Pvp : PLAYERSTATUS.Team;
        }
        (SelfPlayerInfo.PlayerInfo.UserName, SelfPlayerInfo.PlayerInfo.headIconId) = (_names[0], 12001);
        ModeMgr.Instance.SetCurrentMode(PVPMODE.Custom);
        var team = TeamManager.Instance;
        team.CreateTeam(512_730, PVPMODE.Custom, "");
        team.InitRoom(new TeamOPSetting { Name = "Marlow's room", Visible = true, InviteAuthority = 1, TeamType = type,
            SubMode = map == null ? (uint)PVPMODE.TeamBattle : 0, Pwd = "x", Workshop = map,
            Bounty = map == null ? null : new() { CurrencyId = 1000, CurrencyMin = 10 } },
        [
            new CSDTTeamSlotPlayer { Id = "1" }, new CSDTTeamSlotPlayer { Id = "2", Slot = 2 },
            new CSDTTeamSlotPlayer { Id = "AI_4", IsAI = true, Slot = 3 },
            new CSDTTeamSlotPlayer { Id = "3", Group = type == TEAMTYPE.Observer ? TEAMGROUP.TypeObserver : TEAMGROUP.TypeCompetotpr,
                Slot = type == TEAMTYPE.Observer ? 0u : 5 },
        ]);
        team.SetReady("2", true);
        UICreateRoom.ShowUI(null);
    }
}
