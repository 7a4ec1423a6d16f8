namespace Mirevo.Client.Battle;

/// <summary>Puts the effects of a fighter's buffs on its new figure. Only runs when somebody has changed.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleEnterGroup))]
[RunAfter(typeof(BattleCommandSystem))]
public sealed class BattleBuffEffectInfoClearSystem : EntitySystem
{
    Query _clearGroup = null!;
    Entity _compareEntity;

    /// <summary>Null before the first match.</summary>
    public static BattleBuffEffectInfoClearSystem? s_instance { get; private set; }

    public void OnCharacterChangedMesh(Entity compareEntity)
    {
        _compareEntity = compareEntity;
        Enabled = true;
        Update();
    }

    protected override void OnCreate()
    {
        s_instance = this;
        _clearGroup = Find().With<BuffEffectInfoTarget, VisibleState>().Build();
    }

    protected override void OnUpdate()
    {
        Enabled = false;
        if (_compareEntity == default)
            return;
        using var buffs = new RawList<Entity>(Lifetime.Job);
        foreach (var entity in _clearGroup.Each())
            if (Entities.Get<BuffEffectInfoTarget>(entity).characterEntity == _compareEntity)
                buffs.Add(entity);
        _compareEntity = default;
        if (buffs.Count == 0)
            return;
        Entities.Remove<VisibleState>(buffs);
        World.GetOrCreate<BattleNormalEffectInfoSystem>().Update();
        World.GetOrCreate<BattleAreaPerfomerClearSystem>().Update();
        World.GetOrCreate<EndOfFrameFreePoolSystem>().Update();
        Entities.Add<VisibleDirtyFlag>(buffs); // visible again soon, with effects on the new figure
    }

    protected override void OnDestroy() => s_instance = null;
}
