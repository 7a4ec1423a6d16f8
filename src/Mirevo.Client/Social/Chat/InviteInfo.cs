namespace Mirevo.Client.Social;

/// <summary>An invitation to everybody. Its fields travel as text, in this order; the server tells the rest.</summary>
public sealed class InviteInfo
{
    public string OwnerId = "";

    /// <summary>How many are in the team or room already.</summary>
    public int MemberCount;

    /// <summary>The team or room to join.</summary>
    public int RoomId;

    /// <summary>Its <see cref="PVPMODE"/>.</summary>
    public int RoomType;

    /// <summary>The sender's own words. If empty, each reader sees the text of <see cref="Key"/> in the own language.</summary>
    public string InviteDes = "";
    public string Key = "";
    public ulong TournamentRoundId;
    public string GuildId = "";
    public string GuildName = "";

    public INVITETYPE InviteType { get; private set; } = INVITETYPE.InviteTeam;

    /// <summary>The match to watch.</summary>
    public ulong PvpId { get; private set; }

    /// <summary>The players' map that is played; 0 for none.</summary>
    public int MapId { get; private set; }

    public int SubMapId { get; private set; }

    /// <returns>Null if it can't be read.</returns>
    public static InviteInfo? Read(CSNtfWorldInvite message)
    {
        if (message.WorldInvite is not { BaseInfo: not null } line
            || RecordJson.Read(line.Content, typeof(InviteInfo)) is not InviteInfo invite)
            return null;
        (invite.InviteType, invite.PvpId) = (message.Type, line.BaseInfo.ObservePvpId);
        (invite.MapId, invite.SubMapId) = (line.WSSetting?.MapId ?? 0, line.WSSetting?.SubMapId ?? 0);
        return invite;
    }

    public string Write() => RecordJson.Write(this);
}
