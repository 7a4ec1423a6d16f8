/*
 * Switches between a resting state, video, and a slideshow while progress is shown; two waiting
 * states delay each switch by SwitchDelay so that it can be taken back. ShowProcess and
 * ShowLoginButton drive this through _OnUpdateProgressStateChange, and BeginSlideshow and
 * EndSlideshow carry it out. In the resting state the film is seen only if _videoError is false;
 * otherwise the first picture and the music take its place. InitBackground has to run before
 * StartBackground, and after EnterMainMode progress no longer switches the state.
 */
namespace Mirevo.Client.App;

/// <summary>The film or picture behind the login screen. While progress is shown, pictures change every few seconds.</summary>
public partial class UILogin
{
    const string MuteKey = "__login_video_mute__", OpenKey = "__login_video_open__";
    const string Music = "Sound/Bgm/bgm_signin";
    const string FirstPicture = "login_background";
    const float MusicVolume = .5f, VideoVolume = .6f;

    /// <summary>Seconds before the background reacts to progress being shown or hidden.</summary>
    const float SwitchDelay = 1;

    /// <summary>Seconds each picture is shown.</summary>
    const float _changePictureInterval = 5;

    // States of the switch of the film.
    const int VideoOn = 0, VideoOff = 1;

    /// <summary>Shows the film of the start.</summary>
    public Node ObjGameCG;
    [Optional] public AutoScaleFullScreen? FullScreenAutoScaleCpn;

    /// <summary>Opens the menu of the film. Only visible if there is one.</summary>
    [Optional] public Node? BtnFilm;

    /// <summary>Figures in front of the first picture, and the game's name in front of all pictures. Films show their own.</summary>
    [Optional] public Node? Figures, Title;

    [Authored] RawImage _bg, _bgPicture;
    [Authored] UIVideoPlayer _bgVideo;
    [Authored] Node _cgBtns;
    [Authored] SwitchButton _sbBgVideo;
    VideoCGData? _gameCG;
    string[] _pictureSources = [];
    int _changePictureIndex;

    /// <summary>The first picture, while the slideshow shows another.</summary>
    Texture? _ownPicture;

    /// <summary>
    /// The value video means only that no slideshow runs; with _videoError set, a picture is what
    /// the player sees.
    /// </summary>
    EnumBackgroundState _bgState;

    /// <summary>Progress is shown.</summary>
    bool _updateState;

    /// <summary>There is no film to see.</summary>
    bool _videoError = true;
    bool _startupCGPlayState;
    /// <summary>
    /// PlayMusic takes 0 to mean that no music is playing.
    /// </summary>
    uint _bgmId;

    /// <summary>Updates are done: the background no longer changes.</summary>
    bool _enterLoginMode;

    public void SetShow(bool Show) => _bg.Node.SetActive(Show);

    /// <summary>Called when updates are done: from here on the background stays as it is.</summary>
    public void EnterMainMode()
    {
        _OnUpdateProgressStateChange(false, true);
        // Set last, because _OnUpdateProgressStateChange returns at once when it is set.
        _enterLoginMode = true;
    }

    /// <summary>The opening film has started or ended.</summary>
    public void OnStartUpCGPlayStatusChange(bool _isStart)
    {
        _startupCGPlayState = _isStart;
        // During the slideshow only the end matters: it starts the music that BeginSlideshow held
        // back. In the resting state the background film stops for the opening film and returns
        // after it. In the waiting states only the flag is kept, and the coming switch reads it.
        if (_bgState == EnumBackgroundState.slideshow && !_isStart)
            PlayMusic(true);
        else if (_bgState == EnumBackgroundState.video)
            ShowVideo(!_isStart);
    }

    public void OnClickGameCG()
    {
        if (_gameCG?.CGPlayable() != true)
            return;
        UIPopupPlayVideo.PlayVideo(_gameCG.CGPath(), onlySkip: true, finishCallback: () =>
        {
            if (_sbBgVideo.CurState == VideoOn)
                OnStartUpCGPlayStatusChange(false);
            UIPopupPlayVideo.DestroyInstance();
        }, errorCallback: null, startCallback: () => OnStartUpCGPlayStatusChange(true));
    }

