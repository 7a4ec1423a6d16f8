using ChessInfo = Mirevo.Client.NativeBinding.ChessInfo;

namespace Mirevo.Client.Battle;

/// <summary>
/// Gives each piece that stands on a board or a bench a thing that shows it, and moves it along. While a fight is shown, its fighters
/// take the place of the pieces on the board.
/// </summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleInfoChangedGroup))]
public sealed partial class BattleChessVisibleSystem : EntitySystem
{
    /// <summary>In seconds: a new piece on the bench grows to its size.</summary>
    const float BenchTime = .15f;

    /// <summary>The components of what shows a piece.</summary>
    public static Archetype s_refCharacterType = null!;

    readonly List<Entity> _born = [];
    Query _unseen = null!, _shown = null!, _gone = null!, _moved = null!, _all = null!;
    BattleInfoChangedEndOfFrame _commands = null!;

    protected override void OnCreate()
    {
        _unseen = Find().With<Chess, CPPPtr>().Without<ChessCharacterData, BattleCharacterPerformerData>().Build();
        _shown = Find().With<Chess, CPPPtr, ChessCharacterData>().Build();
        _gone = Find().With<ChessCharacterData>().Without<Chess>().Build();
        _moved = Find().With<ChessCharacterData, CPPPtr, ChessMoveFlag>().Build();
        _all = Find().With<CPPPtr, Chess>().Build();
        _commands = World.GetOrCreate<BattleInfoChangedEndOfFrame>();
        _sharedChessType = Entities.GetArchetype(ComponentType.Of<CPPPtr>(), ComponentType.Of<Chess>());
        s_refCharacterType = Entities.GetArchetype(ComponentType.Of<AreaOwner>(), ComponentType.Of<ChessInfoConfigIndex>(),
            ComponentType.Of<PerformerResLoadEnable>(), ComponentType.Of<CharacterPerformerType>(), ComponentType.Of<CurrentModelPath>(),
            ComponentType.Of<Position>(), ComponentType.Of<Rotate>(), ComponentType.Of<Scale>(), ComponentType.Of<AnimationId>(),
            ComponentType.Of<RefreshTrans>(), ComponentType.Of<ShaderId>(), ComponentType.Of<ConfigIndex>(),
            ComponentType.Of<ChessPerformer>(), ComponentType.Of<OwnedChess>(), ComponentType.Of<PlayerOwner>(),
            ComponentType.Of<ChessForecastData>());
    }

    protected override void OnUpdate()
    {
        CheckPlayers();
        RepeatBirths();
        EndShared();
        EndGone();
        if (BattleWorld.instance?.cppCoreDefine?.presentationRoot is not { swigCPtr: not 0 } game)
            return;
        CheckChess();
        CreateSharedChess();
        var phase = game.currentPhase;
        CreateChessPerformerData(phase);
        if (phase == ERoundPhase.RP_AFTER_BATTLE || World.Get<BattleCommandSystem>() is { isVideoReady: true })
            HideBoard();
    }

    static ChessInfo InfoOf(in CPPPtr piece) => new ChessPresentation(piece.cppPointer, false).info;

    static int FigureOf(in ChessInfo info) => BattleChessInfoConfigManager.instance?.FindIndexById((ulong)info.character.id) ?? -1;

    /// <summary>A figure that appears in the same frame would miss the first one.</summary>
    void RepeatBirths()
    {
        foreach (var entity in _born)
            if (Entities.TryGet<AnimationId>(entity, out var animation) && animation.currentAction == AnimationId.Action.BORN)
                Entities.Write<AnimationId>(entity).version++;
        _born.Clear();
    }

    void EndGone()
    {
        foreach (var entity in _gone.Each())
            Hide(entity);
    }

    void Hide(Entity piece)
    {
        Entities.Destroy(Entities.Get<ChessCharacterData>(piece).chessDataEntity);
        Entities.Remove<ChessCharacterData>(piece);
    }

    void CheckChess()
    {
        foreach (var piece in _moved.Each())
        {
            var (shown, info) = (Entities.Get<ChessCharacterData>(piece).chessDataEntity, InfoOf(Entities.Get<CPPPtr>(piece)));
            if (Entities.TryGet<ChessInfoConfigIndex>(shown, out var figure) && figure.configIndex != FigureOf(info))
            {
                HideShared(Entities.Get<CPPPtr>(piece).cppPointer);
                Hide(piece); // it has another star, and gets another figure
            }
            else if (Entities.Has<Position>(shown))
                Move(shown, info);
            Entities.Remove<ChessMoveFlag>(piece);
        }
    }

    void Move(Entity entity, in ChessInfo info)
    {
        ref var animation = ref Entities.Write<AnimationId>(entity);
        ref var kind = ref Entities.Write<RefreshTrans>(entity);
        ref var place = ref Entities.Write<Position>(entity);
        var isPlaced = info.position == EChessPosition.ECP_Board && kind.type == RefreshTrans.Type.BAG;
        animation = new AnimationId { currentAction = isPlaced ? AnimationId.Action.BORN : AnimationId.Action.IDLE,
            version = (byte)(animation.version + 1) };
        if (isPlaced)
            _born.Add(entity);
        (place, kind) = (PlaceOf(info, (byte)(place.version + 1)), KindOf(info));
    }

