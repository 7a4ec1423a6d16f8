namespace Mirevo.Client.App;

/// <summary>The player's team, as far as everybody may know it. It lives in the lobby; see <see cref="OnlineState.Team"/>.</summary>
public interface ITeam
{
    bool HasTeam { get; }

    /// <summary>Name of the team's voice room; empty for none.</summary>
    string VoiceId { get; }

    /// <summary>Ids of those who play.</summary>
    List<string> MemberIds { get; }

    bool IsInTeam(string userId);
}
