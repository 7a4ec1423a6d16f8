namespace Mirevo.Client.UI;

/// <summary>How long a window stays if nobody closes it. Each value includes those above it.</summary>
public enum Stay
{
    /// <summary>Until the lobby returns to its main screen. For screens that are only hidden in the meantime.</summary>
    Page,

    /// <summary>Until the lobby leaves its main screen.</summary>
    Screen,

    /// <summary>Until the player leaves the lobby.</summary>
    Lobby,

    /// <summary>Until the match ends.</summary>
    Battle,

    /// <summary>Until the player logs out.</summary>
    Login,
}
