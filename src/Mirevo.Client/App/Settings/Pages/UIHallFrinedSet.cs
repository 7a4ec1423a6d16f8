namespace Mirevo.Client.App;

/// <summary>Privacy options. The server has to accept some of them.</summary>
[ResourceConfig(resKey)]
public class UIHallFrinedSet : UISettingPage
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallFrinedSet";

    /// <summary>Values in the order of the buttons.</summary>
    static readonly OBSERVEPRIVILEGE[] watchers = [OBSERVEPRIVILEGE.ObserveNone, OBSERVEPRIVILEGE.ObserveMutualFollow, OBSERVEPRIVILEGE.ObserveAll];

    TabButtonGroup AllowInvateOptBtn, PvpWatchBtn, PvpPermissionsBtn;
    SwitchButton NewFollowerTipsBtn, AllowPrivateTalkBtn;

    public override uint param => AttachTab.UIHallFrinedSet;

    static GameSettings Settings => GameSettings.Instance;

    public static UIHallFrinedSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallFrinedSet;

    public override void OnTemplateWake()
    {
        AllowInvateOptBtn = Options("AllowInvite", OnClickAllowInviteOption);
        PvpWatchBtn = Options("PvpWatch", OnClickPvpWatchBtn);
        PvpPermissionsBtn = Options("PvpPermissions", FriendsDataMgr.Instance.ReqHistoryPvpShowPermission);
        NewFollowerTipsBtn = Switch("NewFollower", state => Settings.NewFollowerTipsOn = state != 0);
        AllowPrivateTalkBtn = Switch("AllowPrivateChat", OnClickAllowPrivateTalkBtn);
        FriendsDataMgr.Instance.OnFriendDataChange += UpdatePvpPermissionsState;
    }

    public override void OnTemplateDestroy()
    {
        if (FriendsDataMgr.HasInstance)
            FriendsDataMgr.Instance.OnFriendDataChange -= UpdatePvpPermissionsState;
    }

    protected override void Show()
    {
        UpdatePvpPermissionsState();
        AllowInvateOptBtn.CurIndex = (int)Settings.AllowInviteOption;
        PvpWatchBtn.CurIndex = Array.IndexOf(watchers, Settings.PvpWatch);
        (NewFollowerTipsBtn.CurState, AllowPrivateTalkBtn.CurState) = (Settings.NewFollowerTipsOn ? 1 : 0, Settings.ShieldPrivate ? 1 : 0);
    }

    void OnClickAllowInviteOption(int index)
    {
        AllowInvateOptBtn.CurIndex = index;
        Settings.AllowInviteOption = (GameSettings.AllowInviteOptionType)index;
    }

    void OnClickPvpWatchBtn(int index)
    {
        PvpWatchBtn.CurIndex = index;
        Settings.PvpWatch = watchers[index];
        SpectatorMgr.Instance.ReqSpectatorSetting(watchers[index], null);
    }

    void OnClickAllowPrivateTalkBtn(int state)
    {
        ChatMgr.Instance.ReqIsShieldPrivate(state != 0);
        Settings.ShieldPrivate = state != 0;
    }

    /// <summary>Shows the value that the server has accepted.</summary>
    void UpdatePvpPermissionsState() => PvpPermissionsBtn.CurIndex = Settings.PvpPermissions;
}
