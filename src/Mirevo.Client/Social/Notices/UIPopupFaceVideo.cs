namespace Mirevo.Client.Social;

/// <summary>Shows announcement films in the lobby one after another. Each can link to a page or screen.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupFaceVideo"), AutoCreateSingleton]
[Until(Stay.Screen)]
public class UIPopupFaceVideo : UIMenu<UIPopupFaceVideo>
{
    [Authored] UIVideoPlayer _videoPlayer;
    [Authored] Node _skipUI, _image, _rot;
    List<CSDTNotice> _allNotices = [];
    int _curIdx = -1;

    /// <summary>Already shown since the login.</summary>
    public static bool LoginShowed { get; set; }

    VideoPlayer _vp => _videoPlayer.CurVideoPlayer;

    /// <param name="arg">Ignored.</param>
    public static void OpenUI(object? arg = null)
    {
        if (!LoginShowed && OnlineState.InLobby && NoticeManager.Instance.GetAllPopupVideoNotices().Count > 0)
            ShowPopup();
    }

    public void PauseOrResume()
    {
        if (_vp.IsPlaying)
            _videoPlayer.TryPause();
        else
            _videoPlayer.TryResume();
    }

    public void Stop()
    {
        if (!_vp.IsPrepared)
        {
            ShowNext();
            return;
        }
        var wasPlaying = _vp.IsPlaying;
        _videoPlayer.TryPause();
        UIPopupPlayVideo.AskToStop(button =>
        {
            if (IsDestroyed)
                return;
            if (button == ButtonType.Button1)
                ShowNext();
            else if (wasPlaying)
                _videoPlayer.TryResume();
        });
    }

    /// <summary>Follows the link. The film is paused behind a web page, but closed for a screen.</summary>
    public void Jump()
    {
        if (_curIdx >= _allNotices.Count || _allNotices[_curIdx] is not { } notice)
            return;
        if (notice.SkipUrl != "")
        {
            AppUtil.OpenUrl(notice.SkipUrl, 0);
            _videoPlayer.TryPause();
        }
        else if (notice.SkipInterface != "")
        {
            End();
            FunctionSkip.OpenUI(notice.SkipInterface, notice.SkipTab);
        }
    }

    protected override void OnInitialize() => _image.SetActive(false);

    protected override void OnVisable()
    {
        LoginShowed = true;
        _allNotices = NoticeManager.Instance.GetAllPopupVideoNotices();
        _curIdx = -1;
        When(BackKey.Pressed, Stop);
        ShowNext();
    }

    protected override void HookUpdate()
    {
        if (_vp.IsPrepared)
            _image.SetActive(!_vp.IsPlaying);
    }

    void ShowNext()
    {
        if (++_curIdx >= _allNotices.Count)
        {
            End();
            return;
        }
        var notice = _allNotices[_curIdx];
        _rot.SetActive(true);
        _skipUI.SetActive(notice.SkipUrl != "" || notice.SkipInterface != "");
        _videoPlayer.UrlType = notice.PicUrl.StartsWith("http", StringComparison.Ordinal)
            ? UIVideoPlayer.EnumUrlType.Full : UIVideoPlayer.EnumUrlType.CDN;
        _videoPlayer.Play(notice.PicUrl, ShowNext, End, () => _rot.SetActive(false));
    }

    void End()
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.UnPauseAllSound();
        Close();
    }
}
