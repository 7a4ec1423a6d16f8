/*
 * Counts down the time of each entity with WaitTime and has the component taken off at zero, so
 * its absence shows that the wait is over.
 */
namespace Mirevo.Client.Battle;

public sealed class WaitTimeSystem : EntitySystem
{
    Query _waiting = null!;

    protected override void OnCreate() => _waiting = Find().With<WaitTime>().Build();

    protected override void OnUpdate()
    {
        foreach (var chunk in _waiting)
        {
            var times = chunk.Write<WaitTime>();
            // Exactly 0 ends it: .5 at .25 a frame takes two updates.
            for (var i = 0; i < times.Length; i++)
                if ((times[i].time -= DeltaTime) <= 0)
                    EndOfFrameSystem.s_instance?.RemoveComponent<WaitTime>(chunk.Entities[i], false);
        }
    }
}
