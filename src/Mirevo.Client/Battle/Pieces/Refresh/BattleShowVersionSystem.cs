/*
 * Compares the ShowState of each shown entity with the version its performer applied last, and
 * switches the performer on or off where they differ. Performers that lack a PerformerResShowState
 * get one first, so that the second query finds them in the same update. Changes are gathered in
 * _changed while the chunks are walked and applied afterwards.
 */
namespace Mirevo.Client.Battle;

/// <summary>Hides and shows figures and effects as the fight says, without giving them back.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleRefreshPerformerGroup))]
[RunBefore(typeof(BattleRefreshTransformSystem))]
public sealed class BattleShowVersionSystem : EntitySystem
{
    readonly List<(Entity Performer, bool IsShown)> _changed = [];
    Query _new = null!, _performers = null!;

    protected override void OnCreate()
    {
        _new = Find().With<AreaPerformerData>().Without<PerformerResShowState>().Build();
        _performers = Find().With<AreaPerformerData, PerformerResShowState>().Build();
    }

    protected override void OnUpdate()
    {
        if (!_new.IsEmpty)
            Entities.Add<PerformerResShowState>(_new);
        var states = Entities.Lookup<ShowState>();
        foreach (var chunk in _performers)
        {
            var shown = chunk.Read<AreaPerformerData>();
            var applied = chunk.Write<PerformerResShowState>();
            for (var i = 0; i < applied.Length; i++)
            {
                // A performer whose entity has no ShowState stays as it is.
                if (!states.TryGet(shown[i].attachEntity, out var state) || state.version == applied[i].showVersion)
                    continue;
                applied[i].showVersion = state.version;
                _changed.Add((chunk.Entities[i], state.isShow));
            }
        }
        // The helper is handed the entity manager, so it is called only once no chunk is being
        // walked.
        foreach (var (performer, isShown) in _changed)
            CommonHelper.SetEntityShowEnable(performer, Entities, isShown);
        _changed.Clear();
    }
}
