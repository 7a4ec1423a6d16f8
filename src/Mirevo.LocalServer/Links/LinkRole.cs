namespace Mirevo.LocalServer.Links;

/// <summary>What a connection is for; its first request tells.</summary>
enum LinkRole
{
    Unknown,
    Lobby,
    Battle,
    Chat,
    Probe,
}
