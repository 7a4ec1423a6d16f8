namespace Mirevo.Client.Battle;

/// <summary>Turns and scales the things of a battle over a time.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleInfoChangedGroup))]
public sealed class BattleSimpleAnimSystem : EntitySystem
{
    Query _running = null!;
    BattleInfoChangedEndOfFrame _commands = null!;

    protected override void OnCreate()
    {
        _running = Find().With<Rotate, Scale, SimpleKeepTime>().Any<SimpleScaleAnim, SimpleRotateAnim>().Build();
        _commands = World.GetOrCreate<BattleInfoChangedEndOfFrame>();
    }

    protected override void OnUpdate()
    {
        foreach (var chunk in _running)
        {
            var times = chunk.Write<SimpleKeepTime>();
            var growing = chunk.Read<SimpleScaleAnim>();
            var turning = chunk.Read<SimpleRotateAnim>();
            var sizes = chunk.Write<Scale>();
            var turns = chunk.Write<Rotate>();
            for (var i = 0; i < times.Length; i++)
            {
                ref var time = ref times[i];
                time.interpolationTime += DeltaTime;
                var isOver = time.time <= time.interpolationTime;
                if (isOver)
                    _commands.RemoveComponent<SimpleKeepTime>(chunk.Entities[i], false);
                var share = isOver ? 1 : time.interpolationTime / time.time;
                if (growing.Length > 0)
                {
                    sizes[i].scale = Vector3.Lerp(growing[i].startScale, growing[i].endScale, share);
                    sizes[i].version++;
                }
                if (turning.Length > 0)
                {
                    turns[i].rotate = Quaternion.Slerp(turning[i].startQuaternion, turning[i].endQuaternion, share);
                    turns[i].version++;
                }
            }
        }
    }
}
