namespace Mirevo.Client.Battle;

public sealed class MoveForwardSystem : EntitySystem
{
    const float Reach = .2f;

    Query _flying = null!;

    protected override void OnCreate() => _flying = Find().With<MoveForwardData, Node>().Build();

    protected override void OnUpdate()
    {
        foreach (var entity in _flying.Each())
        {
            var (move, node) = (Entities.Get<MoveForwardData>(entity), Entities.GetObject<Node>(entity));
            if (node is { IsDestroyed: false } && move.targetEntity is { IsDestroyed: false } target)
            {
                var isThere = Vector3.Distance(node.Position, target.Position) <= Reach;
                node.Position = isThere ? target.Position : node.Position + move.speed * DeltaTime;
                if (!isThere)
                    continue;
            }
            Entities.Remove<MoveForwardData>(entity);
        }
    }
}
