namespace Mirevo.Client.Battle;

/// <summary>
/// Changes the effects when the graphics quality changes to or from the lowest, which has lighter ones. Figures stay, as all levels share
/// their files.
/// </summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleRefreshPerformerGroup))]
public sealed class BattleRenderLevelSystem : EntitySystem
{
    Query _effects = null!, _buffs = null!, _controlled = null!;
    EndOfFrameFreePoolSystem _freeSystem = null!;

    /// <summary>What the effects that are there were made for.</summary>
    RenderLevel _built;

    RenderLevel Wanted => RenderLevelManager.HasInstance ? RenderLevelManager.Instance.CurLevel : _built;

    protected override void OnCreate()
    {
        _effects = Find().With<AreaPerformerData, PoolNodePerformer>().Without<AutoDestroyKeepTime, ChessModelData>().Build();
        _buffs = Find().With<VisibleState, BuffPerformerType, EffectLoadComplete>().Without<RemoveState>().Build();
        _controlled = Find().With<RenderLevelData>().Without<RenderLevelDirtyFlag>().Build();
        _freeSystem = World.GetOrCreate<EndOfFrameFreePoolSystem>();
        _built = Wanted;
        UseFiles(); // it may have changed since the last match
    }

    protected override void OnUpdate()
    {
        if (_built == Wanted)
            return;
        var isOther = _built == RenderLevel.Low || Wanted == RenderLevel.Low;
        _built = Wanted;
        if (isOther)
            ChangeEffects();
        Entities.Add<RenderLevelDirtyFlag>(_controlled);
    }

    /// <summary>Short ones end. Those of buffs begin anew.</summary>
    void ChangeEffects()
    {
        World.GetOrCreate<AutoDestroySystem>().ForceClear(isManulRun: true);
        using var buffs = _buffs.ToList(Lifetime.Job);
        foreach (var effect in _effects.Each())
            if (buffs.AsSpan().Contains(Entities.Get<AreaPerformerData>(effect).attachEntity))
                _freeSystem.mainThreadFreeQueueNodes.Enqueue(effect);
        Entities.Remove<EffectLoadComplete>(buffs);
        UseFiles();
        MemoryControlSystem.Instance.ForceUnload();
    }

    void UseFiles() => PoolResProcessor.SetCurrentResKeyStage(_built == RenderLevel.Low ? 1 : 0);
}