    /// <summary>Who opens the menu wants to see the film, unless he has switched it off.</summary>
    public void OnClickSwitchVideoMenu()
    {
        _cgBtns.SetActive(!_cgBtns.ActiveSelf);
        // _videoError is true from the start, so the first opening of the menu starts the film.
        // Once the film has started, opening the menu again doesn't restart it.
        if (_cgBtns.ActiveSelf && _videoError && _sbBgVideo.CurState == VideoOn)
            PlayFilm();
    }

    void InitBackground()
    {
        var config = LoginBgConfig.Instance.GetLoginBgCfg;
        _pictureSources = OrskParam.IsOrskChannel ? config.SlideshowOrsk : config.SlideshowWorld;
        SetShow(false);
        _bgPicture.SetTextureDynamic(FirstPicture, false);
        _bgVideo.Volume = VideoVolume;
        _bgVideo.VoiceMute = Prefs.GetInt(MuteKey) == 1;
        _bgVideo.MuteChangeDlg = mute => Store(MuteKey, mute ? 1 : 0);
        _cgBtns.SetActive(false);
        _sbBgVideo.CurState = Prefs.GetInt(OpenKey);
        // Attached after the stored state is set, so that restoring it neither saves it again nor
        // starts the film.
        _sbBgVideo.StateChangeCallback = _OnClickSwitchBgVideo;
        _gameCG = GameCGConfig.GetGameCGByType(GameCGConfig.GameCGType_GameCGStartUp, bValid: true);
        ObjGameCG.SetActive(false);
        BtnFilm?.SetActive(_gameCG != null);
    }

    /// <summary>Starts with the picture; the film plays only when the player asks for it.</summary>
    void StartBackground() => OnVideoFailed();

    /// <summary>
    /// Takes a switch back if progress changes again within the delay. For example, if progress
    /// appears for half a second, video becomes video_wait_slideshow and then video again;
    /// BeginSlideshow is cancelled and the film is never interrupted.
    /// </summary>
    void _OnUpdateProgressStateChange(bool updateState, bool immediately)
    {
        // ShowProcess comes here with each progress report, so repeated values must not start the
        // delay anew.
        if (updateState == _updateState || _enterLoginMode)
            return;
        _updateState = updateState;
        switch (_bgState, updateState)
        {
            case (EnumBackgroundState.video, true):
                Change(BeginSlideshow, EnumBackgroundState.video_wait_slideshow);
                break;
            case (EnumBackgroundState.video_wait_slideshow, false):
                CancelCalls(BeginSlideshow);
                _bgState = EnumBackgroundState.video;
                break;
            case (EnumBackgroundState.slideshow, false):
                Change(EndSlideshow, EnumBackgroundState.slideshow_wait_video);
                break;
            case (EnumBackgroundState.slideshow_wait_video, true):
                CancelCalls(EndSlideshow);
                _bgState = EnumBackgroundState.slideshow;
                break;
        }

        void Change(Action step, EnumBackgroundState waiting)
        {
            // Needs no waiting state, because the step sets the final state itself.
            if (immediately)
            {
                step();
                return;
            }
            _bgState = waiting;
            CallLater(step, SwitchDelay);
        }
    }

    void BeginSlideshow()
    {
        _bgState = EnumBackgroundState.slideshow;
        _changePictureIndex = 0;
        // Without a film the picture and its music are already there, so only a running film has
        // to make way.
        if (!_videoError)
        {
            ShowVideo(false);
            PlayMusic(!_startupCGPlayState);
        }
        _bgPicture.Node.SetActive(true);
        ShowFront();
        CallRepeating(ChangePicture, 0, _changePictureInterval);
    }

    void EndSlideshow()
    {
        _bgState = EnumBackgroundState.video;
        CancelCalls(ChangePicture);
        ShowOwnPicture();
        // Without a film the first picture and the music simply stay.
        if (_videoError)
            return;
        // If the opening film still runs, its end shows the background film through
        // OnStartUpCGPlayStatusChange, which finds the state video set above.
        if (!_startupCGPlayState)
            ShowVideo(true);
        _bgPicture.Node.SetActive(false);
        PlayMusic(false);
    }

