namespace Mirevo.Client.App;

/// <summary>Shows login notices one after another. After the last one, the login continues or is cancelled.</summary>
[ResourceConfig("UI/Templates/Login/UIPopupLoginNotice"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIPopupLoginNotice : UIMenu<UIPopupLoginNotice>
{
    public Text txtTitle, txtContent, txtBtn, txtUrl;
    public Node CloseBtn, ObjUrl;

    /// <summary>Parent of the buttons for community pages.</summary>
    public Node ContentTran;

    /// <summary>Template of those buttons.</summary>
    public Button SkipBtn;

    readonly List<CSDTNotice?> _datas = [];
    int _idx = -1;
    bool _bQuit;
    RESULT _resultCode = RESULT.Fail;
    Action? _login;
    string _tmpUrl = "", _tmpUrlLabel = "";

    /// <param name="datas">Added to those already shown.</param>
    /// <param name="bQuit">Logs out after the last one.</param>
    /// <param name="resultCode">Why the login failed, if it did.</param>
    /// <param name="login">Continues the login after the last one.</param>
    public static void Show(IReadOnlyList<CSDTNotice> datas, bool bQuit, RESULT resultCode, Action? login = null)
    {
        ShowPopup();
        if (!HasInstance)
            return;
        var window = Instance;
        window._datas.AddRange(datas);
        (window._bQuit, window._resultCode, window._login) = (bQuit, resultCode, login);
        LoginNotices.Instance.ShowNotice.Clear();
        window.ShowImpl();
    }

    /// <summary>Shows something else, such as the terms. What has to be read before the login is still to come.</summary>
    public static void Show(CSDTNotice text)
    {
        var read = LoginNotices.Instance.ShowNotice;
        List<CSDTNotice> before = [.. read];
        Show([text], bQuit: false, RESULT.Success);
        read.Clear();
        read.AddRange(before);
    }

    public void ShowImpl()
    {
        _idx++;
        if (_datas.Count == 0)
            ShowReason();
        else if (_idx < _datas.Count && _datas[_idx] is { } notice && !LoginNotices.Instance.ShowNotice.Contains(notice))
            ShowNotice(notice);
    }

    public void OnClickConfirm()
    {
        if (_idx < _datas.Count)
            ShowImpl();
        if (_idx < _datas.Count)
            return;
        Close();
        if (!_bQuit)
        {
            _login?.Invoke();
            return;
        }
        PlatformBridge.Instance.AccountAutoLogin = false;
        OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: true, needSdkLogout: false, autoRelogin: false);
    }

    public void OnClickUrl()
    {
        if (_tmpUrl != "")
            AppUtil.OpenUrl(_tmpUrl, 0);
    }

    /// <summary>The back key does what the only button does, and doesn't ask whether to quit the game.</summary>
    protected override void OnInitialize() => When(BackKey.Pressed, OnClickConfirm);

    /// <summary>Shows a standard text if the server refused without sending a notice.</summary>
    void ShowReason()
    {
        ObjUrl.SetActive(false);
        txtTitle.Content = Localization.GetText("Common_Prompt");
        txtContent.Content = Localization.GetText(_resultCode switch
        {
            RESULT.SvWhiteListAuthenticFail => "Login_38",
            RESULT.AccountFrozed or RESULT.DevFrozed => "Login_37",
            RESULT.GrowupDefendFrozed => "Login_49",
            _ => "Login_39",
        });
        txtBtn.Content = Localization.GetText("Common_Close");
    }

    void ShowNotice(CSDTNotice notice)
    {
        var isKey = notice.Flag != 0;
        txtTitle.Content = isKey ? Localization.GetText(notice.Title) : notice.Title;
        var body =
            Utility.GetUrl(isKey ? Localization.GetText(notice.Content) : notice.Content, out _tmpUrl, out _tmpUrlLabel, remove: true);
        txtContent.Content = body + Addendum(notice);
        CloseBtn.SetActive(false);
        CommunityButtons.Show(ContentTran, SkipBtn.Node);
        txtUrl.Content = _tmpUrlLabel;
        ObjUrl.SetActive(_tmpUrlLabel != "");
        txtBtn.Content = Localization.GetText(_resultCode == RESULT.Success ? "Common_Ok" : "Common_Close");
        if (_resultCode == RESULT.Success)
            LoginNotices.Instance.ShowNotice.Add(notice);
    }

    string Addendum(CSDTNotice notice)
    {
        if (_resultCode == RESULT.GrowupDefendFrozed)
            return Localization.GetText("Login_49");
        if (_resultCode is not (RESULT.AccountFrozed or RESULT.DevFrozed))
            return "";
        var end = Util.GetSvrDateTime(notice.Ts);
        return "\n"
            + Localization.GetText(_resultCode == RESULT.AccountFrozed ? "Login_34" : "Login_35", end.Year, end.Month, end.Day,
                end.Hour, end.Minute, end.Second);
    }
}
