namespace Mirevo.Client.Lobby;

/// <summary>The team to return to after the next login, and how the player had joined it. Kept on this device.</summary>
static class LastTeam
{
    const string IdKey = "AccountProfileLastTeamId", LastJoinTypeKey = "AccountProfileLastTeamJoinType",
        JoinTypeKey = "AccountProfilejoinTeamType", IsFriendKey = "AccountProfileisFriend", IsRoomKey = "AccountProfileLastTeamIsRoom";

    /// <summary>0 for none. Setting it also keeps how the player had joined.</summary>
    public static uint Id
    {
        get => AccountProfile.GetProfileUint(IdKey, 0);
        set
        {
            AccountProfile.SetProfileUint(IdKey, value);
            AccountProfile.SetProfileUint(LastJoinTypeKey, (uint)CurrentJoinType);
        }
    }

    public static JOINTEAMTYPE JoinType => (JOINTEAMTYPE)AccountProfile.GetProfileUint(LastJoinTypeKey, (uint)JOINTEAMTYPE.Tournament);

    public static JOINTEAMTYPE CurrentJoinType
    {
        get => (JOINTEAMTYPE)AccountProfile.GetProfileUint(JoinTypeKey, 0);
        set => AccountProfile.SetProfileUint(JoinTypeKey, (uint)value);
    }

    public static bool IsRoom
    {
        get => AccountProfile.GetProfileInt(IsRoomKey, 0) != 0;
        set => AccountProfile.SetProfileInt(IsRoomKey, value ? 1 : 0);
    }

    /// <summary>Key of what to say when it has ended meanwhile.</summary>
    public static string EndText => IsRoom ? "Create_Room_Tips_11" : "Team_3";

    /// <summary>The player joined because of a friend.</summary>
    public static bool JoinedFriend
    {
        get => AccountProfile.GetProfileInt(IsFriendKey, 0) != 0;
        set => AccountProfile.SetProfileInt(IsFriendKey, value ? 1 : 0);
    }
}
