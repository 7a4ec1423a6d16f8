namespace Mirevo.Client.Battle;

/// <summary>Hears the battle core: what it tells the server, that the match is ready, and the fights.</summary>
public static class GameClientDataCallbackSinker
{
    static readonly DataCallbackSlots _slots = new()
    {
        onSendMessage = (_, data) => OnSendMessage(data),
        onGameReady = callback => OnGameReady(callback),
        onReplayData = (_, round, player, replay) => OnReplayData(round, player, replay),
        onLog = (_, text) => LogHandler.Instance.AddException("onLog " + text),
    };

    /// <summary>Called once, with the next fight.</summary>
    public static Action? OnReplayDataComplete;

    public static void Connect(nint callback) => _slots.Connect(callback);

    static void OnSendMessage(nint data)
    {
        if (!BattleWorld.s_isDispose)
            BattleWorld.instance?.cppCoreDefine?.frameProcessor?.OnProcess(data);
    }

    static void OnGameReady(nint callback)
    {
        var context = BattleWorld.instance!.cppCoreDefine!;
        DebugLogger.LogError($"__OnGameReady 1 {callback}");
        context.CreatePresentationBridge();
        if (BattleLogicHelper.CreateInfo!.IsNoLoading)
        {
            DebugLogger.LogError($"__OnGameReady 2 {callback}");
            context.InitClientPlayerController();
        }
        DebugLogger.LogError($"__OnGameReady 3 {callback}");
    }

    static void OnReplayData(int round, int player, nint replay)
    {
        BattleWorld.instance!.commandSystem.GeneratePlayerVideo(round, player, replay);
        var complete = OnReplayDataComplete;
        OnReplayDataComplete = null;
        complete?.Invoke();
    }
}
