namespace Mirevo.Client.Battle;

/// <summary>Asks new players before they do something for good. Those who know the game are never asked.</summary>
[ResourceConfig("UI/Templates/Guide/UISecondaryPopupView")]
public class UISecondaryPopupView : TemplateSingleton<UISecondaryPopupView>
{
    public Canvas SelfCanvas;
    public RectNode Rect_PopupWindow;
    public Text Text_Content;

    /// <summary>Frame around what is asked about.</summary>
    public UIImageSwitch ImageSwitch_Target;
    public Button Button_Confirm, Button_Cancel;
    public Toggle Toggle_NeverNoTip;

    SecondaryPopupViewData? _viewData;

    public bool IsOpen { get; private set; }

    /// <param name="content">The question, if it isn't a text alone. Only called if the player is asked.</param>
    public static void OpenView(SecondaryPopupViewData? viewData, Func<string>? content = null)
    {
        if (viewData is null)
            return;
        if (CheckExitTipRecord(viewData.Key) || SelfPlayerInfo.PlayerInfo.CompetitionCnt >= BattleConfig.Instance.CloseGuideCompetitionCnt
            || UIGuideTipView.Instance is { IsOpen: true, IsWeakTip: false }) // the tutorial has just asked for it
        {
            viewData.ConfirmCallback?.Invoke();
            return;
        }
        if (!HasInstance)
            CreateInstance();
        Instance.FreshView(viewData, content?.Invoke() ?? Localization.GetText(viewData.localContentKey));
    }

    /// <summary>The player doesn't want to be asked this again.</summary>
    public static bool CheckExitTipRecord(string key) => key != "" && Prefs.GetInt(key) == 1;

    /// <summary>Remembers it if the player has said so.</summary>
    public void SaveTipRecord()
    {
        if (_viewData is { Key: not "" and var key } && Toggle_NeverNoTip.IsOn)
            Prefs.SetInt(key, 1);
    }

    /// <summary>Somebody may have paused the match meanwhile.</summary>
    public void OnClickConfirmButton() =>
        Answer(UIBattleHelper.CheckMayAct() ? _viewData?.ConfirmCallback : _viewData?.CancelCallback);

    public void OnClickCancelButton() => Answer(_viewData?.CancelCallback);

    public void CloseView()
    {
        if (!IsOpen)
            return;
        if (GuideManager.IsGuide && UIGuideTipView.Instance is not { IsOpen: true, IsWeakTip: false })
            BattleLogicHelper.IsPause = false;
        BackKey.Remove(OnClickCancelButton);
        IsOpen = false;
        _viewData = null;
        Toggle_NeverNoTip.IsOn = false;
        Node.SetActive(false);
    }

    protected override void Initialize()
    {
        SelfCanvas.Camera = UISystem.Instance.Camera_;
        Button_Confirm.OnClick.Add(OnClickConfirmButton);
        Button_Cancel.OnClick.Add(OnClickCancelButton);
        Node.SetActive(false);
    }

    protected override void Uninitialize() => BackKey.Remove(OnClickCancelButton);

    protected override void HookLateUpdate()
    {
        if (_viewData is not { } data)
            return;
        if (data.Target is { ActiveInTree: true } target && target.Scale != Vector3.Zero)
            Follow(data, target);
        else
            OnClickCancelButton();
    }

    void FreshView(SecondaryPopupViewData data, string question)
    {
        if (GuideManager.IsGuide)
            BattleLogicHelper.IsPause = true;
        BackKey.Add(OnClickCancelButton);
        (_viewData, IsOpen) = (data, true);
        ImageSwitch_Target.SetImage((int)data.TargetShape);
        ImageSwitch_Target.RectTrans.SizeDelta = data.ShapeSize;
        Text_Content.Content = question;
        Node.SetActive(true);
        if (data.Target is { } target)
            Follow(data, target);
    }

    void Follow(SecondaryPopupViewData data, Node target)
    {
        var middle = target is RectNode control ? control.PointToWorld(new Vector3(control.Rect.Center, 0)) : target.Position;
        ImageSwitch_Target.Node.Position = middle + data.TargetOffsetPos;
        Rect_PopupWindow.Position = middle + data.WindowOffsetPos;
    }

    /// <summary>Closed first: what follows may ask something else.</summary>
    void Answer(Action? callback)
    {
        SaveTipRecord();
        CloseView();
        callback?.Invoke();
    }
}
