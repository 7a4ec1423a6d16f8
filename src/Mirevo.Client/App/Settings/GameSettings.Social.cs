namespace Mirevo.Client.App;

/// <summary>What others may do, and what they are shown.</summary>
public partial class GameSettings
{
    public enum AllowInviteOptionType { None = 0, Friends = 1, All = 2 }

    const string ShieldPrivateKey = "PrivateChatOn";

    public Action<AllowInviteOptionType>? AllowInviteOptionChangeCallback;
    public Action<bool>? NewFollowerTipsChangeCallback;
    public Action<bool>? PrivateChatChangeCallback;
    public Action<int>? LockHistoryRecordCallback;
    public Action<OBSERVEPRIVILEGE>? PvpWatchCallback;

    /// <summary>Whose invitations to a team arrive.</summary>
    public AllowInviteOptionType AllowInviteOption
    {
        get => (AllowInviteOptionType)Prefs.GetInt(nameof(AllowInviteOption), (int)AllowInviteOptionType.All);
        set
        {
            Prefs.SetInt(nameof(AllowInviteOption), (int)value);
            AllowInviteOptionChangeCallback?.Invoke(value);
        }
    }

    public bool NewFollowerTipsOn { get => Get(true); set => Set(value, NewFollowerTipsChangeCallback); }

    /// <summary>Private chat of strangers does not arrive.</summary>
    public bool ShieldPrivate { get => Get(true, ShieldPrivateKey); set => Set(value, PrivateChatChangeCallback, ShieldPrivateKey); }

    /// <summary>Who may see the player's matches: 2 all, 1 followers, 0 nobody. Setting it only tells the listeners.</summary>
    public int PvpPermissions
    {
        get => SelfPlayerInfo.PlayerInfo.permission.ShowPvpHistory switch
        {
            HISTORYPVPSHOWPERMISSION.ShowpermissionAll => 2,
            HISTORYPVPSHOWPERMISSION.ShowpermissionFans => 1,
            _ => 0,
        };
        set => LockHistoryRecordCallback?.Invoke(value);
    }

    /// <summary>Who may watch the player's matches.</summary>
    public OBSERVEPRIVILEGE PvpWatch
    {
        get => SpectatorMgr.Instance.SpectatorSetting;
        set
        {
            SpectatorMgr.Instance.SpectatorSetting = value;
            PvpWatchCallback?.Invoke(value);
        }
    }
}
