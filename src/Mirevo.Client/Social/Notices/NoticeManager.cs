namespace Mirevo.Client.Social;

/// <summary>Notices and banners of the server, the web and the platform.</summary>
public partial class NoticeManager : Singleton<NoticeManager>, IPlayerData
{
    readonly NoticeShelf _server = new(), _publisher = new();

    public readonly Signal DataChgDlg = new();

    /// <summary>Raised when the server has changed the figures in the lobby.</summary>
    public readonly Signal DataHallModelChangeDlg = new();

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        When(Localization.DataChgDlg, LoadAllWebNoticeDataByChangeLangue);
    }

    [Order(4)]
    void IPlayerData.Login(CSRspLogin reply)
    {
        LoadWebFaceNoticeData(isChangeLanguae: false);
        LoadWebAfterNoticeData(isChangeLanguae: false);
        InitLoginNotice(reply.Notice?.Data ?? []);
        InitLoginBanner(reply.Banners?.Data ?? []);
        InitOrskNotice();
        InitOrskTextureNotice();
    }

    [Order(-2)]
    void IPlayerData.Logout()
    {
        UIPopupFaceTexture.LoginShowed = UIPopupFaceVideo.LoginShowed = UIHallActNotice.LoginShowed = UIPopupActPage.LoginShowed = false;
        Clear();
    }

    /// <summary>Forgets the notices of the server and the publisher's platform.</summary>
    public void Clear()
    {
        _server.Clear();
        _publisher.Clear();
    }

    public void NotifyDataChange() => DataChgDlg.Invoke();

    public void InitLoginNotice(IReadOnlyList<CSDTNotice> notices)
    {
        _noticeTextureList.Clear();
        _server.Clear();
        foreach (var notice in notices)
        {
            if (notice.ContentType == NOTICECONTENTTYPE.NoticecontentPicture)
                UINetRawImage.HasPicture(notice.PicUrl);
            if (notice.ShowType is NOTICESHOWTYPE.NoticeshowPop or NOTICESHOWTYPE.NoticeshowDefault)
                _server.Put(notice);
        }
        NotifyDataChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfNotice)]
    void OnAddNotice(CSNtfNotice news)
    {
        foreach (var notice in news.NoticeInfo?.Data ?? [])
            _server.Put(notice);
        NotifyDataChange();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRemoveNotice)]
    void OnRemoveNotice(CSNtfRemoveNotice removed)
    {
        _server.Remove(removed.Id);
        _publisher.Remove(removed.Id);
        NotifyDataChange();
    }
}
