namespace Mirevo.LocalServer.Voices;

/// <summary>Clients use the same numbers.</summary>
enum VoiceKind
{
    Team = 1,
    Match = 2,
    Camp = 3,
}
