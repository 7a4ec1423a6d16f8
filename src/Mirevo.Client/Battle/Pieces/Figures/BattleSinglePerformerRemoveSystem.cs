namespace Mirevo.Client.Battle;

/// <summary>What is not shown any more has no figure.</summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleAreaPerformerVisbleSystem))]
[RunBefore(typeof(BattleAreaPerfomerClearSystem))]
public sealed class BattleSinglePerformerRemoveSystem : EntitySystem
{
    Query _hidden = null!;

    protected override void OnCreate() => _hidden = Find().With<SinglePerformerData>().Without<VisibleState>().Build();

    protected override void OnUpdate()
    {
        if (!_hidden.IsEmpty)
            Entities.Remove<SinglePerformerData>(_hidden);
    }
}
