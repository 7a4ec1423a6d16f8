/*
 * Clears both sorts of trail on each entity flagged with FXClearEnable, then takes the flag off.
 */
namespace Mirevo.Client.Battle;

/// <summary>Lets trails begin where their effect has just been put.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleRefreshPerformerGroup))]
[RunAfter(typeof(BattleRefreshTransformSystem))]
public sealed class BattleFXClearSystem : EntitySystem
{
    Query _clearGroup = null!;

    protected override void OnCreate() => _clearGroup = Find().With<FXClearEnable>().Build();

    protected override void OnUpdate()
    {
        foreach (var entity in _clearGroup.Each())
        {
            // An effect may have either trail, both or none, hence the null checks.
            Entities.GetObject<FXTrailClear>(entity)?.Clear();
            Entities.GetObject<FxFollowTrail>(entity)?.Clear();
        }
        // Removed for the whole query after the loop, so one request clears a trail once.
        Entities.Remove<FXClearEnable>(_clearGroup);
    }
}
