namespace Mirevo.Client.Battle;

/// <summary>Puts bars above the fighters and keeps them right.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleChessInfoSystem))]
public sealed partial class BattleChessCharacterHPSpriteSystem : EntitySystem
{
    const string HP_RES_NAME = "UI/Templates/Battle/Common/Templates/UnitHud2";
    const int Trailing = 0, Mana = 1, CoolDown = 2;

    /// <summary>Around friends and foes, and friends of those who see no green.</summary>
    static readonly Color?[] _lines = [null, Palette.Of("coral-1"), null];

    Query _createGroup = null!, _runGroup = null!, _deleteGroup = null!, _deadGroup = null!;
    CreateSceneObjectExFromPool<Entity> _createHP = null!;
    CreateSceneObjectExSimple<(ChessCharacterHPSpritePerformer Bar, int Part)> _createSubSprites = null!;
    EndOfFrameFreePoolSystem _freeSystem = null!;
    BattleResControlEndOfFrame _commands = null!;

    protected override void OnCreate()
    {
        _createGroup = Find().With<CharacterPerformer, AreaPerformerData>().Without<DeadData, HPSprite>().Build();
        _runGroup = Find().With<ChessCharacterHPSpritePerformer>().Build();
        _deleteGroup = Find().With<HPSprite>().Without<AreaPerformerData>().Build();
        _deadGroup = Find().With<HPSprite, DeadData>().Build();
        _createHP = new(Entities, Begin);
        _createSubSprites = new(Entities, BeginPart);
        _freeSystem = World.GetOrCreate<EndOfFrameFreePoolSystem>();
        _commands = World.GetOrCreate<BattleResControlEndOfFrame>();
    }

    protected override void OnUpdate()
    {
        if (BattleWorld.instance is { battleClientData.currentLockPlayer: not -1, cppCoreDefine.presentationRoot: { swigCPtr: not 0 } game }
            && game.currentPhase != ERoundPhase.RP_BUILD_FORMATION)
        {
            if (Camera.Main != null)
                foreach (var model in _createGroup.Each())
                    Ask(model);
            _createHP.Run();
            _createSubSprites.Run();
            foreach (var chunk in _runGroup)
                foreach (var bar in chunk.Objects<ChessCharacterHPSpritePerformer>())
                    if (bar is { IsDestroyed: false })
                        Refresh(bar);
        }
        foreach (var model in _deadGroup.Each())
            End(model);
        foreach (var model in _deleteGroup.Each())
            End(model);
    }

    /// <summary>Only fighters have one: pieces have no object of the fight behind them.</summary>
    void Ask(Entity model)
    {
        if (!Entities.Has<CPPPtr>(Entities.Get<AreaPerformerData>(model).attachEntity))
            return;
        var pooled = PoolResProcessor.AllocateNodeAsync(HP_RES_NAME).asset;
        if (pooled.node != null)
            _createHP.Add(pooled, model);
    }

    void Begin(ref Entity made, ref Entity model)
    {
        var (bar, fighter) =
            (Entities.GetObject<ChessCharacterHPSpritePerformer>(made)!, Entities.Get<AreaPerformerData>(model).attachEntity);
        BattleCharacterConfigManager.TryGetRowOf(fighter, Entities, out var row);
        var hasMana = row.magic_max >= 1;
        bar.attachEntity = fighter;
        bar.Node.Rotation = Camera.Main!.Node.Rotation;
        bar.hpSprite.SetSprite(bar.hpImages.ElementAtOrDefault(ImageOf(fighter)));
        bar.ShowStar(row.star - 1);
        ShowSide(model, _lines[ImageOf(fighter)]);
        bar.mpSprite.SetActive(hasMana);
        bar.bgTransform.LocalScale = bar.bgTransform.LocalScale with { Y = hasMana ? bar.heightScale.X : bar.heightScale.Y };
        bar.cdSprite.LocalPosition = bar.cdSprite.LocalPosition with { Y = hasMana ? bar.cdYOffset.X : bar.cdYOffset.Y };

        var follower = Entities.AddOrGetComponentObject<AttachBonePositionComponent>(made);
        (follower.attachTransform, follower.flag) = (Entities.GetObject<CharacterPerformer>(model)!.Node,
            (int)AttachBonePositionComponent.AttachFlag.POSITION_SHIFT);
        (bar.follower, bar.headRoom) = (follower, HeadRoomOf(follower.attachTransform));
        _createSubSprites.Add(bar.decHPSprite, (bar, Trailing));
        if (hasMana)
            _createSubSprites.Add(bar.mpSprite, (bar, Mana));
        _createSubSprites.Add(bar.cdSprite, (bar, CoolDown));
        _commands.AddComponentData(model, new HPSprite { spEntity = made }, false);
    }

    void BeginPart(ref Entity made, ref (ChessCharacterHPSpritePerformer Bar, int Part) owner)
    {
        owner.Bar.spEntityComArray[owner.Part] = made;
        if (owner.Part == CoolDown)
            CommonHelper.SetEntityShowEnable(made, Entities, false);
    }

    /// <summary>Friends of the player being watched, or foes. Creeps belong to nobody.</summary>
    int ImageOf(Entity fighter)
    {
        const int Friend = 0, Foe = 1, FriendInBlue = 2;
        var owner = BattleLogicHelper.GetPlayer((uint)new BattleCharacter(Entities.Get<CPPPtr>(fighter).cppPointer, false).player_index);
        if (owner == null
            || owner.CampId != BattleLogicHelper.GetPlayer((uint)BattleWorld.instance!.battleClientData.currentLockPlayer)?.CampId)
            return Foe;
        return GameSettings.Instance.AchromatopsiaOn ? FriendInBlue : Friend;
    }

    void ShowSide(Entity model, Color? side)
    {
        if (Entities.GetObject<Node>(model)?.GetBelow<SkinRenderer>() is { } figure)
            figure.OutlineColor = side;
    }

    void End(Entity model)
    {
        ShowSide(model, null);
        _freeSystem.mainThreadFreeQueueNodes.Enqueue(Entities.Get<HPSprite>(model).spEntity);
        _commands.RemoveComponent<HPSprite>(model, false);
    }
}
