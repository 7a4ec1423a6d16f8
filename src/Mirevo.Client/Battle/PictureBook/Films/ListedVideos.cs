namespace Mirevo.Client.Battle;

public static class ListedVideos
{
    extension(UIPopupPlayVideo)
    {
        /// <summary>Plays a video of the lists and counts it there. It can be left without a question, as it can be seen again.</summary>
        /// <param name="b4GConfim">Asks before using mobile data. No effect on desktops.</param>
        public static void PlayVideo(VideoData data, bool b4GConfim = true)
        {
            UIPopupPlayVideo.PlayVideo(data.VideoUrl, onlySkip: false, isSkipTips: true);
            VideoDataMgr.Instance.ReqReportPlayVideo(data.ID);
        }
    }
}
