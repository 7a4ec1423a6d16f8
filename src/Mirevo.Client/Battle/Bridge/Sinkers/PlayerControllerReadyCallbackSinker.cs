namespace Mirevo.Client.Battle;

/// <summary>Collects what sends the players' wishes.</summary>
public static class PlayerControllerReadyCallbackSinker
{
    static readonly ControllerReadyCallbackSlots _slots = new()
    {
        onControllerReady = (_, controller) => OnControllerReady(controller),
        onSubControllerReady = (_, controller) => OnControllerReady(controller),
    };

    static int _maxPlayerControllerCount;
    static int _readyIndex;

    public static void Connect(int maxPlayerControllerCountParameter, nint callback)
    {
        (_readyIndex, _maxPlayerControllerCount) = (0, maxPlayerControllerCountParameter);
        _slots.Connect(callback);
    }

    static void OnControllerReady(nint pointer)
    {
        var controller = new IClientCallbackPlayerController(pointer, false);
        BattleWorld.instance!.cppCoreDefine!.clientPlayerControllers![controller.getControllerIdx()] = controller;
        _readyIndex++;
        DebugLogger.LogError($"PlayerControllerReady {_readyIndex}");
        if (_readyIndex == _maxPlayerControllerCount)
            CPPBridgeContextLogic.OnAllReady();
    }
}
