/*
 * Shows one hero icon and ties its input to the shared UIPopupChessTips. FreshView clears the old
 * hero, stores the new one with its trigger and registers the input; ClearView and HookDisable
 * undo the registration, and HookEnable restores it while Data is set. RegisterSelect is the one
 * place that registers and unregisters, with _isRegistered keeping the calls in pairs.
 */
namespace Mirevo.Client.Battle;

/// <summary>A small picture of a hero in a list. Explains the hero when it is pressed.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIHeroSimpleIconElement")]
public class UIHeroSimpleIconElement : Component
{
    const float Pale = .4f;

    public Image Image_Icon;
    public UIImageSwitch ImageSwitch_Bg, StarPoint;

    /// <summary>Frame for heroes that stand out in their list. Hidden whenever the icon shows another.</summary>
    [Optional] public RectNode? HightLightPoint;

    RectNode? _bindTipPoint;
    ETriggerTipTp _triggerTipTp;
    bool _isExitEquip, _isSkillShort, _isRegistered;

    public enum ETriggerTipTp
    {
        Click,

        /// <summary>As long as the pointer is over it.</summary>
        Select,

        /// <summary>As long as it is held.</summary>
        Press,
    }

    /// <summary>Null while nothing is shown.</summary>
    public ChessCardData? Data { get; private set; }

    /// <summary>The player doesn't have the hero.</summary>
    public bool IsGray { set => Image_Icon.Color = Color.White.WithAlpha(value ? Pale : 1); }

    /// <param name="bindTipPoint">Where the hero is explained, for <see cref="ETriggerTipTp.Select"/>.</param>
    /// <param name="isExitEquip">The explanation shows the items too.</param>
    /// <param name="isSkillShort">It says less about the skill.</param>
    public void FreshView(ChessCardData? card, bool isShowStar, ETriggerTipTp trigger, RectNode? bindTipPoint = null,
        bool isExitEquip = false, bool isSkillShort = false)
    {
        // Has to come before the new values are stored: unregistering depends on the old trigger,
        // and hiding the tip on the old Data.
        ClearView();
        // Data is still null here, so HookEnable can't register the input with the old trigger.
        Node.SetActive(true);
        if (card?.Res is not { } hero)
            return;
        (Data, _triggerTipTp, _bindTipPoint, _isExitEquip, _isSkillShort) = (card, trigger, bindTipPoint, isExitEquip, isSkillShort);
        ImageSwitch_Bg.SetImage((int)hero.Quality);
        StarPoint.Node.SetActive(isShowStar);
        // Images count from 0, so one star takes image 0 and three stars take image 2.
        StarPoint.SetImage(UIStarUpMountElement.StarsOf(hero) - 1);
        Image_Icon.Node.SetActive(true);
        var isHidden = FobblesHelper.CheckChessCardDataMaskEnable(card);
        Image_Icon.SetSpriteDynamic(isHidden ? FobblesHelper.MaskChessIcon : UIBattleHelper.GetHeroIcon(hero.CardResId));
        // Without Data a masked hero can't be explained, and HookEnable won't register its input
        // later.
        if (isHidden)
            Data = null;
        RegisterSelect(!isHidden);
    }

    public void ClearView()
    {
        // Comes before Data is cleared, because HideTip compares Data with the hero in the tip.
        RegisterSelect(false);
        Data = null;
        IsGray = false;
        HightLightPoint?.SetActive(false);
        Image_Icon.Node.SetActive(false);
        StarPoint.Node.SetActive(false);
    }

    public void CloseView()
    {
        Node.SetActive(false);
        ClearView();
    }

    protected override void HookEnable() => RegisterSelect(Data is not null);

    protected override void HookDisable() => RegisterSelect(false);

    void RegisterSelect(bool value)
    {
        // Repeated calls do nothing, for instance when ClearView follows HookDisable.
        if (value == _isRegistered)
            return;
        _isRegistered = value;
        if (!value)
        {
            HideTip();
            InputListenerManager.UnInputRegister(Node);
            if (_triggerTipTp == ETriggerTipTp.Select)
                InputListenerManager.UnSelectRegister(Node);
            return;
        }
        // Click opens on a click or a long press. Press opens on a press and closes when it ends.
        // Select opens on a press too, besides the pointer events registered below.
        InputListenerManager.RegisterInputEvent(Node, _triggerTipTp switch
        {
            ETriggerTipTp.Click => new InputCallback { ClickCallBack = ShowTip, LongPressCallBack = ShowTip },
            ETriggerTipTp.Press => new InputCallback { PressCallBack = ShowTip, CancelCallBack = _ => HideTip() },
            _ => new InputCallback { PressCallBack = ShowTip },
        }, PriorityType.UI);
        if (_triggerTipTp == ETriggerTipTp.Select)
            InputListenerManager.RegisterSelectEvent(Node, new InputCallback { PointEnterCallBack = ShowTip, PointExitCallBack = HideTip });
    }

    void ShowTip()
    {
        // With Select, both entering and pressing lead here, so a tip that already shows this hero
        // isn't opened again.
        if (Data is null || _triggerTipTp == ETriggerTipTp.Select && UIPopupChessTips.HasInstance && UIPopupChessTips.Instance.Data == Data)
            return;
        // Only Select places the tip at _bindTipPoint. Only Press turns off closing by a press
        // outside, since its cancel callback hides the tip.
        var isFixed = _triggerTipTp == ETriggerTipTp.Select;
        UIPopupChessTips.OpenUI(Node, Data,
            isFixed ? UIPopupChessTips.EPopupType.FixPos : UIPopupChessTips.EPopupType.AutoPos, _bindTipPoint,
            _triggerTipTp != ETriggerTipTp.Press, _isExitEquip, _isSkillShort);
    }

    void HideTip()
    {
        // The tip is shared, so an icon closes it only while it shows this icon's own hero.
        if (Data is not null && UIPopupChessTips.HasInstance && UIPopupChessTips.Instance.Data == Data)
            UIPopupChessTips.Hide();
    }
}
