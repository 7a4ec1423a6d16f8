namespace Mirevo.BattleCore;

/// <summary>First byte of a message from the match to a client.</summary>
enum ServerMessageKind : byte
{
    /// <summary>Number of the message (0 begins from nothing), whether time runs, changes of the game record, happenings.</summary>
    State = 1,

    /// <summary>Round, player, fight log.</summary>
    Replay = 2,
}
