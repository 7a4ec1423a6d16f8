namespace Mirevo.Client.App;

/// <summary>The player's team, as far as everybody may know it. It lives in the lobby; see <see cref="OnlineState.Team"/>.</summary>
public interface ITeam
{
    bool HasTeam { get; }

    /// <summary>Name of the team's voice room; empty for none.</summary>
    string VoiceId { get; }

    /// <summary>Ids of those who play.</summary>
    List<string> MemberIds { get; }

    /// <summary>The player looks for opponents, alone or with the team.</summary>
    bool IsMatching { get; }

    bool IsInTeam(string userId);
}
