namespace Mirevo.Client.UI;

/// <summary>
/// Plays a film in a window. Films from the content network are stored on the device; while one is still downloading,
/// the player waits or streams it.
/// </summary>
public partial class UIVideoPlayer : Component
{
    /// <summary>Where the video is stored. Templates store the numbers.</summary>
    public enum EnumUrlType { Full = 0, CDN = 1, StreamingAssets = 2, GameData = 3 }

    /// <summary>What to do while the film is still downloading.</summary>
    public enum EnumPlayMode { PlayAfterLoaded = 0, PlayAndLoading = 1, PlayOnLine = 2 }

    /// <summary>Played while there is no <see cref="Url"/>.</summary>
    [Optional] public Storyboard? Clip;

    public string Url = "";
    public EnumUrlType UrlType = EnumUrlType.CDN;
    public EnumPlayMode PlayMode;
    public bool Loop = true;

    /// <summary>Shows the first frame until the video has been downloaded.</summary>
    public bool PreviewIfNeedLoad;

    /// <summary>Fits the video into this rectangle and the frame around it. If false, the video keeps its own size.</summary>
    public bool IsAdaptiveVideo = true;

    /// <summary>The frame. Defaults to the parent.</summary>
    [Optional] public RectNode? AdaptiveParent;

    /// <summary>How much smaller the frame is than the video.</summary>
    public Vector2 BorderSize;

    [Optional] public Button? FullScreenSkinButton;

    RectNode _rect;
    RawImage _rawImage;
    VideoPlayer _videoPlayer;
    Target? _rt;

    /// <summary>Original size from the template, because resizing the frame may also resize this rectangle.</summary>
    Vector2? _room;
    bool _inited, _loaded = true;
    Action? _callbackCmp, _callbackError, _callbackStart;

    public VideoPlayer CurVideoPlayer => _videoPlayer;

    /// <summary>Width and height of the last loaded video.</summary>
    public Vector2 Resolution { get; private set; }

    /// <summary>True if only the first frame can be shown now.</summary>
    public bool PreviewVailable => PreviewIfNeedLoad && !_loaded && UrlType == EnumUrlType.CDN && PlayMode == EnumPlayMode.PlayAfterLoaded;

    /// <param name="url">If null, plays the current video again.</param>
    /// <param name="callbackCmp">Called each time the video ends, including in a loop.</param>
    public void Play(string? url = null, Action? callbackCmp = null, Action? callbackError = null, Action? callbackStart = null)
    {
        if (!string.IsNullOrEmpty(url))
            Url = url;
        (_callbackCmp, _callbackError, _callbackStart) = (callbackCmp, callbackError, callbackStart);
        TryStop();
        TryPlay();
    }

    public void TryStop()
    {
        StopRoutine(_search);
        if (_videoPlayer is { IsPlaying: true })
            _videoPlayer.Stop();
    }

    public void TryPause()
    {
        if (_videoPlayer is { IsPlaying: true })
            _videoPlayer.Pause();
    }

    public void TryResume()
    {
        if (_videoPlayer is { IsPlaying: false, IsPrepared: true })
            _videoPlayer.Play();
    }

    public void Reset()
    {
        TryStop();
        (Clip, Url) = (null, "");
    }

    public void OnDestory()
    {
        Utility.DestroyImmediate(_rt);
        _rt = null;
    }

    protected override void HookWake()
    {
        (_rect, _rawImage, _videoPlayer) = (RectNode, Node.GetOrAdd<RawImage>(), Node.GetOrAdd<VideoPlayer>());
        SetAlpha(0);
        FullScreenSkinButton?.OnClick.Add(_OnSkinFullScreen);
        MuteVoiceButton?.OnClick.Add(OnMuteButton);
        _preVoiceVolume = _volume;
    }

    protected override void HookStart()
    {
        _videoPlayer.PlaysAtOnce = false;
        _videoPlayer.Failed += _OnPlayError;
        _videoPlayer.Prepared += _OnPlayPrepare;
        _videoPlayer.Ended += _OnPlayComplete;
        _inited = true;
        TryPlay();
        _RefreshVoiceState();
    }

    protected override void HookEnable() => TryPlay();

    protected override void HookDestroy()
    {
        TryStop();
        _videoPlayer.Failed -= _OnPlayError;
        _videoPlayer.Prepared -= _OnPlayPrepare;
        _videoPlayer.Ended -= _OnPlayComplete;
        (Clip, _callbackCmp, _callbackError, _callbackStart) = (null, null, null, null);
        OnDestory();
    }

    void _OnPlayPrepare()
    {
        Resolution = new Vector2(Storyboard.Width, Storyboard.Height);
        if (IsAdaptiveVideo)
        {
            var room = _room ??= _rect.Size;
            _SetVideoSize(Resolution * Math.Min(room.X / Resolution.X, room.Y / Resolution.Y), selfAdaptionParent: true);
        }
        else
        {
            _SetVideoSize(Resolution, selfAdaptionParent: false);
            Center(_rect, Resolution);
        }
        _videoPlayer.Play();
        if (PreviewVailable)
            _videoPlayer.Pause();
        _callbackStart?.Invoke();
        SetAlpha(1);
    }

    void _SetVideoSize(Vector2 size, bool selfAdaptionParent)
    {
        OnDestory();
        _rt = new Target(Math.Max(1, (int)size.X), Math.Max(1, (int)size.Y), depth: false) { Name = "video" };
        _rawImage.Texture = _videoPlayer.Target = _rt;
        if (selfAdaptionParent && (AdaptiveParent ?? _rect.Parent as RectNode) is { } frame)
            Center(frame, size - BorderSize);
    }

    void _OnPlayComplete()
    {
        Log.Info("UIVideoPlayer _OnPlayComplete");
        if (Loop)
            TryPlay();
        _callbackCmp?.Invoke();
    }

    void _OnPlayError(string message)
    {
        Log.Error("UIVideoPlayer Play Error:" + message);
        SetAlpha(0);
        _callbackError?.Invoke();
    }

    void _OnSkinFullScreen()
    {
        if (Url == "")
            return;
        TryPause();
        UIPopupPlayVideo.PlayVideo(_videoPlayer.Address, onlySkip: true, TryResume, TryResume);
    }

    void SetAlpha(float alpha) => _rawImage.Color = _rawImage.Color with { A = alpha };

    static void Center(RectNode rect, Vector2 size)
    {
        (rect.AnchorMin, rect.AnchorMax) = (new Vector2(.5f), new Vector2(.5f));
        rect.SizeDelta = size;
    }
}
