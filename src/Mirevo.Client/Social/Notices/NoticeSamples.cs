namespace Mirevo.Client.Social;

sealed class NoticeSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupFaceVideo)] = () =>
        {
            SelfPlayerInfo.PlayerInfo.Level = 100;
            NoticeManager.Instance.WebPopupNoticeList.Add(new CSDTNotice { PicUrl = "https://example.invalid/video/harbour", NoticeType = NOTICETYPE.Open, EndTime = long.MaxValue, SkipInterface = "-" });
            UIPopupFaceVideo.ShowPopup();
        },
    };
}
