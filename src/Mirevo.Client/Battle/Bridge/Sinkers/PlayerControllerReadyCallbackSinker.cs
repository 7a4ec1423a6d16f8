namespace Mirevo.Client.Battle;

/// <summary>Collects what sends the players' wishes.</summary>
public static class PlayerControllerReadyCallbackSinker
{
    static readonly ControllerReadyCallbackSlots _slots = new()
    {
        onControllerReady = (_, controller) => OnControllerReady(controller),
        onSubControllerReady = (_, controller) => OnControllerReady(controller),
    };

    static int s_maxPlayerControllerCount;
    static int s_readyIndex;

    public static void Connect(int maxPlayerControllerCountParameter, nint callback)
    {
        (s_readyIndex, s_maxPlayerControllerCount) = (0, maxPlayerControllerCountParameter);
        _slots.Connect(callback);
    }

    static void OnControllerReady(nint pointer)
    {
        var controller = new IClientCallbackPlayerController(pointer, false);
        BattleWorld.instance!.cppCoreDefine!.clientPlayerControllers![controller.getControllerIdx()] = controller;
        s_readyIndex++;
        DebugLogger.LogError($"PlayerControllerReady {s_readyIndex}");
        if (s_readyIndex == s_maxPlayerControllerCount)
            CPPBridgeContextLogic.OnAllReady();
    }
}
