namespace Mirevo.Client.Lobby;

/// <summary>Kind of match that the start button starts.</summary>
public enum ePvpType
{
    GameBase = 0,
    Custom = 1,
    Tournament = 2,
    Workshop = 3,
}
