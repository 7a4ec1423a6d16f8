/*
 * Runs the details window of the player list, which slides in with bars for the players and shows
 * their pieces on the boards or on the benches. Buttons, swipes and the back key lead to Slide,
 * which moves the window and leaves it to SetDesWindowActive to settle the final state.
 * RegisterDetails must have copied the bar pattern before AddBar runs, because AddBar picks its
 * bars from those copies. A bar keeps the index it was added with; only its BindPoint changes with
 * the rank. UnregisterDetails and ClearBars undo the setup.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattlePlayerPanel
{
    const float SlideTime = .5f, SwipeLength = .5f;

    /// <summary>Has the pattern of a bar, and as many copies as there are places.</summary>
    public RectNode DetailedContent;

    /// <summary>Has the places of the bars.</summary>
    public RectNode DetailedBindContent;

    /// <summary>The pieces on the boards are shown, or those on the benches.</summary>
    public Node ButtonBattleTip, ButtonHandTip;
    public Button Button_OpenDes, Button_CloseDes, Button_Switch_Battle, Button_Switch_Hand;

    /// <summary>The list and the window: a swipe to the right brings the window in, one to the left sends it away.</summary>
    public UIScrollSlider ScrollSlider_OpenDes, ScrollSlider_CloseDes;
    /// <summary>
    /// The canvas is on as long as the window can be seen, slides included. The raycaster is on
    /// only once the window is open and at rest, so a moving window takes no clicks.
    /// </summary>
    public Canvas DesCanvas;
    public CanvasRaycaster DesGraphicRaycaster;
    public Animator DetailedWindowAnim;
    public Node DetailedPlayerMovePoint;

    /// <summary>Where the window is when it is closed, and when it is open.</summary>
    public List<Node> DetailedTransMovePathPoints = [];
    public Text Text_Stage, Text_StageTime;

    /// <summary>Set by the tutorial.</summary>
    [NotAuthored] public bool IsForbiddenDesWindow;

    /// <summary>In the order of <see cref="BattleLogicHelper.PlayerList"/>.</summary>
    public readonly List<UIBattlePlayerInfoBarElement> BattlePlayerDetailedList = [];

    Tween _slide;
    /// <summary>
    /// True from the start of a slide until SetDesWindowActive runs. IsShowDesWindow keeps its old
    /// value during that time, so it can't tell that a slide is under way.
    /// </summary>
    bool _isSliding;

    /// <summary>The window with the details has opened.</summary>
    public readonly Signal OpenDesWindowCallback = new();

    /// <summary>Whether the window with the details is open, for those who tell it to others.</summary>
    public enum ShowViewType { None, DesWindowActive, DesWindowUnActive }

    public bool IsSwitchBattleChessman { get; private set; } = true;

    /// <summary>The window with the details is open.</summary>
    public bool IsShowDesWindow { get; private set; }

    /// <summary>Opens or closes the details at once.</summary>
    public void SetDesWindowActive(bool value)
    {
        // A slide still under way would go on moving the window and finally set its own target
        // state, so it is stopped before the new state is written.
        _slide.Kill();
        (IsShowDesWindow, _isSliding) = (value, false);
        (DesCanvas.Enabled, DesGraphicRaycaster.Enabled) = (value, value);
        DetailedPlayerMovePoint.SetActive(value);
        // Puts the window exactly on its end point, also when no slide led here, as when Install
        // closes it.
        DetailedPlayerMovePoint.Position = DetailedTransMovePathPoints[value ? 1 : 0].Position;
        if (!value)
        {
            BackKey.Remove(CloseDetails);
            return;
        }
        BackKey.Add(CloseDetails);
        DetailedWindowAnim.DoPlay("Show");
        OpenDesWindowCallback.Invoke();
    }

    public void CloseDetails() => Slide(false);

    void RegisterDetails()
    {
        // With one pattern and eight places, i runs from 1 to 7 and makes seven copies, so that
        // each place can have a bar.
        for (var i = DetailedContent.ChildCount; i < DetailedBindContent.ChildCount; i++)
            DetailedContent.Child(0).Copy(DetailedContent);
        Button_OpenDes.OnClick.Add(() => Slide(true));
        Button_CloseDes.OnClick.Add(CloseDetails);
        Button_Switch_Battle.OnClick.Add(() => OnSwitchChessmanShow(true));
        Button_Switch_Hand.OnClick.Add(() => OnSwitchChessmanShow(false));
        ScrollSlider_OpenDes.Install(OnSwipe, SwipeLength);
        ScrollSlider_CloseDes.Install(OnSwipe, SwipeLength);
        ShowWhichPieces();
        AtEnd(InputListenerManager.RegisterInputEvent(typeof(UIBattleGroupBuffTip), new InputCallback
        {
            PressCallBack = static () =>
            {
                if (Pointer.CurSelectObject is { } pressed && pressed.Get<UIBattleGroupBuffTip>() is { Data: { Valid: true } synergy })
                    UIBubbleTips.OpenBubbleTip(BubbleTipType.Totem, new BubbleTipViewData(pressed, synergy.Id));
            },
            CancelCallBack = static _ => UIBubbleTips.CloseBubbleTip(BubbleTipType.Totem, Pointer.CurSelectObject),
        }, PriorityType.UI));
    }

    void UnregisterDetails()
    {
        ScrollSlider_OpenDes.UnInstall(OnSwipe);
        ScrollSlider_CloseDes.UnInstall(OnSwipe);
        _slide.Kill();
        BackKey.Remove(CloseDetails);
    }

    /// <summary>
    /// Both sliders share this handler. A swipe towards the state the window already has is dropped
    /// by Slide.
    /// </summary>
    void OnSwipe(SliderDir way) => Slide(way == SliderDir.Right);

    void Slide(bool isOpening)
    {
        // The ban stops only the opening; a window that is already open can still be closed.
        if (_isSliding || isOpening == IsShowDesWindow || isOpening && IsForbiddenDesWindow)
            return;
        _isSliding = true;
        AudioManager.PlayEffect(isOpening ? "Sound/UI:popupopen" : "Sound/UI:sidebarclose");
        if (isOpening)
        {
            BackKey.Add(CloseDetails);
            DetailedPlayerMovePoint.SetActive(true);
            // Bars don't follow their places while the window is closed, so they are set down at
            // once instead of gliding there in view.
            PlaceBars();
        }
        (DesCanvas.Enabled, DesGraphicRaycaster.Enabled) = (true, false);
        // SetDesWindowActive ends the slide: it clears _isSliding and, after an opening, turns the
        // raycaster on.
        _slide = Tween.Move(DetailedPlayerMovePoint, DetailedTransMovePathPoints[isOpening ? 1 : 0].Position, SlideTime)
            .SetEase(Ease.OutCubic).OnComplete(() => SetDesWindowActive(isOpening));
    }

    /// <summary>Only changes of places are animated.</summary>
    void PlaceBars()
    {
        Layout.Now(DetailedBindContent);
        foreach (var bar in BattlePlayerDetailedList)
            if (bar.BindPoint is { } place)
                bar.Node.Position = place.Position;
    }

    void OnSwitchChessmanShow(bool isBattle)
    {
        // ShowWhichPieces reads this flag, so it has to change first.
        IsSwitchBattleChessman = isBattle;
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        ShowWhichPieces();
        foreach (var bar in BattlePlayerDetailedList)
            bar.FreshPlayerInfo();
    }

    void ShowWhichPieces()
    {
        ButtonBattleTip.SetActive(IsSwitchBattleChessman);
        ButtonHandTip.SetActive(!IsSwitchBattleChessman);
    }

    void FreshDetails()
    {
        Button_OpenDes.Node.SetActive(!IsForbiddenDesWindow);
        // Asks the canvas and not IsShowDesWindow, so that the stage and its time are also current
        // while the window slides in.
        if (!DesCanvas.Enabled)
            return;
        var info = UIBattleInfoPanel.Instance;
        (Text_Stage.Content, Text_Stage.Color, Text_StageTime.Content) =
            (info.Text_Stage.Content, info.Text_Stage.Color, info.Text_StageTime.Content);
    }

    /// <summary>
    /// Takes the next unused child as the bar. If the children run out, or the child has no bar
    /// component, the player gets none and the list doesn't grow.
    /// </summary>
    void AddBar(ChessPlayerBridge player)
    {
        var index = BattlePlayerDetailedList.Count;
        if (index >= DetailedContent.ChildCount || DetailedContent.Child(index).Get<UIBattlePlayerInfoBarElement>() is not { } bar)
            return;
        bar.Node.SetActive(true);
        bar.Initialize(player);
        BattlePlayerDetailedList.Add(bar);
        BindBar(index, index);
        InputListenerManager.RegisterInputEvent(bar.PlayerIconPoint,
            new InputCallback { ClickCallBack = () => Visit(player) }, PriorityType.UI);
    }

    /// <summary>
    /// Leaves the bar at its index and only gives it another place. Ranks count from 0 and are
    /// clamped: with eight places, rank 9 leads to the last one, index 7.
    /// </summary>
    void BindBar(int bar, int rank)
    {
        if (bar >= BattlePlayerDetailedList.Count)
            return;
        var shown = BattlePlayerDetailedList[bar];
        shown.Node.Name = $"{nameof(UIBattlePlayerInfoBarElement)}_{rank}";
        shown.BindPoint = DetailedBindContent.Child(Math.Clamp(rank, 0, DetailedBindContent.ChildCount - 1));
    }

    /// <summary>
    /// The bars stay children of DetailedContent and are not recycled. Their clicks are
    /// unregistered by the same icon point that AddBar registered.
    /// </summary>
    void ClearBars()
    {
        foreach (var bar in BattlePlayerDetailedList)
        {
            InputListenerManager.UnInputRegister(bar.PlayerIconPoint);
            bar.UnInitialize();
        }
        BattlePlayerDetailedList.Clear();
    }
}
