namespace Mirevo.Client.Social;

/// <summary>Greets the player with the pictures of the day, one after another. A click on one leads somewhere.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupActPage")]
[Until(Stay.Screen)]
public class UIPopupActPage : PicturePopup<UIPopupActPage>
{
    public UINetRawImage UINetRawImage;
    public Node btnCheck, gou;

    List<CSDTNotice> _allNotices = [];
    int _curIdx;

    /// <summary>Already shown since the login.</summary>
    public static bool LoginShowed { get; set; }

    CSDTNotice? Current => _curIdx < _allNotices.Count ? _allNotices[_curIdx] : null;

    /// <summary>Opens only if there is something to show.</summary>
    public static void OpenUI(object? arg = null)
    {
        if (!LoginShowed && OnlineState.InLobby && NoticeManager.Instance.GetNewAllPopupNotices().Count > 0)
            ShowPopup();
    }

    public override void ShowNext()
    {
        _curIdx++;
        ShowCurrent();
    }

    /// <summary>Shows the picture again today, or not.</summary>
    public void Hide()
    {
        if (Current is not { } notice)
            return;
        var tag = NoticeManager.DayHideShowTag(notice.Id);
        var isHidden = AccountProfile.GetProfileInt(tag, 0) < 1;
        AccountProfile.SetProfileInt(tag, isHidden ? 1 : 0);
        gou.SetActive(isHidden);
    }

    public void OnRawClick()
    {
        if (Current is not { } notice)
            return;
        Report(notice, 2);
        if (!notice.LeadsOn)
            return;
        Close();
        notice.FollowToGoods();
    }

    protected override void OnVisable()
    {
        LoginShowed = true;
        UINetRawImage.SetMaxWidthHeight(PicMaxWidth, PicMaxHeight, bLoad: true);
        (_allNotices, _curIdx) = (NoticeManager.Instance.GetNewAllPopupNotices(), 0);
        When(BackKey.Pressed, Close);
        ShowCurrent();
    }

    void ShowCurrent()
    {
        if (Current is not { } notice)
        {
            Close();
            return;
        }
        PopUp();
        UINetRawImage.SetCDNRes(Util.ProcessLagUrl(notice.PicUrl), notice.PicUrl, null, bSupLoc: true);
        foreach (var shown in (ReadOnlySpan<string>)[NoticeManager.DayRedTag(notice.Id), NoticeManager.ShownTag(notice.Id)])
            AccountProfile.SetProfileInt(shown, AccountProfile.GetProfileInt(shown, 0) + 1);
        btnCheck.SetActive(NoticeManager.Instance.GetFaceNoticeInfoByID(notice.Id).CanPops);
        gou.SetActive(AccountProfile.GetProfileInt(NoticeManager.DayHideShowTag(notice.Id), 0) > 0);
        Report(notice, 1);
    }

    /// <param name="step">1 for shown, 2 for clicked.</param>
    static void Report(CSDTNotice notice, int step) =>
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.NoticePage, new Dictionary<string, string>
        {
            ["accountId"] = SelfPlayerInfo.UserId, ["popupId"] = $"{notice.Id}", ["step"] = $"{step}",
        });
}
