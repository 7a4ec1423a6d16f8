/*
 * Derives the asset name to load from a pool's key and the graphics quality. Init must come before
 * OnSetRenderLevel, because KeyFor builds on PoolKey. Each change starts from that key again, so
 * tags don't pile up.
 */
namespace Mirevo.Client.Render;

/// <summary>Loads the form of a template that suits the graphics quality.</summary>
abstract class QualityResStrategy : IResStrategy
{
    protected string PoolKey { get; private set; } = "";

    string _totalKey = "";

    /// <summary>
    /// Middle, High and Unknown get no tag: "a" stays "a", but becomes "a_q2" at VeryHigh.
    /// </summary>
    public static string TagOf(RenderLevel level) => level switch { RenderLevel.VeryHigh => "_q2", RenderLevel.Low => "_q0", _ => "" };

    public void Init(string poolKey) => PoolKey = _totalKey = poolKey;

    public string GetLoadAssetName() => _totalKey;

    public void OnSetRenderLevel(RenderLevel level) => _totalKey = KeyFor(level);

    protected abstract string KeyFor(RenderLevel level);

    public sealed class OfRoles : QualityResStrategy
    {
        protected override string KeyFor(RenderLevel level) => PoolKey + TagOf(level);
    }

    public sealed class OfEffects : QualityResStrategy
    {
        protected override string KeyFor(RenderLevel level) =>
            level == RenderLevel.Low ? LightEffects.KeyOf(PoolKey) : PoolKey;
    }
}
