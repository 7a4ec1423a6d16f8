namespace Mirevo.Client.App;

/// <summary>Where a player can be who is logged in.</summary>
public enum Place
{
    Lobby,
    /// <summary>The first screen of the lobby, from which all others are reached.</summary>
    MainScreen,
    /// <summary>Playing or watching.</summary>
    Match,
    /// <summary>In a match that is over.</summary>
    MatchEnd,
    /// <summary>A match that teaches the game.</summary>
    Lesson,
}
