/*
 * Runs the controls on state shared with the rest of the class. InitControls connects the
 * draggable bar, and RefreshControls copies the film's position to the display on each update once
 * the film is prepared. ToggleControls flips _bCtrlShow and, when showing, schedules itself to
 * hide them again. A drag goes through press, drag and release, and leaves its state in
 * _bOriIsPaused and _bTagCtrlDraged, which Seek reads.
 */
namespace Mirevo.Client.UI;

/// <summary>The film's controls, which hide automatically.</summary>
public partial class UIPopupPlayVideo
{
    const float HideAfter = 3.5f, SlideTime = .5f;

    public Sprite SprPlay, SprPause;
    public Button BtnPlay;

    /// <summary>Shows the progress. The bar that can be dragged is a second one on top of it.</summary>
    public Slider SliProcess;
    public VideoSlider SliCtrl;

    public Text TxtTime;

    /// <summary>The full controls, and the bar with only a skip button.</summary>
    public Node TraCtrl, TraSkip;

    /// <summary>Positions of both while shown and hidden.</summary>
    public Node PosCtrlShow, PosCtrlHide, PosSkipShow, PosSkipHide;

    /// <summary>Shown while paused.</summary>
    public Node goMiddlePlay;

    /// <summary>Maximum seconds between two clicks of a double click.</summary>
    public float DoubleClickInterval = .1f;

    bool _bOnlySkip, _bCtrlShow, _bOriIsPaused, _bTagCtrlDraged;
    /// <summary>
    /// Infinitely long ago, so that the first click can't count as the second of a double click.
    /// </summary>
    double _preClickTime = double.NegativeInfinity;
    int _shownSecond = -1;

    public void OnClickPlay()
    {
        if (VP.IsPlaying)
            VP.Pause();
        else if (VP.IsPrepared)
            VP.Play();
    }

    /// <summary>A click on the film shows or hides the controls; a double click pauses or resumes it.</summary>
    public void OnClickVideo()
    {
        var isDouble = Time.Real - _preClickTime <= DoubleClickInterval;
        _preClickTime = Time.Real;
        if (isDouble)
        {
            OnClickPlay();
            return;
        }
        // A click on a paused film resumes it and hides the controls if they are shown, but
        // doesn't bring them up.
        var wasPaused = IsPaused;
        if (wasPaused)
            VP.Play();
        if (!wasPaused || _bCtrlShow)
            ToggleControls();
    }

    void InitControls()
    {
        SliCtrl.PointerDownDlg = _ =>
        {
            // The bar must stand still under the finger, so the pending hide and a running slide
            // are stopped. The paused state is noted now, because dragging pauses the film itself.
            CancelCalls(ToggleControls);
            Tween.KillAll(TraCtrl);
            TraCtrl.LocalPosition = PosCtrlShow.LocalPosition;
            _bOriIsPaused = IsPaused;
        };
        SliCtrl.DragDlg = _ =>
        {
            _bTagCtrlDraged = true;
            if (VP.IsPlaying)
                VP.Pause();
        };
        SliCtrl.PointerUpDlg = _ =>
        {
            if (_bTagCtrlDraged)
            {
                // Must be cleared before Seek, which ignores calls during a drag. The film thus
                // jumps once, on release.
                _bTagCtrlDraged = false;
                SliProcess.Value = SliCtrl.Value;
                Seek(SliCtrl.Value);
            }
            CancelCalls(ToggleControls);
            CallLater(ToggleControls, HideAfter);
        };
        SliCtrl.OnChanged.Add(Seek);
    }

    void Seek(float share)
    {
        // With a length of 80 s, a share of .25 seeks to 20 s. A share or length of 0 does
        // nothing.
        if (_bTagCtrlDraged || !VP.IsPrepared || share * _duration <= 0)
            return;
        VP.Time = share * _duration;
        if (!_bOriIsPaused)
            VP.Play();
    }

    void RefreshControls()
    {
        // During a drag the display follows the finger instead of the film. Without a known length
        // the bar stays at 0 and only the elapsed time is shown.
        var share = _bTagCtrlDraged ? SliCtrl.Value : _duration > 0 ? VP.Time / _duration : 0;
        goMiddlePlay.SetActive(IsPaused);
        BtnPlay.Get<Image>()!.Sprite = VP.IsPlaying ? SprPause : SprPlay;
        SliProcess.Value = share;
        ShowTime((int)(_duration > 0 ? share * _duration : VP.Time));
    }

    void ShowTime(int second)
    {
        if (second == _shownSecond)
            return;
        _shownSecond = second;
        TxtTime.Content = _duration > 0 ? $"{TimeText(second)}/{TimeText((int)_duration)}" : TimeText(second);
    }

    void ToggleControls()
    {
        // Drops the pending hide, which would otherwise flip the controls again after an earlier
        // click.
        CancelCalls(ToggleControls);
        _bCtrlShow = !_bCtrlShow;
        TraCtrl.SetActive(!_bOnlySkip);
        TraSkip.SetActive(_bOnlySkip);
        if (_bOnlySkip)
            Slide(TraSkip, PosSkipHide, PosSkipShow);
        else
            Slide(TraCtrl, PosCtrlHide, PosCtrlShow);
        if (_bCtrlShow && !_bTagCtrlDraged)
            CallLater(ToggleControls, HideAfter);
    }

    void Slide(Node bar, Node hidden, Node shown)
    {
        var (from, to) = _bCtrlShow ? (hidden, shown) : (shown, hidden);
        Tween.KillAll(bar);
        bar.LocalPosition = from.LocalPosition;
        Tween.MoveLocal(bar, to.LocalPosition, SlideTime);
    }

    /// <summary>
    /// Minutes don't roll over into hours: 3725 becomes "62:05".
    /// </summary>
    static string TimeText(int seconds) => $"{seconds / 60:D2}:{seconds % 60:D2}";
}
