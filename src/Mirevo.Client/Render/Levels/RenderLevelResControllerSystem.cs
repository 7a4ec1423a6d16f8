/*
 * Keeps a strategy for each controlled pool and changes the asset name when the quality changes.
 * Initialize registers with RenderLevelManager and also copies its level, because registering only
 * brings later changes. AddAutoControlQualityPool attaches a strategy to a pool; SetRenderLevel
 * then updates them all, clears the pools whose asset name differs, and tells listeners last.
 */
namespace Mirevo.Client.Render;

/// <summary>Lets pools of figures and effects use files that match the graphics quality.</summary>
[AutoCreateSingleton]
public class RenderLevelResControllerSystem : ComponentSingleton<RenderLevelResControllerSystem>, IRenderLevelObject
{
    readonly List<(SceneObjectPool Pool, QualityResStrategy Strategy)> _controlled = [];
    RenderLevel _currentLevel;

    public enum StrategyType { ROLE, EFFECT }

    /// <summary>The flag tells whether some pools have to load anew.</summary>
    public Action<RenderLevel, bool>? renderLevelChanged { get; set; }

    public override void Initialize()
    {
        var levels = RenderLevelManager.Instance;
        levels.AddRenderLevelObject(this);
        AtEnd(() => levels.RemoveRenderLevelObject(this));
        _currentLevel = levels.CurLevel;
        When(SceneObjectPoolMgr.clearHandler, _controlled.Clear);
    }

    /// <summary>The pool of this key follows the graphics quality from now on.</summary>
    public void AddAutoControlQualityPool(string res, StrategyType type)
    {
        var pool = SceneObjectPoolMgr.GetPool(res);
        if (pool.resStrategy != null)
            return;
        QualityResStrategy strategy = type == StrategyType.ROLE ? new QualityResStrategy.OfRoles() : new QualityResStrategy.OfEffects();
        pool.SetResStrategy(strategy);
        // SetRenderLevel ignores an unchanged level, so a pool that joins now has to get the
        // present one here.
        strategy.OnSetRenderLevel(_currentLevel);
        _controlled.Add((pool, strategy));
    }

    public void SetRenderLevel(RenderLevel rLevel)
    {
        if (rLevel == _currentLevel)
            return;
        // Has to be worked out before _currentLevel is overwritten, since leaving Low or VeryHigh
        // counts as much as entering it. Middle to High gives false, High to VeryHigh true.
        var isClearPool = HasOwnFiles(rLevel) || HasOwnFiles(_currentLevel);
        _currentLevel = rLevel;
        foreach (var (pool, strategy) in _controlled)
        {
            var loaded = strategy.GetLoadAssetName();
            strategy.OnSetRenderLevel(rLevel);
            // From High to VeryHigh an effect pool keeps its name and its objects, while a role
            // pool gains "_q2" and is cleared.
            if (strategy.GetLoadAssetName() != loaded)
                pool.Clear();
        }
        if (isClearPool)
            MemoryControlSystem.Instance.ForceUnload();
        renderLevelChanged?.Invoke(rLevel, isClearPool);
    }

    public string GetRolePathForCurrentLevel(string poolKey) => poolKey + QualityResStrategy.TagOf(_currentLevel);

    /// <summary>Puts a new object in the place of one that was made for another quality.</summary>
    public Node QualityChangedReAlloc(Node node, string res)
    {
        if (SceneObjectPoolMgr.Alloc(res, node.Parent) is not { } made)
        {
            Log.Error("资源不存在：" + res);
            return node;
        }
        (made.LocalPosition, made.LocalScale, made.LocalRotation) = (node.LocalPosition, node.LocalScale, node.LocalRotation);
        if (made.Layer != node.Layer)
            made.SetLayer(node.Layer, withDescendants: true);
        // Comes last because the new object takes its parent, placement and layer from the old
        // one.
        node.Destroy();
        return made;
    }

    static bool HasOwnFiles(RenderLevel level) => level is RenderLevel.Low or RenderLevel.VeryHigh;
}