    static RefreshTrans KindOf(in ChessInfo info) =>
        new() { type = info.position == EChessPosition.ECP_Board ? RefreshTrans.Type.SCENE_GRID : RefreshTrans.Type.BAG };

    static Position PlaceOf(in ChessInfo info, byte version) =>
        new() { position = info.position == EChessPosition.ECP_Board
            ? new Vector3(info.x, 0, info.y) : new Vector3(info.bagidx), version = version };

    void CreateChessPerformerData(ERoundPhase phase)
    {
        if (_unseen.IsEmpty)
            return;
        using var admitted = new RawList<Entity>(Lifetime.Job);
        foreach (var chunk in _unseen)
        {
            var chess = chunk.Read<Chess>();
            var pieces = chunk.Read<CPPPtr>();
            for (var i = 0; i < pieces.Length; i++)
                if (IsAdmitted(chess[i], pieces[i], phase) && FigureOf(InfoOf(pieces[i])) >= 0)
                    admitted.Add(chunk.Entities[i]);
        }
        if (admitted.Count == 0)
            return;
        using var made = new RawArray<Entity>(admitted.Count, Lifetime.Job);
        Entities.Create(s_refCharacterType, made.AsSpan());
        for (var i = 0; i < admitted.Count; i++)
            Fill(made[i], admitted[i]);
        Entities.Remove<ChessBornFlag>(admitted);
    }

    static bool IsAdmitted(in Chess chess, in CPPPtr piece, ERoundPhase phase) => chess.isSharedPosition || phase switch
    {
        ERoundPhase.RP_BUILD_FORMATION => true,
        ERoundPhase.RP_PREPARE_BATTLE or ERoundPhase.RP_BATTLE or ERoundPhase.RP_AFTER_BATTLE =>
            InfoOf(piece).position == EChessPosition.ECP_Bag,
        _ => false,
    };

    void Fill(Entity entity, Entity piece)
    {
        var (chess, info, isBorn) = (Entities.Get<Chess>(piece), InfoOf(Entities.Get<CPPPtr>(piece)), Entities.Has<ChessBornFlag>(piece));
        var (id, isOnBoard) = ((ulong)info.character.id, info.position == EChessPosition.ECP_Board && !chess.isSharedPosition);
        var (owner, figure) = (isOnBoard ? OwnerOf(info) : info.owner_idx, FigureOf(info));
        var isDropped = isBorn && isOnBoard;
        if (isDropped)
            _born.Add(entity);

        Entities.Write<AreaOwner>(entity).index = chess.ownerId;
        Entities.Write<PlayerOwner>(entity).playerIndex = owner;
        Entities.Write<OwnedChess>(entity).sourceChess = piece;
        Entities.Write<ChessInfoConfigIndex>(entity).configIndex = figure;
        Entities.Write<ConfigIndex>(entity).configIndex = BattleCharacterConfigManager.instance?.FindIndexById(id) ?? -1;
        Entities.Write<CurrentModelPath>(entity).resPath =
            StringMap.Instance.GetKey(SkinHelper.GetChessSkinPathByConfigIndex(owner, figure));
        Entities.Write<Rotate>(entity) = new Rotate { rotate = Quaternion.Identity, version = 1 };
        Entities.Write<Scale>(entity) = new Scale { scale = Vector3.One, version = 1 };
        Entities.Write<AnimationId>(entity) = new AnimationId { currentAction = isDropped
            ? AnimationId.Action.BORN : AnimationId.Action.IDLE, version = 1 };
        Entities.Write<Position>(entity) = chess.isSharedPosition
            ? new Position { position = new Vector3(info.share_slot_idx), version = 1 } : PlaceOf(info, 1);
        Entities.Write<RefreshTrans>(entity) = chess.isSharedPosition ? SharedKindOf(chess.ownerId) : KindOf(info);
        if (isOnBoard)
            Entities.Write<ShaderId>(entity) = new ShaderId { currentType = info.isShadowTarget
                ? ShaderId.Type.ALPHA : ShaderId.Type.NORMAL, version = 1 };
        if (isBorn && info.owner_idx == BattleWorld.instance!.battleClientData.currentLockPlayer)
            Entities.Singleton<PlayShowUpAudio>().targetEntity = entity;
        _commands.AddComponentData(piece, new ChessCharacterData { chessDataEntity = entity }, false);
        if (isBorn && !isOnBoard && !chess.isSharedPosition)
            TravelLight.Arrive(entity, BenchTime);
    }

    void HideBoard()
    {
        foreach (var entity in _shown.Each())
            if (!Entities.Get<Chess>(entity).isSharedPosition && InfoOf(Entities.Get<CPPPtr>(entity)).position == EChessPosition.ECP_Board)
                Hide(entity);
    }
}
