/*
 * Turns a match server's login answer into a BattleCreateInfo, for those who take part (Create)
 * and those who watch (CreateWatch). The order of steps matters: SetMode works out which rules
 * hold, FindMode looks up their row, then the players are read, sorted and checked by HasPlayers.
 * Computers are named after the sorting, so that they are counted in the order of their numbers.
 * The frame processor for the network is attached once both checks have passed. A failed check
 * returns null, so callers must be ready to get no match.
 */
namespace Mirevo.Client.Battle;

public partial class BattleCreateInfo
{
    /// <summary>
    /// Offsets in the numbers that the server gives to referees and observers. Seat takes them off,
    /// so referee 1003 becomes 3.
    /// </summary>
    const uint FirstReferee = 1000, FirstObserver = 2000;

    /// <summary>From this code on, a room of friends plays a melee.</summary>
    const uint FirstMelee = 1000;

    /// <summary>A match on a server.</summary>
    /// <returns>Null if the mode is unknown or the players don't fit, which is reported.</returns>
    public static BattleCreateInfo? Create(CSRspPvpLogin pvpLogin)
    {
        // The start event is sent before any check and the end event only on success, so a
        // tutorial that fails here leaves a start without an end.
        var isGuide = pvpLogin.Mode == PVPMODE.NewPlayerGuide;
        if (isGuide)
            PlatformBridge.Instance.SetEvent(StatisticsEventNames.FirstBattleGuideCreate, Array.Empty<object>());
        // A start time above 0 means that the match is already running. Without a known tournament
        // or a current round, the round id is 0.
        var info = new BattleCreateInfo
        {
            gameIndex = pvpLogin.PvpId,
            BattleId = pvpLogin.PvpId,
            CreateTime = pvpLogin.CreateTime,
            SequenceInterval = (int)pvpLogin.SeqUpdate,
            HostPlayerId = SelfPlayerInfo.UserId,
            IsReconnect = pvpLogin.GameStartTime > 0,
            CommunityLogoIcon = pvpLogin.CommunityLogoIcon,
            TeamGroup = pvpLogin.TeamGroup,
            OpenPlatAppId = pvpLogin.OpenPlatAppId,
            IsTournamentRoom = pvpLogin.IsTournamentRoom,
            tNClassRoundId = TournamentMgr.Instance.GetTournamentPackInfoById(pvpLogin.TournamentId)?.StatusInfo.CurRoundInfo?.Id ?? 0,
            ExtData = pvpLogin.ExtData?.Clone(),
            PvpVoiceId = pvpLogin.PvpVoiceId,
            PvpVoiceMemId = pvpLogin.PvpVoiceMemId,
            PvpVoiceUserId = pvpLogin.PvpVoiceUserId,
            CampVoiceId = pvpLogin.CampVoiceId,
            CampVoiceMemId = pvpLogin.CampVoiceMemId,
            IsGuide = isGuide,
        };
        // Map 0 means no user-made map. Setting Workshop also rules out pausing, see
        // IsGamePauseAndResumeable.
        if (info.ExtData is { MapID: not 0 } map)
            info.Workshop = new WorkshopSetting { MapId = (int)map.MapID, SubMapId = (int)map.SubMapID };
        // Must precede FindMode, which reads the ApplyMode and MeleeRule set here.
        info.SetMode(pvpLogin.Mode, pvpLogin.MeleeRule, pvpLogin.CustomSubMode);
        info.Battle2ModeConfig = isGuide ? ModeCalled("guide08") : info.FindMode();
        if (!info.HasMode())
            return null;
        foreach (var player in pvpLogin.Players)
            info.Seat(CreateBattlePlayerData(player));
        // HasPlayers compares each number with its place in the list, so an unsorted list would be
        // turned down even if complete.
        info.SortPlayers();
        if (!info.HasPlayers())
            return null;
        info.NameComputers();
        info.FrameProcessor = new NetFrameProcessor();
        if (isGuide)
            PlatformBridge.Instance.SetEvent(StatisticsEventNames.FirstBattleGuideCreateEnd, Array.Empty<object>());
        return info;
    }

    /// <summary>A match that the user watches.</summary>
    /// <inheritdoc cref="Create"/>
    public static BattleCreateInfo? CreateWatch(CSRspObserveLogin pvpLogin)
    {
        // The host is the player being watched. TeamGroup isn't set, and HasPlayers doesn't look
        // for the host when IsWatch is true.
        var info = new BattleCreateInfo
        {
            gameIndex = pvpLogin.PvpId,
            IsWatch = true,
            BattleId = pvpLogin.PvpId,
            CreateTime = pvpLogin.CreateTime,
            SequenceInterval = (int)pvpLogin.SeqUpdate,
            HostPlayerId = SelfPlayerInfo.WatchUserId,
            tNClassRoundId = pvpLogin.IsTournamentPvp ? pvpLogin.TNClassRound : 0,
            Workshop = pvpLogin.WSSetting?.Clone(),
        };
        info.SetMode(pvpLogin.Mode, pvpLogin.MeleeRule, pvpLogin.CustomSubMode);
        info.Battle2ModeConfig = info.FindMode();
        if (!info.HasMode())
            return null;
        // Unlike Create, this puts everybody into PlayerList whatever their group, without taking
        // off an offset. Their numbers must therefore run from 0 without gaps.
        info.PlayerList.AddRange(pvpLogin.Players.Select(CreateBattlePlayerData));
        info.SortPlayers();
        if (!info.HasPlayers())
            return null;
        info.NameComputers();
        info.FrameProcessor = new NetFrameProcessor();
        return info;
    }

