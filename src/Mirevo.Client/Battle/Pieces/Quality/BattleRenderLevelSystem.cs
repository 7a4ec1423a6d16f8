namespace Mirevo.Client.Battle;

/// <summary>
/// Makes all figures and effects anew when the graphics quality changes to or from the lowest, which has files of its own.
/// </summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleRefreshPerformerGroup))]
public sealed class BattleRenderLevelSystem : EntitySystem
{
    Query _shown = null!, _figures = null!, _controlled = null!;

    /// <summary>What the figures that are there were made for.</summary>
    RenderLevel _built;

    RenderLevel Wanted => RenderLevelManager.HasInstance ? RenderLevelManager.Instance.CurLevel : _built;

    protected override void OnCreate()
    {
        _shown = Find().With<VisibleState, PerformerResLoadEnable, SinglePerformerData>().Build();
        _figures = Find().With<CharacterPerformer, PoolNodePerformer>().Build();
        _controlled = Find().With<RenderLevelData>().Without<RenderLevelDirtyFlag>().Build();
        _built = Wanted;
        UseFiles(); // it may have changed since the last match
    }

    protected override void OnUpdate()
    {
        if (_built == Wanted)
            return;
        var isRebuilt = _built == RenderLevel.Low || Wanted == RenderLevel.Low;
        _built = Wanted;
        if (isRebuilt)
            Rebuild();
        else
            Entities.Add<RenderLevelDirtyFlag>(_controlled);
    }

    void Rebuild()
    {
        World.GetOrCreate<AutoDestroySystem>().ForceClear(isManulRun: true);
        using var shown = _shown.ToList(Lifetime.Job);
        Entities.Remove<VisibleState>(shown);
        Entities.Remove<SinglePerformerData>(shown);
        Entities.Add<VisibleDirtyFlag>(shown);
        foreach (var model in _figures.Each())
            Entities.GetObject<Node>(model).DestroyNow();
        World.GetOrCreate<BattleShopUINodeSystem>().checkRefresh = true;
        UseFiles();
        MemoryControlSystem.Instance.ForceUnload();
    }

    void UseFiles() => PoolResProcessor.SetCurrentResKeyStage(_built == RenderLevel.Low ? 1 : 0);
}
