/*
 * Keeps one endless routine running on the Scheduler, which visits the pools in turn and lets each
 * free a few idle objects through DoAutoFree. OnUpdate only starts it, anew if it has ended, and
 * OnDestroy stops it.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Trims the pools bit by bit, also between battles.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleRefreshPerformerGroup))]
public sealed class BattlePoolAutoFreeSystem : EntitySystem
{
    const int MostFreedAtOnce = 4;

    Routine? _routine;

    protected override void OnUpdate()
    {
        if (_routine is null or { IsOver: true })
            _routine = Scheduler.Instance.StartRoutine(AutoRecycleRoutine());
    }

    protected override void OnDestroy()
    {
        if (Scheduler.HasInstance)
            Scheduler.Instance.StopRoutine(ref _routine);
    }

    static IEnumerator AutoRecycleRoutine()
    {
        var (idle, afterWork) = (Wait.Seconds(1), Wait.Seconds(.2f));
        for (var cursor = 0; ;)
        {
            var keys = PoolResProcessor.s_poolKeys;
            if (keys.Count == 0)
            {
                yield return idle;
                continue;
            }
            // The keys are read anew in each round, and the remainder keeps the cursor in range
            // when pools have gone: after 4, with only 3 keys left, it is 5 % 3 = 2.
            cursor = (cursor + 1) % keys.Count;
            var pool = PoolResProcessor.GetPoolSceneObject(keys[cursor]);
            var freed = pool.DoAutoFree(PoolResProcessor.s_freeTime, PoolResProcessor.s_freeTime * 10, MostFreedAtOnce);
            yield return freed > 0 ? afterWork : null;
        }
    }
}
