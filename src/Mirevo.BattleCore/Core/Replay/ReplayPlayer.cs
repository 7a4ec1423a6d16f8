using System.Diagnostics;
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>Plays one fight step by step to the client's objects.</summary>
sealed class ReplayPlayer(FightLogReader log, ReplayStage stage) : IBattleMiddleware
{
    public bool advance() => log.Advance(stage);

    public void rewind()
    {
        stage.Clear();
        log.Rewind();
    }

    public int getMaxFrame() => log.Header.Steps;

    public void OnTilemapReady(int playerid)
    {
    }

    public void Fault(Exception error) => Trace.TraceError($"Fight replay: {error}");

    /// <summary>The client frees its objects only when it is told to.</summary>
    public void Dispose() => stage.Clear();
}
