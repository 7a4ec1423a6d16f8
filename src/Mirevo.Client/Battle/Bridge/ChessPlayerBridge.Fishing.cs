using ChessInfo = Mirevo.Client.NativeBinding.ChessInfo;

namespace Mirevo.Client.Battle;

public sealed partial class ChessPlayerBridge
{
    const float BirthTime = 3;

    /// <summary>In one mode players fish for pieces. Only those who watch the board see it.</summary>
    void OnFishingNewChess(int index)
    {
        ref var client = ref BattleWorld.instance!.battleClientData;
        if (client.currentLockPlayer != playerCPPCore.index
            || !ChessBridge.s_Handle2Chess.TryGetValue((uint)playerCPPCore.fishing_chess[index], out var piece))
            return;
        var place = PlaceOf(new ChessPresentation(piece, false).info, client);
        var birth = BattleEffectInfoSpecialConfig.Instance.xiongmaoBornConfig;
        BattleAreaTinyEffectSystem.s_instance?.areaEffectQueue.Add(new(birth.effectUrl, BirthTime, null, place,
            Vector3.One, Quaternion.Identity));
        AudioManager.Instance.PlaySound(birth.soundUrl, place, 1, AudioGroupType.Effect);
    }

    Vector3 PlaceOf(ChessInfo info, in BattleClientData client) => info.position == EChessPosition.ECP_Board
        ? BattlePositionHelper.ComputeScenePositionWithoutInvert((int)ID, new Vector3(info.x, 0, info.y), client.sceneOffsetMap)
        : BattlePositionHelper.ComputeBagPosition(new Vector3(info.bagidx, 0, 0), client.OffsetOf((int)ID));
}
