namespace Mirevo.Client.Battle;

/// <summary>Takes items for the team mate. Lies on the shelf while one is chosen or dragged; only in matches in pairs.</summary>
[ResourceConfig("UI/Templates/Battle/Tips/Element/UIBattleGiveEquipArea")]
public class UIBattleGiveEquipArea : TemplateSingleton<UIBattleGiveEquipArea>
{
    public Animator Anim_GiveArea;
    public RectNode Rect_Give;

    /// <summary>What players are asked before the item goes.</summary>
    public UIGuideTipConfig GuideButton_Give;

    /// <summary>An item hangs over the area.</summary>
    public bool IsGiveEquipArea { get; private set; }

    public bool IsOpenGiveArea { get; private set; }

    /// <summary>Empty while the area is closed.</summary>
    public EquipSource SelectEquip { get; private set; }

    /// <summary>Opens the area for an item that can be given, and closes it for any other.</summary>
    public static void Offer(EquipSource item)
    {
        if (HasInstance)
            Instance.SetGiveAreaActive(item is { IsValid: true, CurState: EquipSource.State.InWarehouse } && item.ChessEntity == default
                && BattleLogicHelper.MayAct && BattleLogicHelper.ModeCfg.Double.CanSendEquip, item);
    }

    public void SetGiveAreaActive(bool active, EquipSource equip)
    {
        SelectEquip = active ? equip : default;
        if (active == IsOpenGiveArea)
            return;
        (IsOpenGiveArea, IsGiveEquipArea) = (active, false);
        Rect_Give.SetActive(active);
        if (active)
            Anim_GiveArea.DoReActive();
        Anim_GiveArea.DoSetTrigger(active ? "Show" : "Close");
        UIBattleInfoPanel.Instance?.OnDropAreaChange();
    }

    /// <summary>Asks, and gives the item.</summary>
    public void OnGiveEquip()
    {
        var item = SelectEquip;
        if (!item.IsValid || item.Handler == 0 || !UIBattleHelper.CheckMayAct())
        {
            SetGiveAreaActive(false, default);
            return;
        }
        GuideButton_Give.GuideData.ConfirmCallback = () =>
        {
            SetGiveAreaActive(false, default);
            UIEquipComposeTreePanel.Instance?.Close(); // it tells what the player could make of it
            BattleLogicHelper.LockController.req_GiveEquipToTeammate(item.Handler);
        };
        UISecondaryPopupView.OpenView(GuideButton_Give.GuideData,
            () => Localization.GetText("UIBattle_Guide_12", [item.Res.LocalizationName]));
    }

    protected override void Initialize()
    {
        Rect_Give.SetActive(false);
        InputListenerManager.RegisterInputEvent(Rect_Give, new InputCallback { CancelCallBack = _ => OnGiveEquip() }, PriorityType.UI);
    }

    protected override void HookLateUpdate()
    {
        if (!IsOpenGiveArea)
            return;
        var isOver = UIBattleEquipPanel.Instance.IsDragEquip && InputListenerManager.Instance.IsOver(Rect_Give);
        if (isOver == IsGiveEquipArea)
            return;
        IsGiveEquipArea = isOver;
        Anim_GiveArea.DoSetTrigger(isOver ? "Select" : "Show");
    }
}
