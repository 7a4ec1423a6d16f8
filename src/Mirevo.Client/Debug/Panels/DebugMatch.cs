namespace Mirevo.Client.Debug;

/// <summary>Begins matches inside the process, and changes the running one.</summary>
static class DebugMatch
{
    /// <summary>The server inside the process.</summary>
    /// <exception cref="DebugFault">The match runs elsewhere, or there is none.</exception>
    public static ILocalServer Server =>
        BattleWorld.instance != null && BattleLogicHelper.FrameProcessor is LocalFrameProcessor { localServer: { swigCPtr: not 0 } server }
        ? server
        : throw new DebugFault(Localization.GetText("Debug_NotHere"));

    /// <summary>The player who is being watched.</summary>
    /// <exception cref="DebugFault">No match is running.</exception>
    public static ChessPlayerBridge Player => BattleLogicHelper.LockPlayer ?? throw new DebugFault(Localization.GetText("Debug_NoMatch"));

    /// <param name="create">Called once the tables of matches are there.</param>
    /// <exception cref="DebugFault">The mode is unknown, or a match is running.</exception>
    public static void Begin(Func<BattleCreateInfo> create)
    {
        if (BattleWorld.instance != null)
            throw new DebugFault(Localization.GetText("Debug_MatchRuns"));
        ConfigManagerProcessor.LoadAllConfig();
        var match = create();
        if (match.Battle2ModeConfig is not { } mode)
            throw new DebugFault(Localization.GetText("Debug_NoMode"));
        Log.Info("OfflineModel: " + mode.IdentityName);
        if (!OnlineState.IsInstanceActive)
            Boot.Fsm.EnterState(OnlineState.Name);
        OnlineState.Instance.Fsm.EnterState(BattleState2.Name, match);
    }

    /// <summary>The first heroes of a race, with two stars.</summary>
    public static IEnumerable<int> HeroesOf(int race) => BattleCharacterConfigManager.instance!.GeteDataList().ToArray()
        .Where(row => row is { type: 1, star: 2 } && row.raceskill1_id == race).Select(static row => row.id);

    public static void GiveHeroes(IEnumerable<int> heroes)
    {
        foreach (var hero in heroes)
            Cheat(CheatCode.AddChessOnHand, hero);
    }

    /// <summary>For the player who is being watched.</summary>
    /// <inheritdoc cref="Cheat(IClientCallbackPlayerController, int, CheatCode, int, int)"/>
    public static void Cheat(CheatCode code, int value = 0, int value2 = 0) =>
        Cheat(BattleLogicHelper.LockController, (int)Player.ID, code, value, value2);

    /// <exception cref="DebugFault">No match is running, or one that counts.</exception>
    public static void Cheat(IClientCallbackPlayerController sender, int player, CheatCode code, int value = 0, int value2 = 0)
    {
        if (sender.swigCPtr == 0)
            throw new DebugFault(Localization.GetText("Debug_NoMatch"));
        _ = Server;
        sender.req_CheatCode(player, (int)code, value, value2);
    }
}
