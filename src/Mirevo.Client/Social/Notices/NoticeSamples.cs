namespace Mirevo.Client.Social;

sealed class NoticeSamples : WindowSamples
{
    const string Address = "https://example.invalid/harbour.png";

    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupFaceVideo)] = () =>
        {
            SelfPlayerInfo.PlayerInfo.Level = 100;
            NoticeManager.Instance.WebPopupNoticeList.Add(new CSDTNotice { PicUrl = "https://example.invalid/video/harbour",
                NoticeType = NOTICETYPE.Open, EndTime = long.MaxValue, SkipInterface = "-" });
            UIPopupFaceVideo.ShowPopup();
        },
        [nameof(UIPopupActPage)] = () =>
        {
            Fetch();
            NoticeManager.Instance.WebPopupNoticeList.Add(new CSDTNotice { Id = 1, PicUrl = Address, NoticeType = NOTICETYPE.Open,
                ShowType = NOTICESHOWTYPE.NoticeshowPop, SkipInterface = "UIHallMall" });
            NoticeManager.Instance.AllFaceNoticeList.Add(new() { noticeID = 1, CanPops = true });
            UIPopupActPage.ShowPopup();
        },
        [nameof(UIPopupFaceTexture)] = () =>
        {
            Fetch();
            NoticeManager.Instance._noticeTextureList.Add(new() { PicUrl = Address, textureType = TEXTURE_SHOWTYPE.TEXTURE_FACE });
            UIPopupFaceTexture.ShowPopup();
        },
        [nameof(UIHallActNotice)] = static () =>
        {
            Learn();
            UIHallActNotice.ShowPopup();
        },
        ["UIHallActNotice-details"] = static () =>
        {
            Learn();
            UIHallActNotice.ShowPopup();
            UIHallActNotice.Instance._ShowNotice(NoticeManager.Instance.GetAllNotices(NOTICETAP.New, true)[1]);
        },
    };

    /// <summary>A picture that was downloaded earlier.</summary>
    static void Fetch()
    {
        SelfPlayerInfo.PlayerInfo.Level = 100;
        Utility.SafeWriteAllBytes(NetPictures.FileOfUrl(Address), Utility.ReadStreamingAssetsBytes("Config/maps/101.png")!);
    }

    static void Learn()
    {
        var now = Util.GetSvrUtcTime();
        (string Key, LABELTYPE Label, int Hours)[] notices =
            [("Notice_Version", LABELTYPE.Update, 2), ("Notice_Season", LABELTYPE.Competition, 30),
                ("Notice_Friends", LABELTYPE.Community, 400)];
        NoticeManager.Instance.InitLoginNotice([.. notices.Select((notice, i) => new CSDTNotice
        {
            Id = (uint)i + 1, Title = notice.Key, Subtitle = notice.Key + "_Sub", Content = notice.Key + "_Text", Flag = 1,
            LabelType = notice.Label, Ts = now - notice.Hours * 3600, ShowType = NOTICESHOWTYPE.NoticeshowDefault,
            NoticeType = NOTICETYPE.Open,
        })]);
    }
}
