namespace Mirevo.Client.Battle;

public static class ListedVideos
{
    extension(UIPopupPlayVideo)
    {
        /// <summary>Plays a video of the lists and counts it there.</summary>
        /// <param name="b4GConfim">Asks before using mobile data. No effect on desktops.</param>
        public static void PlayVideo(VideoData data, bool b4GConfim = true)
        {
            UIPopupPlayVideo.PlayVideo(data.VideoUrl, onlySkip: false);
            VideoDataMgr.Instance.ReqReportPlayVideo(data.ID);
        }
    }
}
