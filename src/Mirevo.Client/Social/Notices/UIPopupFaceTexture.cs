namespace Mirevo.Client.Social;

/// <summary>Shows announcement pictures in the lobby one after another. Pressing one opens its page or screen.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupFaceTexture"), AutoCreateSingleton]
[Until(Stay.Screen)]
public class UIPopupFaceTexture : PicturePopup<UIPopupFaceTexture>
{
    [Authored] UINetImage _uiNetRawImage;
    List<NoticeTextureInfo> _allNotices = [];
    int _curIdx = -1;

    /// <summary>Already shown since the login.</summary>
    public static bool LoginShowed { get; set; }

    /// <param name="arg">Ignored.</param>
    public static void OpenUI(object? arg = null)
    {
        if (!LoginShowed && OnlineState.InLobby && NoticeManager.Instance.GetFaceTextureList().Count > 0)
            ShowPopup();
    }

    public override void ShowNext()
    {
        if (++_curIdx >= _allNotices.Count)
        {
            Close();
            return;
        }
        PopUp();
        _uiNetRawImage.Node.SetActive(false);
        _uiNetRawImage.SetFixedCDNRes(_allNotices[_curIdx].PicUrl, () =>
        {
            if (!IsDestroyed)
                _uiNetRawImage.Node.SetActive(true);
        });
    }

    public void OnRawClick()
    {
        if (_curIdx < 0 || _curIdx >= _allNotices.Count)
            return;
        var notice = _allNotices[_curIdx];
        Report(notice.noticeID);
        if (notice.skipPath != "")
        {
            AppUtil.OpenUrl(notice.skipPath, 0);
            return;
        }
        Close();
        if (notice.UIName != "")
            FunctionSkip.OpenUI(notice.UIName, notice.hierarchy);
    }

    protected override void OnInitialize() => _uiNetRawImage.Node.SetActive(false);

    protected override void OnVisable()
    {
        LoginShowed = true;
        _uiNetRawImage.SetMaxWidthHeight(PicMaxWidth, PicMaxHeight, bLoad: true);
        _allNotices = NoticeManager.Instance.GetFaceTextureList();
        _curIdx = -1;
        When(BackKey.Pressed, Close);
        ShowNext();
    }

    static void Report(int noticeID)
    {
        if (OrskParam.IsOrskChannel)
        {
            Hall.Ask(new CSReqQuorrEvent { QuorrType = QUORRTYPE.Pailiantu, QuorrParamList = { (uint)noticeID, 0, 1 } }, quiet: true);
            return;
        }
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.PaiLianTu, new Dictionary<string, string>
        {
            ["PaiLianTuId"] = noticeID.ToString(),
            ["UserId"] = SelfPlayerInfo.UserId,
        });
    }
}
