namespace Mirevo.Client.Battle;

/// <summary>Makes players and pieces when the battle core asks for them, and lets them go.</summary>
public static class PresentationCreatorSinker
{
    static readonly PresentationCreatorSlots _slots = new()
    {
        createPlayer = _ => CreatePlayer(),
        createChess = _ => ChessBridge.Create(),
        removePlayer = (_, player) => RemovePlayer(new PlayerPresentation(player, false).index),
        removeChess = (_, piece) => BattleEnterGroupEndOfFrame.s_instance?.delayRemovedChess.Add(piece),
    };

    public static void Connect(nint cppPointer) => _slots.Connect(cppPointer);

    static nint CreatePlayer()
    {
        var player = ChessPlayerBridge.Create();
        BattleWorld.instance!.cppCoreDefine!.playerList.Add(player);
        return player.playerCPPCore.swigCPtr;
    }

    static void RemovePlayer(int index)
    {
        if (BattleWorld.instance!.cppCoreDefine!.playerList.ElementAtOrDefault(index) is { } player)
            ChessPlayerBridge.Free(player);
    }
}
