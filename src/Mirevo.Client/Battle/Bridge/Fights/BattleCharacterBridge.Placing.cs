namespace Mirevo.Client.Battle;

public static partial class BattleCharacterBridge
{
    const int ItemSlots = 6;

    /// <summary>Seconds between two strikes of somebody without an attack.</summary>
    const float NoAttackCD = 1;

    static readonly Quaternion _halfTurn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);

    /// <summary>The fighter is complete and enters the board.</summary>
    static void OnCreateAt(Entity entity, int x, int y)
    {
        var fighter = Native(entity);
        var area = Entities.Get<AreaOwner>(entity).index;
        var row = BattleRows.GetCharaData((uint)fighter.id);
        var figure = BattleChessInfoConfigManager.instance!.FindIndexById(fighter.id);
        var owner = row.type is 2 or 3 ? fighter.player_index : LinkPiece(entity, fighter, area);
        Entities.Write<PlayerOwner>(entity).playerIndex = owner;
        Entities.Write<ChessInfoConfigIndex>(entity).configIndex = figure;
        Entities.Write<ConfigIndex>(entity).configIndex = BattleCharacterConfigManager.instance!.FindIndexById(fighter.id);
        if (figure >= 0)
            Entities.Write<CurrentModelPath>(entity).resPath =
                StringMap.Instance.GetKey(SkinHelper.GetChessSkinPathByConfigIndex(owner, figure));

        var isHome = BattleLogicHelper.GetPlayer((uint)area)!.playerCPPCore.isCurrentHome;
        var isOwn = fighter.player_index == area;
        Entities.Write<Position>(entity) = new Position { position = new Vector3(x, 0, y), version = 1 };
        Entities.Write<Rotate>(entity) = new Rotate { rotate = isHome == isOwn ? Quaternion.Identity : _halfTurn, version = 1 };
        Entities.Write<Scale>(entity) = new Scale { scale = Vector3.One, version = 1 };
        Entities.Write<ShowState>(entity) = new ShowState { isShow = true, version = 1 };
        SetStats(entity, row);
        SetSkills(entity, row);
        if (row.CheckSummonChess)
        {
            ShowEffect(EffectOf(entity, row.id), entity, entity, 0);
            Entities.Write<AnimationId>(entity) = new AnimationId { currentAction = AnimationId.Action.BORN, version = 1 };
            TravelLight.Arrive(entity);
        }
        TellPlayer(area, fighter.swigCPtr);
    }

    /// <summary>While the piece fights, the fighter is shown instead.</summary>
    /// <returns>Whose piece it is: that of the team mate for a copy.</returns>
    static int LinkPiece(Entity entity, BattleCharacter fighter, int area)
    {
        var handle = (uint)fighter.tag;
        if (!ChessBridge.s_Handle2Chess.TryGetValue(handle, out var piece))
            return fighter.player_index;
        if (BattleLogicHelper.GetPlayer((uint)fighter.player_index) is { } player
            && player.playerCPPCore.juntuan_atk_plus.TryGetValue(fighter.tag, out var more))
            Entities.Write<JunTuanAtkPlus>(entity).value = more;
        var source = ChessBridge.s_cache[piece];
        Entities.Write<OwnedChess>(entity).sourceChess = source;
        Entities.TryGet<BattleCharacterPerformerData>(source, out var fighters);
        if (fighter.player_index == area)
            fighters.selfPerformerEntity = entity;
        else
            fighters.enemyPerformerEntity = entity;
        Entities.Add(source, fighters);

        var info = new ChessPresentation(piece, false).info;
        return info.isShadowTarget && ChessBridge.s_Handle2Chess.TryGetValue((uint)info.share_src_handle, out var shared)
            ? new ChessPresentation(shared, false).info.owner_idx
            : fighter.player_index;
    }

    static void SetStats(Entity entity, in BattleCharacterData row)
    {
        Entities.Write<AttackMinMaxData>(entity) = new AttackMinMaxData { atk_max = row.atk_max, atk_min = row.atk_min, version = 1 };
        Entities.Write<AttackRangeData>(entity) = new AttackRangeData { atk_range = row.atk_range, version = 1 };
        Entities.Write<HPData>(entity) = new HPData { hp = row.hp, version = 1 };
        Entities.Write<HPMaxData>(entity) = new HPMaxData { hp_max = row.hp_max, version = 1 };
        Entities.Write<HPRecoverData>(entity) = new HPRecoverData { hp_recover = row.hp_recover, version = 1 };
        Entities.Write<MagicData>(entity) = new MagicData { magic = row.magic, version = 1 };
        Entities.Write<MagicMaxData>(entity) = new MagicMaxData { magic_max = row.magic_max, version = 1 };
        Entities.Write<MagicRecoverData>(entity) = new MagicRecoverData { magic_recover = row.magic_recover, version = 1 };
        Entities.Write<DefenceData>(entity) =
            new DefenceData { physic_defence = row.physic_defence, magic_defence = row.magic_defence, version = 1 };
        Entities.Write<DodgeData>(entity) = new DodgeData { dodge = (int)(row.dodge * 100), version = 1 };
        Entities.Write<HurtEarnMagicData>(entity).version = 1;
        Entities.Write<DamageEarnMagicData>(entity).version = 1;
    }

    static void SetSkills(Entity entity, in BattleCharacterData row)
    {
        Entities.Write<CurrentSkillId>(entity).skillId = row.skill_id;
        var skill = BattleRows.GetSkillData((uint)row.skill_id);
        if (skill.skill_category == SkillData.Type.RoleSkill)
        {
            Entities.Write<SkillCDData>(entity) = new SkillCDData { currentCD = Math.Max(0, skill.init_cd), version = 1 };
            Entities.Write<SkillTotalCDData>(entity) =
                new SkillTotalCDData { totalCDData = skill.init_cd > 0 ? skill.init_cd : skill.atk_cd, version = 1 };
        }
        var attack = BattleRows.GetSkillData((uint)row.normal_atk_id);
        if (attack.id == 0 || attack.skill_category == SkillData.Type.NormalAtk)
            Entities.Write<AttackCD>(entity) = new AttackCD { atc_cd = attack.id == 0 ? NoAttackCD : attack.atk_cd, version = 1 };
        var items = Entities.Buffer<EquipCDData>(entity);
        for (var i = 0; i < ItemSlots; i++)
            items.Add(new EquipCDData { version = 1 });
    }

    static void TellPlayer(int area, nint fighter)
    {
        var change = new PlayerDataUpdateEvent
        {
            DataType = PlayerDataUpdateEvent.Type.BattleState_Battle,
            OperateTp = PlayerDataUpdateEvent.OperateType.Add,
            PlayerPresenter = BattleLogicHelper.GetPlayer((uint)area)!.playerCPPCore,
            Pointer = fighter,
        };
        BattleLogicHelper.EventQueue.DispatchPlayerDataUpdateEvent(ref change);
    }
}
