/*
 * Sends a referee's few argument-free commands through the client core.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>Turns a referee's wishes into requests.</summary>
sealed class RefereeController(ClientCore core, int referee) : IClientCallbackJudgmentController
{
    public int getControllerIdx() => referee;

    public void req_HeartBeat() => Ask(CommandKind.HeartBeat);

    public void req_Suspend() => Ask(CommandKind.Suspend);

    public void req_Continue() => Ask(CommandKind.Continue);

    public void Fault(Exception error) => core.Fault(error);

    public void Dispose()
    {
    }

    /// <summary>
    /// Referees are numbered after the players: with 8 players, referee 1 sends as 9, and the match
    /// host subtracts the player count again.
    /// </summary>
    void Ask(CommandKind kind) => core.Ask(new(RequestKind.Command, core.PlayerCount + referee, new(kind)));
}
