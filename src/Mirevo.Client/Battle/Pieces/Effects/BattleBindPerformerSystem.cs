namespace Mirevo.Client.Battle;

/// <summary>Puts effects on the figures of pieces, as soon as both are there.</summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleChessInfoSystem))]
[RunBefore(typeof(BattleAreaPerfomerClearSystem))]
public sealed partial class BattleBindPerformerSystem : EntitySystem
{
    readonly List<BindNode> _nodes = [];
    readonly List<Entity> _trails = [];
    ulong _lastHandle;
    CreateSceneObjectExFromPool<BindNode> _createAction = null!;
    EndOfFrameFreePoolSystem _freeSystem = null!;
    BattleResControlEndOfFrame _commands = null!;

    public delegate void OnCreateComplete(Entity effectEntity, object? userData);

    /// <summary>Puts an effect where a part of the figure is now.</summary>
    /// <param name="autoDestroyTime">Seconds that it lives; 0 for as long as what it shows.</param>
    public void PushEffectCreate(Entity heroEntity, EffectBindSocket type, bool isAttachScale, string resEffect, float autoDestroyTime) =>
        Push(new() { heroEntity = heroEntity, cmdType = Type.CREATE, bindType = type, isAttachScale = isAttachScale, isPush = true,
            resEffect = resEffect, keepTime = autoDestroyTime });

    /// <inheritdoc cref="PushEffectCreate(Entity, EffectBindSocket, bool, string, float)"/>
    public void PushEffectCreate(Entity heroEntity, EffectBindSocket type, bool isAttachScale, Entity targetEntity,
        float autoDestroyTime) =>
        Push(new() { heroEntity = heroEntity, cmdType = Type.CREATE, bindType = type, isAttachScale = isAttachScale, isPush = true,
            targetEntity = targetEntity, keepTime = autoDestroyTime });

    /// <summary>An effect that follows the figure for some seconds.</summary>
    public void PushAutoDestroyCharacterBindEffect(Entity heroEntity, AttachTargetType attachType, EffectBindSocket type,
        string resEffect, Vector3 offset, float keepTime, int attachFlag, object? userData, OnCreateComplete? createComplete) => Push(new()
    {
        heroEntity = heroEntity, attchType = attachType, bindType = type, isPush = true, resEffect = resEffect,
        offset = offset, keepTime = keepTime, attachFlag = attachFlag, userData = userData, loadComplete = createComplete,
    });

    /// <summary>An effect that stays until <see cref="RemoveBindEffect"/>, whatever figure is shown.</summary>
    /// <param name="offset">Ignored: the effect is where the socket is.</param>
    /// <returns>Never 0.</returns>
    public ulong AddCharacterBindEffect(Entity heroEntity, AttachTargetType attachType, EffectBindSocket type, string resEffect,
        Vector3 offset, int attachFlag, OnCreateComplete? createComplete)
    {
        var node = new BindNode { heroEntity = heroEntity, attchType = attachType, bindType = type, resEffect = resEffect,
            attachFlag = attachFlag, loadComplete = createComplete };
        Push(node);
        return node.index = ++_lastHandle;
    }

    /// <param name="offset">Ignored: the effect is where the socket is.</param>
    /// <param name="destroyTime">Seconds, if it is to end by itself.</param>
    public void PushBindEffect(Entity heroEntity, AttachTargetType attachType, EffectBindSocket type,
        Entity effectTarget, Vector3 offset, bool isAutoDestroy, float destroyTime, int attachFlag) =>
        Push(new() { heroEntity = heroEntity, attchType = attachType, bindType = type, isPush = true, targetEntity = effectTarget,
            keepTime = isAutoDestroy ? destroyTime : 0, attachFlag = attachFlag });

    /// <inheritdoc cref="PushBindEffect(Entity, AttachTargetType, EffectBindSocket, Entity, Vector3, bool, float, int)"/>
    public void PushBindEffect(Entity heroEntity, AttachTargetType attachType, EffectBindSocket type,
        string resName, Vector3 offset, bool isAutoDestroy, float destroyTime, int attachFlag) =>
        Push(new() { heroEntity = heroEntity, attchType = attachType, bindType = type, isPush = true, resEffect = resName,
            keepTime = isAutoDestroy ? destroyTime : 0, attachFlag = attachFlag });

    /// <summary>Ends a lasting effect. Does nothing the second time.</summary>
    public void RemoveBindEffect(ulong handle)
    {
        foreach (var node in _nodes)
            if (handle != 0 && node.index == handle)
                node.isOver = true;
    }

    protected override void OnCreate()
    {
        _createAction = new(Entities, Begin);
        _freeSystem = World.GetOrCreate<EndOfFrameFreePoolSystem>();
        _commands = World.GetOrCreate<BattleResControlEndOfFrame>();
    }

    protected override void OnUpdate()
    {
        for (int i = 0, count = _nodes.Count; i < count; i++) // those that come meanwhile wait for the next frame
            if (!_nodes[i].isOver)
                Step(_nodes[i]);
        _createAction.Run();
        foreach (var entity in _trails)
            Entities.Add<FXClearEnable>(entity);
        _trails.Clear();
        DropEnded();
    }

    void Push(BindNode node)
    {
        _nodes.Add(node);
        if (node.cmdType == Type.BIND && Entities.Exists(node.targetEntity))
            _commands.AddComponent<DisableRefreshTrans>(node.targetEntity, false);
    }

    void Step(BindNode node)
    {
        var isMade = Entities.Exists(node.targetEntity);
        if (Entities.Exists(node.heroEntity))
        {
            if (!Entities.TryGet<SinglePerformerData>(node.heroEntity, out var shown))
            {
                if (node.cmdType != Type.CREATE || !isMade)
                    return;
                ClearTrails(node.targetEntity);
            }
            else if (!Entities.Exists(shown.model))
                return;
            else if (string.IsNullOrEmpty(node.resEffect))
            {
                if (isMade)
                    ProcessNode(node, node.targetEntity, shown.model);
            }
            else
            {
                if (isMade)
                    return;
                var pooled = PoolResProcessor.AllocateNodeAsync(node.resEffect).asset;
                if (pooled.node == null)
                    return;
                _createAction.Add(pooled, node);
            }
        }
        node.isOver |= node.isPush;
    }

    void Begin(ref Entity effect, ref BindNode node)
    {
        ProcessNode(node, effect, Entities.Get<SinglePerformerData>(node.heroEntity).model);
        if (node.cmdType == Type.BIND)
            _commands.AddComponent<DisableRefreshTrans>(effect, false);
    }

    void DropEnded()
    {
        var kept = 0;
        for (var i = 0; i < _nodes.Count; i++)
        {
            var node = _nodes[i];
            if (!node.isOver)
                _nodes[kept++] = node;
            else if (!node.isPush && Entities.Exists(node.targetEntity))
                _freeSystem.mainThreadFreeQueueNodes.Enqueue(node.targetEntity);
        }
        _nodes.RemoveRange(kept, _nodes.Count - kept);
    }
}
