namespace Mirevo.Client.Battle;

/// <summary>Collects what sends the referees' wishes, in the order in which it comes.</summary>
public static class JudgmentControllerReadyCallbackSinker
{
    static readonly JudgmentControllerReadyCallbackSlots _slots = new() { onJudgmentControllerReady = (_, controller) => OnReady(controller) };

    static int s_maxJudgmentControllerCount;
    static int s_readyIndex;

    public static void Connect(int maxPlayerControllerCountParameter, nint callback)
    {
        (s_readyIndex, s_maxJudgmentControllerCount) = (0, maxPlayerControllerCountParameter);
        _slots.Connect(callback);
    }

    static void OnReady(nint pointer)
    {
        BattleWorld.instance!.cppCoreDefine!.clientJudgmentControllers[s_readyIndex] = new IClientCallbackJudgmentController(pointer, false);
        s_readyIndex++;
        DebugLogger.LogError($"PlayerControllerReady {s_readyIndex}");
        if (s_readyIndex == s_maxJudgmentControllerCount)
            CPPBridgeContextLogic.OnAllReady();
    }
}
