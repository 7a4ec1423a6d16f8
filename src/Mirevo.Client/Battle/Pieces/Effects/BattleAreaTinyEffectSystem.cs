namespace Mirevo.Client.Battle;

/// <summary>Short effects on fighters and boards, such as the number of a critical blow.</summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleAreaPerformerVisbleSystem))]
[RunBefore(typeof(BattleAreaPerfomerClearSystem))]
public sealed class BattleAreaTinyEffectSystem : EntitySystem
{
    /// <summary>What to call for the elements of each entity, in their order.</summary>
    static readonly Dictionary<Entity, List<(object? Data, BattleBindPerformerSystem.OnCreateComplete? Callback)>> _callback = [];

    Query _shown = null!, _all = null!;
    Archetype _loaderType = null!;
    BattleBindPerformerSystem _binding = null!;

    /// <summary>Null before the first match.</summary>
    public static BattleAreaTinyEffectSystem? s_instance { get; private set; }

    /// <param name="Time">Seconds.</param>
    /// <param name="Position">Relative to the parent.</param>
    public readonly record struct AreaEffect(string Res, float Time, Node? Parent, Vector3 Position, Vector3 Scale, Quaternion Rotation);

    public List<AreaEffect> areaEffectQueue { get; set; } = [];

    /// <summary>Does nothing for what nobody sees.</summary>
    /// <param name="autoKeepTime">Seconds.</param>
    /// <param name="isBillboard">Doesn't turn with the figure.</param>
    public static void PushTinyInfo(EntityManager entityManager, Entity entity, float autoKeepTime, Vector3 offsetPosition,
        EffectBindSocket attachPos, string resPath,
        bool isBillboard, object? userData, BattleBindPerformerSystem.OnCreateComplete? callback)
    {
        if (!entityManager.Has<VisibleState>(entity))
            return;
        entityManager.Add<TinyInfo>(entity);
        entityManager.Buffer<TinyInfo>(entity).Add(new TinyInfo
        {
            autoKeepTime = autoKeepTime, offsetPosition = offsetPosition, attachPos = attachPos, isBillboard = isBillboard,
            resPath = StringMap.Instance.GetKey(resPath),
        });
        if (!_callback.TryGetValue(entity, out var callbacks))
            _callback[entity] = callbacks = [];
        callbacks.Add((userData, callback));
    }

    protected override void OnCreate()
    {
        s_instance = this;
        _shown = Find().With<TinyInfo, VisibleState>().Build();
        _all = Find().With<TinyInfo>().Build();
        _loaderType = Entities.GetArchetype(ComponentType.Of<AutoLoadNode>(), ComponentType.Of<AutoLoadNodeParent>(),
            ComponentType.Of<AutoDestroyKeepTime>());
        _binding = World.GetOrCreate<BattleBindPerformerSystem>();
    }

    protected override void OnUpdate()
    {
        if (!_all.IsEmpty)
        {
            foreach (var entity in _shown.Each())
                Bind(entity);
            Entities.Remove<TinyInfo>(_all);
        }
        _callback.Clear();
        foreach (var effect in areaEffectQueue)
            Load(effect);
        areaEffectQueue.Clear();
    }

    protected override void OnDestroy() => s_instance = null;

    void Bind(Entity entity)
    {
        var (infos, callbacks) = (Entities.Buffer<TinyInfo>(entity), _callback.GetValueOrDefault(entity));
        for (var i = 0; i < infos.Count; i++)
        {
            var (data, callback) = callbacks != null && i < callbacks.Count ? callbacks[i] : default;
            _binding.PushAutoDestroyCharacterBindEffect(entity, AttachTargetType.KeepWorld, infos[i].attachPos,
                StringMap.Instance.GetValue(infos[i].resPath),
                infos[i].offsetPosition, infos[i].autoKeepTime,
                infos[i].isBillboard
                    ? (int)AttachBonePositionComponent.AttachFlag.POSITION_SHIFT : AttachBonePositionComponent.FollowAll, data, callback);
        }
    }

    void Load(in AreaEffect effect)
    {
        var loader = Entities.Create(_loaderType);
        Entities.Write<AutoDestroyKeepTime>(loader) = new AutoDestroyKeepTime { destroyTime = effect.Time, isUsedPool = true };
        Entities.Write<AutoLoadNode>(loader) = new AutoLoadNode
        {
            isAutoDestroyLoadComplete = true, resPath = StringMap.Instance.GetKey(effect.Res), position = effect.Position,
            scale = effect.Scale, rotate = effect.Rotation,
        };
        if (effect.Parent != null)
            Entities.Write<AutoLoadNodeParent>(loader).parentHandle = EntityComponentObjectManager.instance.Push(effect.Parent);
    }
}
