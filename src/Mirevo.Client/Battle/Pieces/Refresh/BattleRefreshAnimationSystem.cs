/*
 * Carries the state of a battle entity over to the figure that shows it, found through
 * attachEntity. For each figure OnRefresh compares the versions in the entity's components with
 * those the figure applied last, and acts only where they differ. Figures whose entity has just
 * died are collected in _dead, and Sink handles them after the query has been walked. Running
 * after BattleRefreshTransformSystem lets Sink start from the place that a figure got in the same
 * pass.
 */
namespace Mirevo.Client.Battle;

/// <summary>Hands what the pieces do, and how they look, to their figures.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleRefreshPerformerGroup))]
[RunAfter(typeof(BattleRefreshTransformSystem))]
public sealed class BattleRefreshAnimationSystem : EntitySystem
{
    const string StoneShader = "Character/Character_Effect_StoneGaze";

    /// <summary>Dead pieces sink into the board.</summary>
    const float SinkTime = 10, SinkDepth = 1;

    readonly List<Entity> _dead = [];
    Query _figures = null!;

    protected override void OnCreate()
    {
        _figures = Find().With<AreaPerformerData, CharacterPerformer>().Build();
    }

    protected override void OnUpdate()
    {
        foreach (var chunk in _figures)
        {
            var figures = chunk.Objects<CharacterPerformer>();
            var data = chunk.Read<AreaPerformerData>();
            for (var i = 0; i < data.Length; i++)
                if (figures[i] is { IsDestroyed: false } figure && Entities.Exists(data[i].attachEntity))
                    OnRefresh(chunk.Entities[i], figure, data[i]);
        }
        Sink();
    }

    void OnRefresh(Entity entity, CharacterPerformer figure, in AreaPerformerData data)
    {
        var shown = data.attachEntity;
        if (Entities.TryGet<AnimationId>(shown, out var animation) && animation.version != figure.actionVersion)
        {
            figure.actionVersion = animation.version;
            figure.SetAction(animation.currentAction);
            // BORN lasts for one pass: with BORN at version 7 the figure keeps 7 and the entity
            // gets IDLE at 8, so the next update sees a difference and plays IDLE. The byte wraps
            // from 255 to 0, which still counts as different.
            if (animation.currentAction == AnimationId.Action.BORN)
                Entities.Write<AnimationId>(shown) =
                    new AnimationId { currentAction = AnimationId.Action.IDLE, version = (byte)(animation.version + 1) };
            // Only noted here, because Sink adds a component, which must not happen while the
            // chunks are being walked.
            if (animation.currentAction == AnimationId.Action.DEAD)
                _dead.Add(entity);
        }
        if (Entities.TryGet<ShaderId>(shown, out var shader) && shader.version != figure.shaderIdVersion)
        {
            figure.shaderIdVersion = shader.version;
            SetLook(figure, shader.currentType);
        }
        if (Entities.TryGet<AnimationPause>(shown, out var pause) && pause.version != figure.animPauseVersion)
        {
            figure.animPauseVersion = pause.version;
            if (figure.animator != null)
                figure.animator.Speed = pause.isPause ? 0 : 1;
        }
        if (Entities.TryGet<AttackCD>(shown, out var attack) && attack.version != figure.attackCDVersion)
        {
            figure.attackCDVersion = attack.version;
            figure.SetAttackCD(attack.atc_cd);
        }
    }

    void SetLook(CharacterPerformer figure, ShaderId.Type type)
    {
        switch (type)
        {
            case ShaderId.Type.NORMAL:
                figure.ResetShader();
                break;
            case ShaderId.Type.ALPHA:
                figure.GetMaterialContrl()?.TmpModify(UIBattleHelper.RmmAlpha.Default, isKeep: true);
                break;
            case ShaderId.Type.STONE:
                figure.SetShader(StoneShader);
                break;
        }
    }

    void Sink()
    {
        foreach (var entity in _dead)
        {
            // The mark is set even when there is no node to move or no command system to move it.
            Entities.Add<DeadData>(entity);
            if (Entities.GetObject<Node>(entity) is not { } node || EndOfFrameSystem.s_instance is not { } commands)
                continue;
            // Start and end are taken from the node as it stands now, so a figure at height 0.5
            // ends at -0.5, with X and Z unchanged.
            commands.AddOrSetComponentDataDelay(entity, new InterpolationTime { time = SinkTime });
            commands.AddOrSetComponentDataDelay(entity,
                new PositionInterpolation { startPosition = node.Position, endPosition = node.Position - new Vector3(0, SinkDepth, 0) });
        }
        _dead.Clear();
    }
}
