namespace Mirevo.Client.App;

/// <summary>Whether the player is online. Players who hide appear offline, except to their own team.</summary>
public partial class PlayerInfo
{
    /// <summary>The last status from the server; null before the first.</summary>
    public CSDTPlayerStatusInfo? playerStatusInfo;

    public PLAYERSTATUS Status
    {
        get => Shown(playerStatusInfo ??= new CSDTPlayerStatusInfo());
        set => (playerStatusInfo ??= new CSDTPlayerStatusInfo()).PlayerStatus = value;
    }

    /// <summary>Whether an id belongs to a computer player.</summary>
    public static bool IsComputer(string id) => id.StartsWith("ai", StringComparison.OrdinalIgnoreCase);

    public PLAYERSTATUS RealStatus => (playerStatusInfo ??= new CSDTPlayerStatusInfo()).PlayerStatus;

    public PLAYERSTATUS ShowStatus => playerStatusInfo == null ? PLAYERSTATUS.Offline : Shown(playerStatusInfo);

    /// <summary>Sorts friend lists, highest first: free, playing, watching, offline, and within each group by score.</summary>
    public int StatusSortValue => Status switch
    {
        PLAYERSTATUS.Hall or PLAYERSTATUS.Team => (int)MMR + 10_000_000,
        PLAYERSTATUS.Pvp or PLAYERSTATUS.PvpOffline => (int)MMR + 9_000_000,
        PLAYERSTATUS.Observe => (int)MMR + 8_000_000,
        PLAYERSTATUS.Offline => (int)MMR + 10,
        _ => 0,
    };

    public bool CanInvite => Status is PLAYERSTATUS.Hall or PLAYERSTATUS.Team;

    public bool IsInWatch => Status is PLAYERSTATUS.Observe or PLAYERSTATUS.ObserveOffline;

    public string GetStateIconName(bool bRealStatus) => (bRealStatus ? RealStatus : Status) switch
    {
        PLAYERSTATUS.Offline => "ui_haoyou_offline",
        PLAYERSTATUS.Pvp => "ui_haoyou_playing",
        _ => "ui_haoyou_online",
    };

    PLAYERSTATUS Shown(CSDTPlayerStatusInfo status) =>
        status.FriendInvisible != FRIENDINVISIBLE.True || OnlineState.Team?.MemberIds.Contains(UserId) == true
            ? status.PlayerStatus : PLAYERSTATUS.Offline;
}
