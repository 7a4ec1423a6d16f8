namespace Mirevo.Client.Battle;

public static partial class BattleCharacterBridge
{
    /// <summary>An item lets its wearer flash to another cell.</summary>
    const int FlashItem = 354049;

    /// <summary>In this melee, heroes drop items too.</summary>
    const uint LegendMode = 3;

    static void OnMoveTo(Entity entity, int x, int y)
    {
        var start = Entities.Get<Position>(entity).position with { Y = 0 };
        var target = new Vector3(x, 0, y);
        var isJump = Vector3.Distance(start, target) >= BattleConfig.Instance.JumpDistThresh / FixedMath.One;
        Go(entity, start, target, BattleContextData.MOVE_SPEED, isJump);
        SetAction(entity, isJump ? AnimationId.Action.JUMP : AnimationId.Action.MOVE);
    }

    static void OnFlashTo(Entity entity, int x, int y)
    {
        ShowFlash(entity);
        SetPosition(entity, new Vector3(x, 0, y));
        Entities.Remove<MoveDataKeepTime>(entity);
        ShowFlash(entity);
    }

    static void OnLaunched(Entity entity, int x, int y)
    {
        var start = Entities.Get<Position>(entity).position;
        Go(entity, start, new Vector3(x, start.Y, y), BattleContextData.MOVE_SPEED, isJump: true);
        SetAction(entity, AnimationId.Action.JUMP);
    }

    /// <param name="speed">Hundredths of a cell per second.</param>
    static void OnPushedAway(Entity entity, int speed, int x, int y) =>
        Go(entity, Entities.Get<Position>(entity).position with { Y = 0 }, new Vector3(x, 0, y), speed * .01f, isJump: false);

    static void Go(Entity entity, Vector3 start, Vector3 target, float speed, bool isJump)
    {
        if (isJump)
            Entities.Add(entity, new FireFallMoveData { initSpeed = -1 });
        Entities.Add(entity, new MoveData { startPosition = start, targetPostion = target });
        Entities.Add(entity, new MoveDataKeepTime { totalTime = speed > 0 ? Vector3.Distance(start, target) / speed : 0 });
    }

    static void OnLockTarget(Entity entity, Entity target)
    {
        var aim = Entities.TryGet<MoveData>(target, out var move) ? move.targetPostion : Entities.Get<Position>(target).position;
        Turn(entity, aim - Entities.Get<Position>(entity).position);
    }

    static void Turn(Entity entity, Vector3 direction)
    {
        ref var facing = ref Entities.Write<Rotate>(entity);
        facing.rotate = Facing.Along(direction with { Y = 0 });
        facing.version++;
    }

    static void Die(Entity entity)
    {
        SetAction(entity, AnimationId.Action.DEAD);
        Entities.Add<RemoveState>(entity);
        ref var health = ref Entities.Write<HPData>(entity);
        health.hp = 0;
        health.version++;
        SetPosition(entity, Entities.Get<Position>(entity).position with { Y = 0 });
        ShowShort(entity, DeathEffectTime, default, EffectBindSocket.None, DeathEffect, null, null);
    }

    static void OnCharacterDead(Entity entity)
    {
        Die(entity);
        if (BattleLogicHelper.CreateInfo?.Battle2ModeConfig?.Modeid == LegendMode)
            DropItems(entity, Native(entity).tag);
    }

    /// <param name="index">The creep's place in its round.</param>
    static void OnCreepDead(Entity entity, int index)
    {
        Die(entity);
        DropItems(entity, index);
    }

    static void DropItems(Entity entity, int dropIndex)
    {
        if (BattleLogicHelper.GetPlayer((uint)Entities.Get<AreaOwner>(entity).index) is { currentItemHandleMap.Count: > 0 } player)
            BattleWorld.instance!.groundItemSystem.PushShowGroundItem(dropIndex,
                (uint)BattleLogicHelper.Context.currentRound, player.playerCPPCore);
    }

    /// <summary>Another fighter takes its place.</summary>
    static void Leave(Entity entity)
    {
        Entities.Add<RemoveState>(entity);
        Entities.Remove<VisibleState>(entity);
    }

    static void ShowFlash(Entity entity)
    {
        if (!BattleCommandSystem.IsCatchingUp)
            EffectInfoCreatorManager.instance.CheckTiaoDaoProcess(FlashItem, Entities, entity);
    }
}
