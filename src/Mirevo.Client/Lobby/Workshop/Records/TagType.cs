namespace Mirevo.Client.Lobby;

/// <summary>The badge of a popular map.</summary>
public enum TagType
{
    New = 1,
    Hot = 2,
    Top = 3,
}
