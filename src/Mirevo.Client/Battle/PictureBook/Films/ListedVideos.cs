namespace Mirevo.Client.Battle;

public static class ListedVideos
{
    extension(UIPopupPlayVideo)
    {
        /// <summary>Plays a video of the lists and counts it there. It can be left without a question, as it can be seen again.</summary>
        /// <param name="b4GConfim">Asks before using mobile data.</param>
        public static void PlayVideo(VideoData data, bool b4GConfim = true)
        {
            if (b4GConfim && Retries.Device == Reachability.MobileData)
                UIPopupDialog.Confirm(Localization.GetText("PlayVideo_Mobile"), Play);
            else
                Play();

            void Play()
            {
                UIPopupPlayVideo.PlayVideo(data.VideoUrl, onlySkip: false, isSkipTips: true);
                VideoDataMgr.Instance.ReqReportPlayVideo(data.ID);
            }
        }
    }
}
