namespace Mirevo.Client.Battle;

/// <summary>Takes things along with others, such as a piece on a hook.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleInfoChangedGroup))]
[RunAfter(typeof(BattleMoveSystem))]
public sealed class BattleAttachSystem : EntitySystem
{
    Query _attached = null!;
    BattleInfoChangedEndOfFrame _commands = null!;

    protected override void OnCreate()
    {
        _attached = Find().With<AttachParentNode, Position>().Build();
        _commands = World.GetOrCreate<BattleInfoChangedEndOfFrame>();
    }

    protected override void OnUpdate()
    {
        var positions = Entities.Lookup<Position>();
        foreach (var chunk in _attached)
        {
            var parents = chunk.Read<AttachParentNode>();
            var places = chunk.Write<Position>();
            for (var i = 0; i < places.Length; i++)
            {
                if (positions.TryGet(parents[i].parent, out var parent))
                    places[i] =
                        new Position { position = parent.position + parents[i].offsetPosition, version = (byte)(parent.version + 1) };
                else
                    _commands.RemoveComponent<AttachParentNode>(chunk.Entities[i], false);
            }
        }
    }
}
