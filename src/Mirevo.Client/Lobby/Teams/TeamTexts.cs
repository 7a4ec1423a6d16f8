namespace Mirevo.Client.Lobby;

/// <summary>What the player is told about the team, mostly only in the lobby.</summary>
static class TeamTexts
{
    public static void Refuse(string key) => UIPopupTips.ShowLocalized(key, negativeFeedbackAudio: true);

    /// <param name="key">A text with a place for the player's name.</param>
    public static void TellName(string key, string userId)
    {
        if (HallState.IsInstanceActive && PlayerInfoManager.Instance.GetPlayerInfo(userId, true) is { UserName.Length: > 0 } info)
            UIPopupTips.Show(Localization.GetText(key, info.UserName), negativeFeedbackAudio: true);
    }

    /// <param name="nobodyKnown">Key of the text for when no name has arrived yet.</param>
    public static string WhoIsNotReady(string nobodyKnown)
    {
        var team = TeamManager.Instance;
        var names = team.MemberIds.Where(id => !team.IsReady(id))
            .Select(static id => PlayerInfoManager.Instance.GetPlayerInfo(id, true)?.UserName ?? "")
            .Where(static name => name != "").ToList();
        return names.Count == 0 ? Localization.GetText(nobodyKnown) : Localization.GetText("Team_NotReady", Localization.Enumerate(names));
    }

    /// <summary>Why a member can't begin a match; null for those who can, and while the team's own is on its way.</summary>
    public static string? Absence(PlayerInfo? member) =>
        member == null || CMatch.IsOnTheWay || !TeamMembers.IsAway(member.UserId) ? null : Localization.GetText(
            member.RealStatus == PLAYERSTATUS.Offline ? "Social_PlayerStatus_Offline" : "Social_PlayerStatus_Playing");

    /// <returns>Whether the player may not change anything now, which is said.</returns>
    public static bool RefuseWhileSearching()
    {
        if (CMatch.ExpectSec > 0)
            Refuse("Mode_Tips_7");
        return CMatch.ExpectSec > 0;
    }
}
