namespace Mirevo.Client.Battle;

/// <summary>Collects what sends the referees' wishes, in the order in which it comes.</summary>
public static class JudgmentControllerReadyCallbackSinker
{
    static readonly JudgmentControllerReadyCallbackSlots _slots =
        new() { onJudgmentControllerReady = (_, controller) => OnReady(controller) };

    static int _maxJudgmentControllerCount;
    static int _readyIndex;

    public static void Connect(int maxPlayerControllerCountParameter, nint callback)
    {
        (_readyIndex, _maxJudgmentControllerCount) = (0, maxPlayerControllerCountParameter);
        _slots.Connect(callback);
    }

    static void OnReady(nint pointer)
    {
        BattleWorld.instance!.cppCoreDefine!.clientJudgmentControllers[_readyIndex] = new IClientCallbackJudgmentController(pointer, false);
        _readyIndex++;
        DebugLogger.LogError($"PlayerControllerReady {_readyIndex}");
        if (_readyIndex == _maxJudgmentControllerCount)
            CPPBridgeContextLogic.OnAllReady();
    }
}
