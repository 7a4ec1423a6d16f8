namespace Mirevo.Client.Social;

/// <summary>Privacy options. The server has to accept some of them.</summary>
[ResourceConfig(resKey)]
public class UIHallFrinedSet : UISettingPage
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallFrinedSet";

    /// <summary>Values in the order of the buttons.</summary>
    static readonly OBSERVEPRIVILEGE[] _watchers =
        [OBSERVEPRIVILEGE.ObserveNone, OBSERVEPRIVILEGE.ObserveMutualFollow, OBSERVEPRIVILEGE.ObserveAll];

    [Authored] TabButtonGroup _allowInvite, _pvpWatch, _pvpPermissions;
    [Authored] SwitchButton _newFollower, _allowPrivateChat;

    public override uint param => AttachTab.UIHallFrinedSet;

    static GameSettings Settings => GameSettings.Instance;

    public static UIHallFrinedSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallFrinedSet;

    public override void OnTemplateWake()
    {
        Wire(_allowInvite, OnClickAllowInviteOption);
        Wire(_pvpWatch, OnClickPvpWatchBtn);
        Wire(_pvpPermissions, FriendsDataMgr.Instance.ReqHistoryPvpShowPermission);
        Wire(_newFollower, state => Settings.NewFollowerTipsOn = state != 0);
        Wire(_allowPrivateChat, OnClickAllowPrivateTalkBtn);
        When(FriendsDataMgr.Instance.OnFriendDataChange, UpdatePvpPermissionsState);
    }

    protected override void Show()
    {
        UpdatePvpPermissionsState();
        _allowInvite.CurIndex = (int)Settings.AllowInviteOption;
        _pvpWatch.CurIndex = Array.IndexOf(_watchers, Settings.PvpWatch);
        (_newFollower.CurState, _allowPrivateChat.CurState) = (Settings.NewFollowerTipsOn ? 1 : 0, Settings.ShieldPrivate ? 1 : 0);
    }

    void OnClickAllowInviteOption(int index)
    {
        _allowInvite.CurIndex = index;
        Settings.AllowInviteOption = (GameSettings.AllowInviteOptionType)index;
    }

    void OnClickPvpWatchBtn(int index)
    {
        _pvpWatch.CurIndex = index;
        Settings.PvpWatch = _watchers[index];
        SpectatorMgr.Instance.ReqSpectatorSetting(_watchers[index]);
    }

    void OnClickAllowPrivateTalkBtn(int state)
    {
        ChatMgr.Instance.ReqIsShieldPrivate(state != 0);
        Settings.ShieldPrivate = state != 0;
    }

    /// <summary>Shows the value that the server has accepted.</summary>
    void UpdatePvpPermissionsState() => _pvpPermissions.CurIndex = Settings.PvpPermissions;
}
