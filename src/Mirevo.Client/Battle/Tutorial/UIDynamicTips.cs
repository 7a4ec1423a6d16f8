namespace Mirevo.Client.Battle;

/// <summary>The bubble of a tip: a press on its text opens the page about it.</summary>
[ResourceConfig("UI/Templates/DynamicTips/UIDynamicTips")]
public class UIDynamicTips : TemplateSingleton<UIDynamicTips>
{
    [Authored] Button _closeTipsButton, _openTipsLessonPageButton;
    [Authored] Image _triangleImg;
    [Authored] Text _tipsNameText;
    [Authored] RectNode _tipsTransform;
    [Authored] Canvas _canvas;
    [Authored] Unasked _place;

    /// <summary>Seconds.</summary>
    [Authored] float _animationIntervalTime = .1f, _tipsShowTime = 5;

    /// <summary>Between the text and the sign beside it.</summary>
    [Authored] int _triangleInterPixels = 20;

    /// <summary>The sign stays right of this place.</summary>
    [Authored] float _minTrianglePosX = -357;

    Tween _scaling;
    Action? _onClickOpen, _onClickClose, _onTimeEnd;

    public bool IsShown => Node.ActiveSelf;

    public bool HasRoom => _place.HasRoom;

    public void ShowTips(Tips tips, Action onClickOpenAction, Action onClickCloseAction, Action onTimeEndAction)
    {
        (_onClickOpen, _onClickClose, _onTimeEnd) = (onClickOpenAction, onClickCloseAction, onTimeEndAction);
        _tipsNameText.Content = Localization.GetText($"DynamicTips_{tips.BookPageIndex}");
        _scaling.Kill();
        CancelCalls();
        Node.SetActive(true);
        _tipsTransform.LocalScale = Vector3.Zero;
        _scaling = Tween.Scale(_tipsTransform, 1, _animationIntervalTime);
        var text = _tipsNameText.RectNode;
        var beside = text.AnchoredPosition.X - _tipsNameText.PreferredWidth / 2 - _triangleInterPixels;
        _triangleImg.RectNode.AnchoredPosition = new Vector2(Math.Max(beside, _minTrianglePosX), text.AnchoredPosition.Y);
        CallLater(OnTimeEnd, _tipsShowTime);
    }

    public void CloseTips()
    {
        CancelCalls();
        _scaling.Kill();
        if (Node.ActiveSelf)
            _scaling = Tween.Scale(_tipsTransform, 0, _animationIntervalTime).OnComplete(() => Node.SetActive(false));
    }

    protected override void Initialize()
    {
        _canvas.Camera = UISystem.Instance.Camera_;
        _closeTipsButton.OnClick.Add(OnClickHideTipsButton);
        _openTipsLessonPageButton.OnClick.Add(OnClickOpenTipsLessonPageButton);
        Node.SetActive(false);
    }

    protected override void Uninitialize() => _scaling.Kill();

    void OnTimeEnd() => End(_onTimeEnd, null);

    void OnClickHideTipsButton() => End(_onClickClose, "Sound/UI:sidebarclose");

    void OnClickOpenTipsLessonPageButton() => End(_onClickOpen, "Sound/UI:sidebaropen");

    void End(Action? answer, string? sound)
    {
        if (answer is null)
            return; // the second click of two, while the bubble shrinks
        (_onClickOpen, _onClickClose, _onTimeEnd) = (null, null, null);
        if (sound is not null)
            AudioManager.PlayEffect(sound);
        CloseTips();
        answer();
    }
}
