namespace Mirevo.Client.Battle;

/// <summary>Moves and scales nodes: over a time, or by a share of the way that is left.</summary>
public sealed class InterpolationAnimationSystem : EntitySystem
{
    /// <summary>Shares are meant for this length of a frame.</summary>
    const float FramesPerSecond = 60;

    const float CloseEnough = .1f, SameSize = .01f;

    Query _timed = null!, _chasing = null!;
    EndOfFrameSystem _commands = null!;

    protected override void OnCreate()
    {
        _timed = Find().With<Node, InterpolationTime>().Build();
        _chasing = Find().With<Node, InterpolationSpeed>().Without<InterpolationTime>().Build();
        _commands = World.GetOrCreate<EndOfFrameSystem>();
    }

    protected override void OnUpdate()
    {
        foreach (var chunk in _timed)
            RunTime(chunk);
        foreach (var chunk in _chasing)
            RunSpeed(chunk);
    }

    void RunTime(in Chunk chunk)
    {
        var nodes = chunk.Objects<Node>();
        var times = chunk.Write<InterpolationTime>();
        var places = chunk.Read<PositionInterpolation>();
        var sizes = chunk.Read<ScaleInterpolation>();
        for (var i = 0; i < times.Length; i++)
        {
            ref var time = ref times[i];
            time.currentTime += DeltaTime;
            var isOver = time.time <= time.currentTime;
            var share = isOver ? 1 : time.currentTime / time.time;
            if (nodes[i] is { IsDestroyed: false } node)
            {
                if (places.Length > 0)
                    node.Position = Vector3.Lerp(places[i].startPosition, places[i].endPosition, share);
                if (sizes.Length > 0)
                    node.LocalScale = Vector3.Lerp(sizes[i].startScale, sizes[i].endScale, share);
            }
            if (!isOver)
                continue;
            var entity = chunk.Entities[i];
            _commands.RemoveComponent<InterpolationTime>(entity, false);
            if (places.Length > 0)
                _commands.RemoveComponent<PositionInterpolation>(entity, false);
            if (sizes.Length > 0)
                _commands.RemoveComponent<ScaleInterpolation>(entity, false);
        }
    }

    void RunSpeed(in Chunk chunk)
    {
        var nodes = chunk.Objects<Node>();
        var speeds = chunk.Read<InterpolationSpeed>();
        var places = chunk.Read<PositionInterpolation>();
        var sizes = chunk.Read<ScaleInterpolation>();
        for (var i = 0; i < speeds.Length; i++)
        {
            if (nodes[i] is not { IsDestroyed: false } node)
                continue;
            var (entity, share) = (chunk.Entities[i], 1 - MathF.Pow(Math.Max(0, 1 - speeds[i].scale), DeltaTime * FramesPerSecond));
            if (places.Length > 0)
            {
                node.Position = Vector3.Lerp(node.Position, places[i].endPosition, share);
                if (Vector3.Distance(node.Position, places[i].endPosition) <= CloseEnough)
                    End<PositionInterpolation>(entity);
            }
            if (sizes.Length > 0)
            {
                node.LocalScale = Vector3.Lerp(node.LocalScale, sizes[i].endScale, share);
                if (Vector3.Distance(node.LocalScale, sizes[i].endScale) <= SameSize)
                    End<ScaleInterpolation>(entity);
            }
        }
    }

    void End<T>(Entity entity)
    {
        _commands.RemoveComponent<InterpolationSpeed>(entity, false);
        _commands.RemoveComponent<T>(entity, false);
    }
}
