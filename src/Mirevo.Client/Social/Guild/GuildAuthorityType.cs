namespace Mirevo.Client.Social;

/// <summary>Rights, by their numbers in the guild table.</summary>
public static class GuildAuthorityType
{
    public const int DealApply = 1, Recruit = 2, Invite = 3, ChangeName = 4, ChangeLogo = 5, ChangeTags = 6,
        ChangeNotice = 7, ChangeJoinLimit = 8, KickMember = 9, SetVice = 10, SetOfficer = 11;
}
