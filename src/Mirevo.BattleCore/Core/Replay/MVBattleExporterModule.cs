/*
 * Makes and frees the native object through which a client plays a recorded fight: a ReplayPlayer
 * that joins the decoded log to a stage built on the client's factory.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>The fight replay engine's free functions.</summary>
static unsafe class MVBattleExporterModule
{
    /// <summary>Takes what it needs of the buffer before it returns.</summary>
    public static NativeIBattleMiddleware* createBattleMiddleware(NativeList<byte>* replays, NativeIBattleFactory* factory)
    {
        ListOperations.NotNull(replays, nameof(replays));
        ListOperations.NotNull(factory, nameof(factory));
        // Read before the native object is made, so a log that fails to decode leaves nothing to
        // free.
        var log = ReplayMessage.ReadLog(replays->Items);
        var player = (NativeIBattleMiddleware*)NativeTypes.IBattleMiddleware.New();
        player->target = new(new ReplayPlayer(log, new(factory)));
        return player;
    }

    public static void removeBattleMiddleware(NativeIBattleMiddleware* target)
    {
        if (target == null)
            return;
        // The handle lives inside the native object, so it must be released before that memory
        // goes.
        target->target.Release();
        NativeTypes.IBattleMiddleware.Delete(target);
    }
}
