/*
 * Completes effects that carry LineEffectData, which names two fighters and a socket for each. On
 * each update EndOf looks for both nodes; once both are found, the LineRendererBinder gets its two
 * ends, the effect is shown and the request is removed. Until then the request stays and the
 * effect is left as it is.
 */
namespace Mirevo.Client.Battle;

/// <summary>Ties an effect to two figures, as soon as both are there, and shows it.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleEndEffectInfoSystem))]
public sealed class BattleLineEffectBindSystem : EntitySystem
{
    Query _group = null!;
    BattleResControlEndOfFrame _commands = null!;

    /// <summary>Lines begin and end in the middle of a figure that lacks the socket.</summary>
    public static Node? GetBindTransform(EffectBindSocket posType, ActorModelBinder binder) =>
        posType != EffectBindSocket.None && BattleLogicHelper.GetBindTransform(posType, binder) is { } socket && socket != binder.Node
            ? socket : binder.BodyNode;

    protected override void OnCreate()
    {
        _group = Find().With<LineEffectData>().Build();
        _commands = World.GetOrCreate<BattleResControlEndOfFrame>();
    }

    protected override void OnUpdate()
    {
        foreach (var entity in _group.Each())
        {
            var line = Entities.Get<LineEffectData>(entity);
            // One missing figure is enough to wait: nothing is set by halves, and the next update
            // tries both ends again.
            if (EndOf(line.startCharacterEntity, line.startBindSocket) is not { } start
                || EndOf(line.endCharacterEntity, line.endBindSocket) is not { } end)
                continue;
            var binder = Entities.AddOrGetComponentObject<LineRendererBinder>(entity);
            binder.SetStart(start);
            binder.SetEnd(end);
            // Comes after both ends are set, so the line is not shown between old points.
            CommonHelper.SetEntityShowEnable(entity, Entities, true);
            // Without this the line would be bound anew on each update.
            _commands.RemoveComponent<LineEffectData>(entity, false);
        }
    }

    /// <summary>
    /// Null means only that the figure or its body node is missing; a missing socket falls back to
    /// the body node.
    /// </summary>
    Node? EndOf(Entity fighter, EffectBindSocket socket) =>
        EffectOwners.FigureOf(fighter, Entities) is { } figure ? GetBindTransform(socket, figure) : null;
}