    /// <summary>
    /// Null if the configs aren't there or have no such name.
    /// </summary>
    static BattleModeConfig? ModeCalled(string name) => BattleModeConfigManager.Instance?.BattleModeMap.GetValueOrDefault(name);

    /// <summary>
    /// Outside rooms of friends, both modes are the same. In a room, a code below 1000 is itself
    /// the mode to apply, while a higher one means a melee whose rule is the code divided by 1000,
    /// rounded down: 3000 gives rule 3. That replaces the meleeRule passed in.
    /// </summary>
    void SetMode(PVPMODE mode, uint meleeRule, uint customSubMode)
    {
        (PvpMode, ApplyMode, MeleeRule, CustomSubMode) = (mode, mode, meleeRule, customSubMode);
        if (mode != PVPMODE.Custom)
            return;
        if (customSubMode < FirstMelee)
            ApplyMode = (PVPMODE)customSubMode;
        else
            (ApplyMode, MeleeRule) = (PVPMODE.Melee, customSubMode / FirstMelee);
    }

    /// <summary>Melees by their rule, others by what they serve; there the last one counts.</summary>
    BattleModeConfig? FindMode()
    {
        var modes = BattleModeConfigManager.Instance?.BattleModeMap.Values ?? Enumerable.Empty<BattleModeConfig>();
        // IsMeleeModel demands a rule other than 0. The second test sends a melee with rule 0 down
        // the same path, so it is looked up by its id too and not by type.
        return IsMeleeModel || ApplyMode == PVPMODE.Melee
            ? modes.FirstOrDefault(mode => mode.Modeid == MeleeRule)
            : modes.LastOrDefault(mode => mode.GetTypeAvaliable((int)ApplyMode));
    }

    bool HasMode()
    {
        if (Battle2ModeConfig is null)
            LogHandler.Instance.AddException($"未找到战斗模式配置,PvpMode:{PvpMode},MeleeRule：{MeleeRule}");
        return Battle2ModeConfig is not null;
    }

    /// <summary>Players are found by their numbers, so none may be missing or there twice. Who plays must be among them.</summary>
    bool HasPlayers()
    {
        // Numbers 0 1 2 pass; 0 2 3 and 0 1 1 fail, as does an empty list. The local user is
        // looked for only when competing, since referees and observers sit in other lists.
        var isWhole = PlayerList.Count > 0 && PlayerList.Index().All(player => player.Item.id == player.Index)
            && (IsWatch || TeamGroup != TEAMGROUP.TypeCompetotpr || PlayerList.Exists(player => player.UserId == HostPlayerId));
        if (!isWhole)
            Log.Error(
                $"Match {BattleId} can't begin: the server's list of players is wrong ({string.Join(' ', PlayerList.Select(player => player.id))}).");
        return isWhole;
    }

    /// <summary>
    /// Somebody of any other group is dropped. The id is unsigned, so a referee's must be at least
    /// 1000 and an observer's at least 2000 before the subtraction.
    /// </summary>
    void Seat(Battle2PlayerData player)
    {
        if (player.TeamGroup == TEAMGROUP.TypeReferee)
        {
            player.id -= FirstReferee;
            RefereePlayerList.Add(player);
        }
        else if (player.TeamGroup == TEAMGROUP.TypeObserver)
        {
            player.id -= FirstObserver;
            ObserverPlayerList.Add(player);
        }
        else if (player.TeamGroup == TEAMGROUP.TypeCompetotpr)
        {
            PlayerList.Add(player);
        }
    }

    void SortPlayers()
    {
        foreach (var list in (List<Battle2PlayerData>[])[PlayerList, RefereePlayerList, ObserverPlayerList])
            list.Sort((a, b) => a.id.CompareTo(b.id));
    }

    /// <summary>Computers that have no names are counted: all in the tutorial, and those in rooms of friends.</summary>
    void NameComputers()
    {
        // A room with a community's picture doesn't count here and keeps the names as sent. In the
        // tutorial isRoom is false, so computers are renamed even if they have a name.
        var isRoom = PvpMode == PVPMODE.Custom && CommunityLogoIcon.Length == 0;
        if (!isRoom && PvpMode != PVPMODE.NewPlayerGuide)
            return;
        var number = 0;
        // The counter rises only for those renamed: in a room, computers called "A", "", "B", ""
        // become A, 1, B, 2.
        foreach (var player in PlayerList)
            if (player.IsComputer && (!isRoom || player.UserName.Length == 0))
                player.UserName = Localization.GetText("Create_Room_2", ++number);
    }
}
