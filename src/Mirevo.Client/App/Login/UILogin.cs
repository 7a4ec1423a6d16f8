using System.Collections;

namespace Mirevo.Client.App;

/// <summary>
/// The screen before the lobby: progress of the login, and buttons when the player has something to choose. It starts the login
/// automatically; <see cref="LoginState"/> decides what it shows.
/// </summary>
[ResourceConfig("UI/Templates/Login/UILogin")]
[Until(Stay.Login)]
public partial class UILogin : UIMenu<UILogin>
{
    const float NoticeDelay = 10, NoticeInterval = 600_000;

    /// <summary>Toasts appear below the game's name.</summary>
    const float NameHeight = 196;

    /// <summary>The publishing platform's user, as "nickname|mark".</summary>
    public static string userNickName = "";

    /// <summary>Advice for healthy play.</summary>
    public Text TxtAntiAddiction;
    public Text TxtVersion;

    /// <summary>Rows that differ by edition. Each child is one version, named after the editions that show it.</summary>
    public Node[] TransChannelInfos = [];

    /// <summary>Covers the first frame.</summary>
    [Optional] public Image? ImgMask;
    public Node language;
    public Node objKefu;
    [Optional] public Node? FixGo;

    /// <summary>Until then, changes of the toggles come from the window itself and aren't stored.</summary>
    bool _inited;

    public void OnClickLanguage() => UIPopupChangeLanguage.CreateInstance();

    /// <summary>Opens customer service.</summary>
    public void OnClickKefuBtn() => LoginPages.OpenHelp();

    public void OnClickResFix() => UIPopupDialog.Open2(Localization.GetText("Login_65"), Localization.GetText("Immed_ReStartApp"),
        Localization.GetText("Common_Ok"), Localization.GetText("Common_Cancel"), button =>
        {
            ShowLoginButton(button == ButtonType.Button2);
            if (button == ButtonType.Button1)
                LoginState.Instance.DoResFix();
        });

    protected override void OnInitialize()
    {
        InitBackground();
        TxtAntiAddiction.Node.SetActive(GlobalConfig.Instance.GetChannelConfig().TagShowHealthTips);
        ObjProcess.SetActive(false);
        InitAgreements();
        InitChannelInfos();
        RefreshVersion();
        RefreshLanguage();
        CallLater(LoadCDNNoticeInfo, NoticeDelay);
        SelfPlayerInfo.UpdateAIhelpInfo(Prefs.GetText("__userId__", Utility.DeviceUniqueId), Prefs.GetText("__userName__", "未登录过的玩家"));
        _inited = true;
        StartBackground();
        UIPopupTips.RoomAbove = NameHeight;
        AtDestroy(() => UIPopupTips.RoomAbove = 0);

        SetLoginBtnsVisible(false);
        When(Localization.DataChgDlg, RefreshLanguage);
        if (DebugConfig.IsDebugMode)
            PlatformBridge.Instance.RegisterPushSubscribe("TestTopic");
    }

    protected override void OnUninitialize() => PlayMusic(false);

    /// <summary>Runs one frame after the window opened. A picture of it alone logs nobody in.</summary>
    protected override void HookStart()
    {
        ImgMask?.Node.SetActive(false);
        if (LoginState.IsInstanceActive)
            LoginState.Instance.ProcessLogin();
    }

    public void RefreshVersion() =>
        TxtVersion.Content = string.Format("{0}(c{1})(r{2}.{3})(b{4})", AppUtil.GetAppVersionFull(), LibraryVersion(),
            ServerDataConfigMgr.ReadCfgVer(), ResManager.ReadResVer(), AppUtil.GetVersionCode());

    /// <summary>Asks an external update service for a new version.</summary>
    public void DoLeBianUpdate() => ResManager.Instance.QueryLeBianUpdate();

    void LoadCDNNoticeInfo()
    {
        if (Util.OperateCD.IsOperate("CDNLoadTimeStamp", NoticeInterval))
            CDNDownLoadNotice.Instance.ReqNetRes();
    }

    void RefreshLanguage()
    {
        LinkAgreements();
        if (language.ActiveInTree)
            language.GetBelow<TextGraphic>()?.Content = Localization.CurrentLanguageText;
        if (ObjRegion.ActiveInTree)
            RefreshRegionLocal();
        if (_prompt != null)
            TxtProcess.Content = _prompt();
    }

    void InitChannelInfos()
    {
        BtnLogout?.Node.SetActive(false);
        language.SetActive(Localization.GetSupportLanguages().Count > 1);
        foreach (var row in TransChannelInfos)
            ShowOwnForm(row);
        if (AppUtil.IsPelnoChannel)
            StartRoutine(UpdatePelnoService());
    }

    /// <summary>Only some regions of this edition have their own terms.</summary>
    IEnumerator UpdatePelnoService()
    {
        for (GameRegion? region = null; region == null;)
        {
            region = LoginState.Instance.SelectRegion;
            foreach (var row in TransChannelInfos)
                row.SetActive(region is { TagShowService: true });
            yield return null;
        }
    }

    /// <summary>Editions without their own version get the first child.</summary>
    static void ShowOwnForm(Node row)
    {
        var edition = AppUtil.GetBuildChannelId();
        var isKnown = false;
        foreach (var form in row.Children)
        {
            var isOwn = form.Name.Split('|').Contains(edition);
            form.SetActive(isOwn);
            isKnown |= isOwn;
        }
        if (!isKnown && row.Children is [var first, ..])
            first.SetActive(true);
    }

    static int LibraryVersion()
    {
        try
        {
            return MVClientExporterModule.ClientVertion();
        }
        catch (EntryNotFoundException)
        {
            return 0;
        }
    }
}
