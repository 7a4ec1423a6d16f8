namespace Mirevo.Client.App;

/// <summary>Privacy options. The server has to accept some of them.</summary>
[ResourceConfig(resKey)]
public class UIHallFrinedSet : UISettingPage
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallFrinedSet";

    /// <summary>Values in the order of the buttons.</summary>
    static readonly OBSERVEPRIVILEGE[] watchers = [OBSERVEPRIVILEGE.ObserveNone, OBSERVEPRIVILEGE.ObserveMutualFollow, OBSERVEPRIVILEGE.ObserveAll];

    TabButtonGroup _allowInvateOptBtn, _pvpWatchBtn, _pvpPermissionsBtn;
    SwitchButton _newFollowerTipsBtn, _allowPrivateTalkBtn;

    public override uint param => AttachTab.UIHallFrinedSet;

    static GameSettings Settings => GameSettings.Instance;

    public static UIHallFrinedSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallFrinedSet;

    public override void OnTemplateWake()
    {
        _allowInvateOptBtn = Options("AllowInvite", OnClickAllowInviteOption);
        _pvpWatchBtn = Options("PvpWatch", OnClickPvpWatchBtn);
        _pvpPermissionsBtn = Options("PvpPermissions", FriendsDataMgr.Instance.ReqHistoryPvpShowPermission);
        _newFollowerTipsBtn = Switch("NewFollower", state => Settings.NewFollowerTipsOn = state != 0);
        _allowPrivateTalkBtn = Switch("AllowPrivateChat", OnClickAllowPrivateTalkBtn);
        FriendsDataMgr.Instance.OnFriendDataChange.Add(UpdatePvpPermissionsState);
    }

    public override void OnTemplateDestroy()
    {
        if (FriendsDataMgr.HasInstance)
            FriendsDataMgr.Instance.OnFriendDataChange.Remove(UpdatePvpPermissionsState);
    }

    protected override void Show()
    {
        UpdatePvpPermissionsState();
        _allowInvateOptBtn.CurIndex = (int)Settings.AllowInviteOption;
        _pvpWatchBtn.CurIndex = Array.IndexOf(watchers, Settings.PvpWatch);
        (_newFollowerTipsBtn.CurState, _allowPrivateTalkBtn.CurState) = (Settings.NewFollowerTipsOn ? 1 : 0, Settings.ShieldPrivate ? 1 : 0);
    }

    void OnClickAllowInviteOption(int index)
    {
        _allowInvateOptBtn.CurIndex = index;
        Settings.AllowInviteOption = (GameSettings.AllowInviteOptionType)index;
    }

    void OnClickPvpWatchBtn(int index)
    {
        _pvpWatchBtn.CurIndex = index;
        Settings.PvpWatch = watchers[index];
        SpectatorMgr.Instance.ReqSpectatorSetting(watchers[index], null);
    }

    void OnClickAllowPrivateTalkBtn(int state)
    {
        ChatMgr.Instance.ReqIsShieldPrivate(state != 0);
        Settings.ShieldPrivate = state != 0;
    }

    /// <summary>Shows the value that the server has accepted.</summary>
    void UpdatePvpPermissionsState() => _pvpPermissionsBtn.CurIndex = Settings.PvpPermissions;
}
