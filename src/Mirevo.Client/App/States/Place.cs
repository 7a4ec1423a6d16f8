namespace Mirevo.Client.App;

/// <summary>Where a player can be who is logged in.</summary>
public enum Place
{
    Lobby,
    /// <summary>Playing or watching.</summary>
    Match,
}