    /// <summary>If a picture can't be loaded, the previous one stays.</summary>
    void ChangePicture()
    {
        if (_pictureSources.Length == 0)
            return;
        var path = _pictureSources[_changePictureIndex % _pictureSources.Length];
        // Moves on before the picture is loaded, so a broken one is skipped at the next call. With
        // three pictures the index goes 0, 1, 2, 3, and the modulo turns 3 back into the first.
        _changePictureIndex = _changePictureIndex % _pictureSources.Length + 1;
        // Read before loading, which replaces the texture.
        var previous = _bgPicture.Texture;
        if (path == "" || !_bgPicture.SetTextureFromGameDataSync(path))
            return;
        // Only the first change keeps the old texture; later ones would otherwise overwrite it
        // with a picture of the slideshow.
        _ownPicture ??= previous;
        _bgPicture.SetNativeSize();
        FitPicture();
        ShowFront();
    }

    void ShowOwnPicture()
    {
        if (_ownPicture == null)
            return;
        (_bgPicture.Texture, _ownPicture) = (_ownPicture, null);
        _bgPicture.SetNativeSize();
        FitPicture();
        ShowFront();
    }

    /// <summary>
    /// Reads the film's node and _ownPicture, so it has to be called after either of them changes.
    /// </summary>
    void ShowFront()
    {
        var isFilm = _bgVideo.Node.ActiveSelf;
        Figures?.SetActive(!isFilm && _ownPicture == null);
        Title?.SetActive(!isFilm);
    }

    void _OnClickSwitchBgVideo(int curState)
    {
        Store(OpenKey, curState);
        if (curState == VideoOff)
        {
            _bgVideo.TryStop();
            OnVideoFailed();
        }
        else if (curState == VideoOn)
            PlayFilm();
    }

    void PlayFilm()
    {
        if (_gameCG?.CGPlayable() != true)
            return;
        _bgVideo.Node.SetActive(true);
        _bgPicture.Node.SetActive(false);
        _bgVideo.UrlType = UIVideoPlayer.EnumUrlType.Full;
        // Starting isn't success yet: only OnVideoStarted clears _videoError, and a failure brings
        // the picture back.
        _bgVideo.Play(_gameCG.CGPath(), null, OnVideoFailed, OnVideoStarted);
        ShowFront();
        PlayMusic(false);
    }

    /// <summary>
    /// Also used on purpose, by StartBackground and when the player switches the film off.
    /// _videoError therefore doesn't have to mean that something went wrong.
    /// </summary>
    void OnVideoFailed()
    {
        _videoError = true;
        _bgVideo.Node.SetActive(false);
        _bgPicture.Node.SetActive(true);
        FitPicture();
        ShowFront();
        PlayMusic(true);
    }

    void OnVideoStarted()
    {
        _videoError = false;
        PlayMusic(false);
        Fit(_bgVideo.Resolution);
    }

    void ShowVideo(bool show)
    {
        _bgVideo.Node.SetActive(show);
        if (show)
            _bgVideo.TryPlay();
        else
            _bgVideo.TryStop();
        ShowFront();
    }

    void FitPicture()
    {
        // Without a texture the scaler keeps its last resolution.
        if (_bgPicture.Texture is { } picture)
            Fit(new Vector2(picture.Width, picture.Height));
    }

    void Fit(Vector2 resolution)
    {
        if (FullScreenAutoScaleCpn is not { } scaler)
            return;
        scaler.TargetResolution = resolution;
        scaler.Refresh();
    }

    void PlayMusic(bool play)
    {
        // A second start would overwrite the id of the running loop, which could then no longer be
        // stopped. The first check matters when the window closes, since OnUninitialize also comes
        // here.
        if (!AudioManager.HasInstance || play == (_bgmId != 0))
            return;
        if (play)
        {
            _bgmId = AudioManager.Instance.PlayLoopSound(Music, MusicVolume, AudioGroupType.Bgm);
            return;
        }
        AudioManager.Instance.StopSound(_bgmId);
        _bgmId = 0;
    }

    /// <summary>
    /// Saves at once, unlike the overload for toggles, which leaves that to its caller so that two
    /// values need one save.
    /// </summary>
    static void Store(string key, int value)
    {
        Prefs.SetInt(key, value);
        Prefs.Save();
    }
}
