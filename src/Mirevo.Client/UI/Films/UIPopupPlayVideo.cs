/*
 * Takes a film from loading to closing. PlayVideo creates the window, and Begin prepares the film
 * and starts a time-out. OnPrepared then plays it, while OnFailed and GiveUp close the window. The
 * film's end and a skip both lead to Finish. These ways out share End, which resumes the sounds
 * that Begin paused, and OnUninitialize finally raises Over.
 */
namespace Mirevo.Client.UI;

/// <summary>Plays a film in full screen.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupPlayVideo")]
[Until(Stay.Screen)]
public partial class UIPopupPlayVideo : UIMenu<UIPopupPlayVideo>
{
    const float LowBattery = .2f;

    /// <summary>The film has ended or was closed: music may play again.</summary>
    public static readonly Signal Over = new();

    public VideoPlayer VP;
    public RawImage RawImg;

    /// <summary>Time-out for loading a film, in seconds.</summary>
    public float VideoPrepareInterval = 10;

    Action? _finishCallback, _errorCallback, _startCallback;
    bool _bIsSkipTips;
    Target? _renderTex;
    float _duration;
    float _preBatteryValue = 1;

    bool IsPaused => VP.IsPrepared && !VP.IsPlaying;

    /// <param name="onlySkip">The player can skip the film, but not pause or seek.</param>
    /// <param name="finishCallback">Called when it has ended or was skipped.</param>
    /// <param name="isSkipTips">Skips without asking.</param>
    public static void PlayVideo(string url, bool onlySkip, Action? finishCallback = null, Action? errorCallback = null,
        bool isSkipTips = false, Action? startCallback = null)
    {
        CreateInstance();
        if (HasInstance)
            Instance.Begin(url, onlySkip, finishCallback, errorCallback, isSkipTips, startCallback);
        else
            errorCallback?.Invoke();
    }

    /// <summary>The largest 16:9 picture that fits the screen.</summary>
    internal static (int Width, int Height) PictureSize(int width, int height)
    {
        // A wider screen limits the height and a narrower one the width: 2400x1080 gives
        // 1920x1080, and 1024x768 gives 1024x576. A screen of exactly this shape gets 1280x720,
        // whatever its size.
        const float shape = 16 / 9f;
        return ((float)width / height).CompareTo(shape) switch
        {
            > 0 => ((int)(height * shape), height),
            < 0 => (width, (int)(width / shape)),
            _ => (1280, 720),
        };
    }

    public void OnClickStop()
    {
        // A film that is still loading is left without a question, and the finish callback is
        // called as after a normal end.
        if (_bIsSkipTips || !VP.IsPrepared)
        {
            Finish();
            return;
        }
        // Noted before the pause, so that declining doesn't start a film the player had paused.
        // Any answer but the first button counts as declining, including Escape. The window may be
        // gone by the time the answer comes.
        var wasPlaying = VP.IsPlaying;
        VP.Pause();
        AskToStop(button =>
        {
            if (button == ButtonType.Button1)
                Finish();
            else if (wasPlaying && !IsDestroyed)
                VP.Play();
        });
    }

    internal static void AskToStop(Action<ButtonType> callback) => UIPopupDialog.Open2(Localization.GetText("Common_Prompt"),
        Localization.GetText("PlayVideo_0"), Localization.GetText("PlayVideo_2"), Localization.GetText("PlayVideo_1"), callback);

    protected override void OnInitialize()
    {
        When(BackKey.Pressed, OnClickStop);
        InitControls();
        PlayMusic(false);
        // Starting from the current charge means that a film opened with a low battery isn't
        // interrupted.
        _preBatteryValue = Device.Battery;
        VP.Prepared += OnPrepared;
        VP.Ended += Finish;
        VP.Failed += OnFailed;
    }

    protected override void OnUninitialize()
    {
        PlayMusic(true);
        _renderTex.DestroyNow();
    }

    protected override void HookUpdate()
    {
        if (!VP.IsPrepared)
            return;
        RefreshControls();
        if (VP.IsPlaying)
            CheckBattery();
    }

    protected override void HookPause(bool paused)
    {
        if (paused && VP.IsPlaying)
            VP.Pause();
    }

    static void PlayMusic(bool play)
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.SetBgm("");
        if (play)
            Over.Invoke();
    }

    void Begin(string url, bool onlySkip, Action? finishCallback, Action? errorCallback, bool isSkipTips, Action? startCallback)
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.PauseAllSound();
        var (width, height) = PictureSize(Screen.Width, Screen.Height);
        _renderTex.DestroyNow();
        RawImg.Texture = VP.Target = _renderTex = new Target(width, height, depth: false);
        (_finishCallback, _errorCallback, _startCallback) = (finishCallback, errorCallback, startCallback);
        (_bOnlySkip, _bIsSkipTips) = (onlySkip, isSkipTips);
        (VP.Address, VP.PlaysAtOnce) = (url, false);
        // This only loads the film. OnPrepared starts it, so that the start callback runs before
        // the first picture.
        VP.Prepare();
        ToggleControls();
        CancelCalls(GiveUp);
        // Not cancelled when loading succeeds; GiveUp then finds the film prepared and does
        // nothing.
        CallLater(GiveUp, VideoPrepareInterval);
    }

    void OnPrepared()
    {
        _duration = VP.Length;
        _startCallback?.Invoke();
        // The start callback may have closed the window, and the player must not be used after
        // that.
        if (IsDestroyed)
            return;
        VP.Play();
        RefreshControls();
    }

    void OnFailed(string message)
    {
        Log.Error($"The film can't be played: {message}");
        UIPopupTips.ShowLocalized("PlayVideo_7");
        // Cleared before the call, so that a second failure, or one caused by the callback itself,
        // isn't reported again.
        var told = _errorCallback;
        _errorCallback = null;
        told?.Invoke();
        End();
    }

    /// <summary>Cancels a film that doesn't start.</summary>
    void GiveUp()
    {
        if (VP.IsPrepared)
            return;
        UIPopupTips.ShowLocalized("PlayVideo_7");
        End();
    }

    void Finish()
    {
        // Ending and skipping can both arrive here, but the callback is taken out first and so
        // runs only once. It is called after End, when the sounds have resumed and the window has
        // been told to close, so it can go on to something else.
        var told = _finishCallback;
        _finishCallback = null;
        End();
        told?.Invoke();
    }

    void End()
    {
        if (AudioManager.HasInstance)
            AudioManager.Instance.UnPauseAllSound();
        if (!IsDestroyed)
            Close();
    }

    void CheckBattery()
    {
        var battery = Device.Battery;
        // Reacts only to the drop across the limit: from .21 to .2 it warns and pauses once, and
        // the player can then resume. As this runs only while playing, a drop during a pause is
        // noticed after resuming.
        if (_preBatteryValue > LowBattery && battery <= LowBattery)
        {
            UIPopupTips.ShowLocalized("PlayVideo_9");
            VP.Pause();
        }
        _preBatteryValue = battery;
    }
}
