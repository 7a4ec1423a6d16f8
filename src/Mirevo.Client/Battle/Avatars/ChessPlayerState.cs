namespace Mirevo.Client.Battle;

/// <summary>What an avatar is doing.</summary>
public enum ChessPlayerState
{
    Idle,
    IdleShow,

    /// <summary>About to greet the opponent's avatar, and doing so.</summary>
    CpDelay,
    CpShow,
    Death,

    /// <summary>Provokes the opponent when a fight begins.</summary>
    Anim,

    /// <summary>Shows the result of a fight. Ignores where the player wants to go.</summary>
    ForceAnim,

    /// <summary>Walks.</summary>
    ForceMove,

    /// <summary>Held by the tutorial.</summary>
    PauseMove,
}
