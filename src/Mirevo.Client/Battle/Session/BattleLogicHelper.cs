namespace Mirevo.Client.Battle;

/// <summary>
/// Access to the running match. Windows read the players from here and send their wishes through <see cref="LockController"/>.
/// Without a match, <see cref="CreateInfo"/>, <see cref="Context"/>, <see cref="HostPlayer"/> and <see cref="LockPlayer"/> are null or
/// empty; don't ask for the rest then.
/// </summary>
public static partial class BattleLogicHelper
{
    static bool _isPause, _hasReturnedOut;
    static ChessPlayerBridge? _lockPlayer;

    public static BattleEventQueue EventQueue => BattleWorld.instance!.battleData.batteEventQueue;

    public static BattleCreateInfo? CreateInfo => BattleWorld.instance?.battleData.CreateInfo;

    /// <summary>The rules of the mode.</summary>
    public static BattleModeConfig ModeCfg => CreateInfo!.Battle2ModeConfig!;

    /// <summary>Round, phase, clocks and costs. An empty handle if there is no match.</summary>
    public static GamePresentation Context => BattleWorld.instance?.cppCoreDefine?.presentationRoot ?? default;

    /// <summary>Carries what the battle core and its server tell each other.</summary>
    public static IFrameProcessor FrameProcessor => BattleWorld.instance!.cppCoreDefine!.frameProcessor!;

    /// <summary>Only in matches inside the process.</summary>
    public static ILocalServer LocalServer => ((LocalFrameProcessor)FrameProcessor).localServer;

    /// <summary>All players by their numbers.</summary>
    public static List<ChessPlayerBridge> PlayerList => BattleWorld.instance!.cppCoreDefine!.playerList;

    /// <summary>The local player. Null when only watching.</summary>
    public static ChessPlayerBridge? HostPlayer { get; private set; }

    /// <summary>Also for who has come back to the match, and only watches it.</summary>
    public static bool IsHostOut => _hasReturnedOut || HostPlayer is { playerCPPCore.is_dead: true };

    public static uint HostCamp => HostPlayer?.CampId ?? 0;

    /// <summary>The player whose board is being watched.</summary>
    public static ChessPlayerBridge? LockPlayer
    {
        get => _lockPlayer;
        set
        {
            if (value == _lockPlayer)
                return;
            _lockPlayer = value;
            BattleWorld.instance!.battleClientData.currentLockPlayer = (int)value!.ID;
        }
    }

    /// <summary>False when only watching.</summary>
    public static bool LockPlayerIsHostPlayer => HostPlayer is { } host && CreateInfo is { IsWatch: false } && host.ID == _lockPlayer?.ID;

    /// <summary>Whether the user may do anything on the board that is being watched.</summary>
    public static bool MayAct => _lockPlayer is { IsCanPresenter: true };

    /// <summary>The same for boards whose player isn't out.</summary>
    public static bool MayPlay => _lockPlayer is { IsCanPresenter: true, playerCPPCore.is_dead: false };

    /// <summary>Sends wishes for the local player. An empty handle if there is none.</summary>
    public static IClientCallbackPlayerController HostController => ControllerOf(HostPlayer);

    /// <summary>Sends wishes for the player being watched.</summary>
    public static IClientCallbackPlayerController LockController => ControllerOf(_lockPlayer);

    /// <summary>An empty handle unless the local user is referee.</summary>
    public static IClientCallbackJudgmentController RefereenerController
    {
        get
        {
            var referee = CreateInfo?.RefereePlayerList.Find(player => player.UserId == SelfPlayerInfo.UserId);
            return referee is null
                ? default : BattleWorld.instance!.cppCoreDefine!.clientJudgmentControllers.ElementAtOrDefault((int)referee.id);
        }
    }

    /// <summary>Stops the clocks of the match, where that is allowed.</summary>
    public static bool IsPause
    {
        get => _isPause;
        set
        {
            var controller = LockController;
            if (controller.swigCPtr == 0)
                return;
            controller.req_CheatCode(0, (int)(value ? CheatCode.PauseTimmer : CheatCode.ResumeTimmer), 0, 0);
            _isPause = value;
        }
    }

    /// <summary>Whether the local player's team mate has lost the connection.</summary>
    public static bool CheckHostTeammateOffLine => CreateInfo is { IsOffline: false, Mode: BattleMode.MirevoTeam }
        && HostPlayer?.Teammate is { } teammate && !teammate.playerCPPCore.online_status;

