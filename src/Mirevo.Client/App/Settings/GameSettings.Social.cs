namespace Mirevo.Client.App;

/// <summary>Privacy: what other players can see and do.</summary>
public partial class GameSettings
{
    public enum AllowInviteOptionType { None = 0, Friends = 1, All = 2 }

    const string ShieldPrivateKey = "PrivateChatOn";

    public readonly Signal<AllowInviteOptionType> AllowInviteOptionChangeCallback = new();
    public readonly Signal<bool> NewFollowerTipsChangeCallback = new();
    public readonly Signal<bool> PrivateChatChangeCallback = new();
    public readonly Signal<int> LockHistoryRecordCallback = new();
    public readonly Signal<OBSERVEPRIVILEGE> PvpWatchCallback = new();

    /// <summary>Who can invite the player to a team.</summary>
    public AllowInviteOptionType AllowInviteOption
    {
        get => (AllowInviteOptionType)Prefs.GetInt(nameof(AllowInviteOption), (int)AllowInviteOptionType.All);
        set
        {
            Prefs.SetInt(nameof(AllowInviteOption), (int)value);
            AllowInviteOptionChangeCallback.Invoke(value);
        }
    }

    public bool NewFollowerTipsOn { get => Get(true); set => Set(value, NewFollowerTipsChangeCallback); }

    /// <summary>Blocks private messages from strangers.</summary>
    public bool ShieldPrivate { get => Get(true, ShieldPrivateKey); set => Set(value, PrivateChatChangeCallback, ShieldPrivateKey); }

    /// <summary>Who can see the match history: 2 everyone, 1 followers, 0 nobody. Setting it only calls the listeners.</summary>
    public int PvpPermissions
    {
        get => SelfPlayerInfo.PlayerInfo.permission.ShowPvpHistory switch
        {
            HISTORYPVPSHOWPERMISSION.ShowpermissionAll => 2,
            HISTORYPVPSHOWPERMISSION.ShowpermissionFans => 1,
            _ => 0,
        };
        set => LockHistoryRecordCallback.Invoke(value);
    }
}
