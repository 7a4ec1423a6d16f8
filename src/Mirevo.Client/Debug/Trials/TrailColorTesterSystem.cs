namespace Mirevo.Client.Debug;

/// <summary>Counts the effects of a match when it is asked to: if there are more and more, somebody forgets to end them.</summary>
[NoAutoCreate, RunAlways]
public sealed class TrailColorTesterSystem : EntitySystem
{
    Query _effects = null!;

    public int Count { get; private set; }

    protected override void OnCreate() => _effects = Find().With<EffectLoadComplete>().Build();

    protected override void OnUpdate() => Count = _effects.Count;
}