    /// <summary>No other follows: it is the last round, or nobody else is left to fight.</summary>
    public static bool IsLastFight(ChessPlayerBridge player) => Context.currentRound >= ModeCfg.Common.MaxRound
        || !PlayerList.Exists(other => other.CampId != player.CampId && !other.IsOut);

    public static int GetBattlePlayerCount() => BattleWorld.instance!.battleData.battlePlayerList.Count;

    /// <param name="pointer">A <see cref="PlayerPresentation"/>.</param>
    public static bool IsPlayerSelf(nint pointer) => _lockPlayer is { } player && player.playerCPPCore.swigCPtr == pointer;

    /// <returns>Null if there is no such player.</returns>
    public static ChessPlayerBridge? GetPlayer(uint id) =>
        BattleWorld.instance?.cppCoreDefine?.playerList is { } players && id < players.Count ? players[(int)id] : null;

    /// <param name="pointer">A <see cref="PlayerPresentation"/>.</param>
    public static ChessPlayerBridge? GetPlayer(nint pointer) => GetPlayer((uint)new PlayerPresentation(pointer, false).index);

    public static ChessPlayerBridge? GetPlayerByUserId(string userId) => PlayerList.Find(player => player.Data.UserId == userId);

    /// <summary>The piece on a place of the bench that is being watched. An empty handle if there is none.</summary>
    public static ChessCharacter GetChessCharacterInBag(int idx)
    {
        foreach (var row in _lockPlayer!.playerCPPCore.current_bag)
            if (idx < row.Count && row[idx] is { handle: not 0 } piece)
                return piece;
        return default;
    }

    /// <summary>Whether the handle isn't empty.</summary>
    public static bool CheckVail(ChessCharacter charaData) => charaData.swigCPtr != 0;

    /// <summary>Finds the local player, once all players are there. Those who are out already only watch.</summary>
    public static void Init()
    {
        Clear();
        BattleChessCardResManager.Instance.Install(ModeCfg);
        if (BattleWorld.instance?.cppCoreDefine is null)
            return;
        var own = PlayerList.Find(static player => player.Data.UserId == CreateInfo!.HostPlayerId);
        LockPlayer = HostPlayer = own is { playerCPPCore.current_hp: not 0 } ? own : null;
        _hasReturnedOut = own is not null && HostPlayer is null;
        if (_lockPlayer is null)
        {
            DebugLogger.LogError("_lockPlayer is null and reset to first index of playerList");
            LockPlayer = PlayerList[0];
        }
        if (CreateInfo is { IsWatch: true } or { TeamGroup: TEAMGROUP.TypeObserver })
        {
            DebugLogger.LogError("_hostPlayer reset to null for no permission to operation");
            (HostPlayer, _hasReturnedOut) = (null, false);
        }
    }

    public static void Clear()
    {
        _isPause = _hasReturnedOut = false;
        HostPlayer = _lockPlayer = null;
    }

    /// <summary>Tells of another board being watched. Direct: windows rather use <see cref="BattleEventFilterMgr"/>.</summary>
    /// <returns>For the matching Remove, as with the others.</returns>
    public static object AddMonitor(IEventHandler<PlayerSwitchEvent> handler) => EventQueue.AddPlayerSwitchEventHandler(handler);

    public static void RemoveMonitor(object? handle) => BattleEventQueue.Remove<PlayerSwitchEvent>(handle);

    /// <inheritdoc cref="AddMonitor"/>
    public static object AddPlayerDataMonitor(IEventHandler<PlayerDataUpdateEvent> handler) =>
        EventQueue.AddPlayerDataUpdateEventHandler(handler);

    public static void RemovePlayerDataMonitor(object? handle) => BattleEventQueue.Remove<PlayerDataUpdateEvent>(handle);

    /// <inheritdoc cref="AddMonitor"/>
    public static object AddBattleResultMonitor(IEventHandler<BattleResultEvent> handler) =>
        EventQueue.AddBattleResultEventHandler(handler);

    public static void RemoveBattleResultMonitor(object? handle) => BattleEventQueue.Remove<BattleResultEvent>(handle);

    /// <inheritdoc cref="AddMonitor"/>
    public static object AddPhaseChangeMonitor(IEventHandler<PhaseChangeEvent> handler) => EventQueue.AddPhaseChangeEventHandler(handler);

    public static void RemovePhaseChangeMonitor(object? handle) => BattleEventQueue.Remove<PhaseChangeEvent>(handle);

    static IClientCallbackPlayerController ControllerOf(ChessPlayerBridge? player) =>
        player is not null && BattleWorld.instance?.cppCoreDefine?.clientPlayerControllers is { } controllers
        && player.ID < controllers.Length
            ? controllers[player.ID]
            : default;
}
