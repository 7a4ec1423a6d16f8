namespace Mirevo.Client.Battle;

/// <summary>Makes all figures and effects anew when the graphics quality changes to or from the lowest, which has files of its own.</summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleRefreshPerformerGroup))]
public sealed class BattleRenderLevelSystem : EntitySystem
{
    Query _shown = null!, _figures = null!, _controlled = null!;
    Sinker? _sinker;

    protected override void OnCreate()
    {
        _shown = Find().With<VisibleState, PerformerResLoadEnable, SinglePerformerData>().Build();
        _figures = Find().With<CharacterPerformer, PoolNodePerformer>().Build();
        _controlled = Find().With<RenderLevelData>().Without<RenderLevelDirtyFlag>().Build();
        if (!RenderLevelManager.HasInstance) return;
        _sinker = new Sinker(RenderLevelManager.Instance.CurLevel);
        RenderLevelManager.Instance.AddRenderLevelObject(_sinker);
        if (_sinker.Built == RenderLevel.Low) PoolResProcessor.SetCurrentResKeyStage(1);
    }

    protected override void OnUpdate()
    {
        if (_sinker is not { } sinker || sinker.Built == sinker.Wanted) return;
        var isRebuilt = sinker.Built == RenderLevel.Low || sinker.Wanted == RenderLevel.Low;
        sinker.Built = sinker.Wanted;
        if (isRebuilt) Rebuild(sinker.Wanted);
        else Entities.Add<RenderLevelDirtyFlag>(_controlled);
    }

    protected override void OnDestroy()
    {
        if (_sinker != null && RenderLevelManager.HasInstance) RenderLevelManager.Instance.RemoveRenderLevelObject(_sinker);
    }

    void Rebuild(RenderLevel level)
    {
        World.GetOrCreate<AutoDestroySystem>().ForceClear(isManulRun: true);
        using var shown = _shown.ToList(Lifetime.Job);
        Entities.Remove<VisibleState>(shown);
        Entities.Remove<SinglePerformerData>(shown);
        Entities.Add<VisibleDirtyFlag>(shown);
        foreach (var model in _figures.Each()) Entities.GetObject<Node>(model).DestroyNow();
        World.GetOrCreate<BattleShopUINodeSystem>().checkRefresh = true;
        PoolResProcessor.SetCurrentResKeyStage(level == RenderLevel.Low ? 1 : 0);
        MemoryControlSystem.Instance.ForceUnload();
    }

    sealed class Sinker(RenderLevel level) : IRenderLevelObject
    {
        /// <summary>What the figures that are there were made for.</summary>
        public RenderLevel Built { get; set; } = level;

        public RenderLevel Wanted { get; private set; } = level;

        public void SetRenderLevel(RenderLevel rLevel) => Wanted = rLevel;
    }
}
