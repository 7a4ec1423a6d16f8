using ChessInfo = Mirevo.Client.NativeBinding.ChessInfo;

namespace Mirevo.Client.Battle;

public sealed partial class BattleChessVisibleSystem
{
    readonly Dictionary<SharedChessKey, Entity> _sharedPtr2EntityMap = [];
    Archetype _sharedChessType = null!;

    /// <summary>Players whose lent pieces have to be looked up again.</summary>
    public List<int> checkedPlayers { get; } = [];

    public List<SharedChessKey> sharedCreateNodes { get; } = [];

    public List<SharedChessKey> removeSharedNodes { get; } = [];

    /// <summary>Ends all pieces, when a match is over.</summary>
    public void ClearSharedChess()
    {
        Entities.Destroy(_all);
        _sharedPtr2EntityMap.Clear();
        checkedPlayers.Clear();
        sharedCreateNodes.Clear();
        removeSharedNodes.Clear();
    }

    void CheckPlayers()
    {
        foreach (var index in checkedPlayers)
            BattleLogicHelper.GetPlayer((uint)index)?.CheckSlots();
        checkedPlayers.Clear();
    }

    void EndShared()
    {
        foreach (var key in removeSharedNodes)
            if (_sharedPtr2EntityMap.Remove(key, out var entity))
                Entities.Destroy(entity);
        removeSharedNodes.Clear();
    }

    /// <summary>Where a piece is lent, it has a figure of its own.</summary>
    void HideShared(nint piece)
    {
        foreach (var (key, entity) in _sharedPtr2EntityMap)
            if (key.pointer == piece && Entities.Has<ChessCharacterData>(entity))
                Hide(entity);
    }

    void CreateSharedChess()
    {
        foreach (var key in sharedCreateNodes)
        {
            var source = ChessBridge.GetCacheByPointer(key.pointer);
            if (!Entities.TryGet<Chess>(source, out var lent) || _sharedPtr2EntityMap.ContainsKey(key))
                continue;
            var entity = _sharedPtr2EntityMap[key] = Entities.Create(_sharedChessType);
            Entities.Write<CPPPtr>(entity).cppPointer = key.pointer;
            Entities.Write<Chess>(entity) = new Chess { isSharedPosition = true, attachSharedEntity = source, ownerId = lent.ownerId };
            if (BattleLogicHelper.GetPlayer((uint)new ChessPresentation(key.pointer, false).info.owner_idx) is not { } owner)
                continue;
            var change = new PlayerDataUpdateEvent
            {
                DataType = PlayerDataUpdateEvent.Type.Formation_Share, PlayerPresenter = owner.playerCPPCore,
                Pointer = owner.playerCPPCore.swigCPtr,
            };
            BattleLogicHelper.EventQueue.DispatchPlayerDataUpdateEvent(ref change);
        }
        sharedCreateNodes.Clear();
    }

    /// <summary>The owner of a piece that only casts its shadow here.</summary>
    static int OwnerOf(in ChessInfo info) =>
        info.isShadowTarget && ChessBridge.s_Handle2Chess.TryGetValue((uint)info.share_src_handle, out var source)
            ? new ChessPresentation(source, false).info.owner_idx
            : info.owner_idx;

    static RefreshTrans SharedKindOf(int owner) => new()
    {
        type = BattleLogicHelper.GetPlayer((uint)owner)?.battleAreaLogic is { isLeft: true }
            ? RefreshTrans.Type.SHARED_1 : RefreshTrans.Type.SHARED_2,
    };
}
