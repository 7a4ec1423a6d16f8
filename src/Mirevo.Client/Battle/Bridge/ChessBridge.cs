namespace Mirevo.Client.Battle;

/// <summary>The pieces on boards and benches: each has an object in the battle core and an entity.</summary>
public static class ChessBridge
{
    /// <summary>Entities by the objects in the battle core.</summary>
    public static readonly Dictionary<nint, Entity> s_cache = [];

    /// <summary>Objects in the battle core by the handles of the pieces.</summary>
    public static readonly Dictionary<uint, nint> s_Handle2Chess = [];

    static readonly ChessPresentationSlots _callbacks = new()
    {
        onCreated = piece => OnCreated(piece),
        onSelled = piece => OnProcessFree(piece),
        onConsumed = piece => SendPlaceEvent(piece, PlayerDataUpdateEvent.OperateType.Remove),
        onChessMoved = piece => OnChessMoved(piece),
        onEquipInfoChanged = piece => OnEquipInfoChanged(piece),
        onDisShared = piece => SendShareEvent(piece, PlayerDataUpdateEvent.Type.RemoveShareCard),
        onShared = piece => SendShareEvent(piece, PlayerDataUpdateEvent.Type.AddShareCard),
    };

    static Archetype? _type;

    /// <returns>The object that the battle core fills.</returns>
    public static nint Create()
    {
        var piece = new ChessPresentation(0).swigCPtr;
        var entities = BattleWorld.instance!.entityManager;
        if (_type is not { IsValid: true })
            _type = entities.GetArchetype(ComponentType.Of<CPPPtr>(), ComponentType.Of<Chess>(), ComponentType.Of<ChessBornFlag>());
        var entity = entities.Create(_type);
        entities.Write<CPPPtr>(entity).cppPointer = piece;
        _callbacks.Connect(piece);
        s_cache.Add(piece, entity);
        return piece;
    }

    /// <summary>Ends the object of a piece that is gone.</summary>
    /// <returns>The entity, which the caller ends.</returns>
    public static Entity Free(nint pointer)
    {
        s_cache.Remove(pointer, out var entity);
        var piece = new ChessPresentation(pointer, true);
        var handle = piece.info.character.handle;
        if (s_Handle2Chess.GetValueOrDefault(handle) == pointer) // else the core has made the piece anew meanwhile
            s_Handle2Chess.Remove(handle);
        piece.Dispose();
        return entity;
    }

    /// <summary>The null entity if there is none.</summary>
    public static Entity GetCacheByPointer(nint baseData) => s_cache.GetValueOrDefault(baseData);

    /// <summary>Whether there is such a piece.</summary>
    public static bool ValidHandle(uint handle) => s_Handle2Chess.TryGetValue(handle, out var piece) && s_cache.ContainsKey(piece);

    /// <summary>Tells that a piece has come, gone or changed.</summary>
    public static void SendChessChangeEvent(nint pointer, PlayerDataUpdateEvent.Type type, PlayerDataUpdateEvent.OperateType operateTp)
    {
        var info = new ChessPresentation(pointer, false).info;
        if (type != PlayerDataUpdateEvent.Type.None && BattleLogicHelper.GetPlayer((uint)info.owner_idx) is { } owner)
            Raise(owner,
                new PlayerDataUpdateEvent { DataType = type, OperateTp = operateTp, Pointer = pointer, Handle = info.character.handle });
    }

    static void Raise(ChessPlayerBridge owner, PlayerDataUpdateEvent change)
    {
        change.PlayerPresenter = owner.playerCPPCore;
        BattleLogicHelper.EventQueue.DispatchPlayerDataUpdateEvent(ref change);
    }

    static void OnCreated(nint pointer)
    {
        var info = new ChessPresentation(pointer, false).info;
        s_Handle2Chess[info.character.handle] = pointer;
        BattleWorld.instance!.entityManager.Write<Chess>(s_cache[pointer]) = new Chess { ownerId = info.owner_idx };
        SendPlaceEvent(pointer, PlayerDataUpdateEvent.OperateType.Add);
    }

    static void SendPlaceEvent(nint pointer, PlayerDataUpdateEvent.OperateType operateTp) => SendChessChangeEvent(pointer,
        new ChessPresentation(pointer, false).info.position switch
        {
            EChessPosition.ECP_Board => PlayerDataUpdateEvent.Type.Formation_Battle,
            EChessPosition.ECP_Bag => PlayerDataUpdateEvent.Type.Formation_Hand,
            _ => PlayerDataUpdateEvent.Type.None,
        }, operateTp);

    static void OnProcessFree(nint pointer)
    {
        SendPlaceEvent(pointer, PlayerDataUpdateEvent.OperateType.Remove);
        if (BattleLogicHelper.GetPlayer((uint)new ChessPresentation(pointer, false).info.owner_idx) is { } owner)
            Raise(owner, new PlayerDataUpdateEvent { DataType = PlayerDataUpdateEvent.Type.Sell });
    }

    /// <summary>It may have come from the board or the bench, so both look again.</summary>
    static void OnChessMoved(nint pointer)
    {
        BattleWorld.instance!.entityManager.Add<ChessMoveFlag>(s_cache[pointer]);
        SendChessChangeEvent(pointer, PlayerDataUpdateEvent.Type.Formation_Battle, PlayerDataUpdateEvent.OperateType.None);
        SendChessChangeEvent(pointer, PlayerDataUpdateEvent.Type.Formation_Hand, PlayerDataUpdateEvent.OperateType.None);
    }

    static void OnEquipInfoChanged(nint pointer)
    {
        var info = new ChessPresentation(pointer, false).info;
        if (BattleLogicHelper.GetPlayer((uint)info.owner_idx) is not { } owner)
            return;
        var change = new CharacterAttributeEvent
        {
            PlayerPresenter = owner.playerCPPCore,
            DataType = CharacterAttributeEvent.Type.EquipChange,
            Handle = info.character.handle,
            Pointer = pointer,
        };
        BattleLogicHelper.EventQueue.DispatchCharacterAttribute(ref change);
        Raise(owner, new PlayerDataUpdateEvent { DataType = PlayerDataUpdateEvent.Type.EquipChange });
    }

    static void SendShareEvent(nint pointer, PlayerDataUpdateEvent.Type type)
    {
        var info = new ChessPresentation(pointer, false).info;
        if (BattleLogicHelper.GetPlayer((uint)info.owner_idx) is { } owner)
            Raise(owner,
                new PlayerDataUpdateEvent { DataType = type, Pointer = pointer, Handle = info.character.handle,
                    ExData = info.character.id });
    }
}
