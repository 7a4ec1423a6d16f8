/*
 * Gives each new figure RenderLevelData, by which BattleRenderLevelSystem finds it and flags it
 * when the quality changes. Flagged figures are then set to the current level and lose the flag.
 * As this system runs before the other, a flag is handled in the next update.
 */
namespace Mirevo.Client.Battle;

/// <summary>Lets figures follow the graphics quality.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleRefreshPerformerGroup))]
[RunBefore(typeof(BattleRenderLevelSystem))]
public sealed class BattleChessInfoRenderLevelSystem : EntitySystem
{
    Query _new = null!, _changed = null!;

    protected override void OnCreate()
    {
        _new = Find().With<CharacterPerformer, RoleEntityPerformer>().Without<RenderLevelData>().Build();
        _changed = Find().With<CharacterPerformer, RoleEntityPerformer, RenderLevelData, RenderLevelDirtyFlag>().Build();
    }

    protected override void OnUpdate()
    {
        if (!_new.IsEmpty)
            Entities.Add<RenderLevelData>(_new);
        // Without a manager the flags stay until there is one.
        if (_changed.IsEmpty || !RenderLevelManager.HasInstance)
            return;
        var level = (int)RenderLevelManager.Instance.CurLevel;
        // At Low a figure keeps its level, so going back to the former one finds it equal and
        // changes nothing.
        foreach (var model in _changed.Each())
            if (level != (int)RenderLevel.Low && Entities.GetObject<RoleEntityPerformer>(model) is { } figure
                && figure.QualityLevel != level)
                figure.SetQulityLevel(level);
        Entities.Remove<RenderLevelDirtyFlag>(_changed);
    }
}
