namespace Mirevo.Client.App;

/// <summary>Shows the progress of the art download and lets the player pause it.</summary>
[ResourceConfig("UI/Templates/Common/UIIncrementalDialog"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIIncrementalDialog : UIMenu<UIIncrementalDialog>
{
    /// <summary>Seconds between updates of the display.</summary>
    const float Interval = .5f;

    public Text _Title, _Tip, _PackageSise, _RateText, _SpeedText, _WIFIText, _DonwLoadText;
    public Image Fill;
    public Button BTN_DOWNLOAD, _CloseWindow;
    /// <summary>Allows mobile data.</summary>
    public Toggle _WifiToggle;

    double _nextLook;

    static CompatibleResUpdate Updater => ResUpdateMgr.Instance.CompatibleUpdater;

    static bool IsOnLocalNetwork => Retries.Device == Reachability.LocalNetwork;

    /// <summary>Changes the window's sort order.</summary>
    /// <param name="order">Sort order of the text. The background is just below it, the shade below all other windows.</param>
    public static void ShowDialogOrder(int order)
    {
        if (Instance is not { CanvasList: [{ } text, { } shade, { } ground] })
            return;
        (text.SortOrder, shade.SortOrder, ground.SortOrder) = (order, 10, order - 4);
    }

    protected override void OnInitialize()
    {
        _Title.Content = Localization.GetText("Update_Title1");
        _Tip.Content = Localization.GetText("Update_Tip1");
        _WIFIText.Content = Localization.GetText("Update_WIFI");
        _DonwLoadText.Content = Localization.GetText("Update_StartDownLoad");
        _WifiToggle.SetIsOn(!GameSettings.Instance.OnlyWiFi, notify: false);
        _WifiToggle.OnChanged.Add(OnMobileDataAllowed);
        _CloseWindow.OnClick.Add(Close);
        BTN_DOWNLOAD.OnClick.Add(OnClickDownload);
        RefreshDownLoadWindow();
    }

    protected override void HookUpdate()
    {
        if (Time.Real < _nextLook)
            return;
        _nextLook = Time.Real + Interval;
        if (Updater.Status > ResUpdateStatus.Error && OnlineState.InMatch)
        {
            Close();
            UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("Update_Tip5"),
                Localization.GetText("Common_Ok"), null);
            return;
        }
        _PackageSise.Content = Updater.DescTotalSize;
        _RateText.Content = Updater.DescDownLoadRate(NeedTitle: true);
        _SpeedText.Content = Updater.Status == ResUpdateStatus.DownLoading
            ? Updater.DescDownLoadSpeed(NeedTitle: true) : Localization.GetText("Update_Pause");
        Fill.FillAmount = Updater.DownLoadRate;
        RefreshDownLoadWindow();
    }

    void OnClickDownload()
    {
        var isRunning = Updater.Status == ResUpdateStatus.DownLoading;
        if (!isRunning && Retries.Device == Reachability.MobileData && GameSettings.Instance.OnlyWiFi)
            Pop4GDownLoadDialog();
        else
            GoOn(isRunning ? ResUpdateStatus.Suspend : ResUpdateStatus.DownLoading);
    }

    void Pop4GDownLoadDialog() => UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("Update_Tip4"),
        Localization.GetText("Common_Ok"), Localization.GetText("Common_Cancel"), button => _WifiToggle.IsOn |= button == ButtonType.Ok);

    void OnMobileDataAllowed(bool isAllowed)
    {
        GameSettings.Instance.OnlyWiFi = !isAllowed;
        if (!IsOnLocalNetwork)
            GoOn(isAllowed ? ResUpdateStatus.DownLoading : Updater.Status);
    }

    void GoOn(ResUpdateStatus status)
    {
        Updater.Status = status;
        RefreshDownLoadWindow();
        Updater.TryDownLoad(null, ShowStatus, Mannual: true);
    }

    void RefreshDownLoadWindow() => ShowStatus(Updater.Status);

    void ShowStatus(ResUpdateStatus status)
    {
        if (status is ResUpdateStatus.Suspend or ResUpdateStatus.Error)
            _DonwLoadText.Content = Localization.GetText("Update_StartDownLoad");
        else if (status == ResUpdateStatus.DownLoading)
            _DonwLoadText.Content = Localization.GetText("Update_PauseDownLoad");
    }
}
