namespace Mirevo.Client.Battle;

public partial class UIBattleEquipPanel
{
    const uint ExperienceBook = 6066;

    /// <summary>The last click was on a worn item, and explains who wears it.</summary>
    bool _isWearerShown;

    /// <summary>Whether an item lies in the warehouse.</summary>
    public bool CheckEquipExitInHouse(uint id) => UIBattleHelper.GetFirstEquip(id) != 0;

    /// <returns>Whether the item may be dragged.</returns>
    bool OnItemInput(EquipSource item, InputListener.State state)
    {
        if (item.CurState != EquipSource.State.InWarehouse)
            return false;
        switch (state)
        {
            case InputListener.State.Click:
                OnClickEquip(item);
                return false;
            case InputListener.State.Drag:
                CurSelectEquip = item;
                IsShowDragComposeTip = true;
                if (IsOpen && Window.ActiveSelf)
                    SetWindowActive(false);
                break;
            case InputListener.State.CancelTouch:
                CurSelectEquip = default;
                IsShowDragComposeTip = false;
                if (IsOpen)
                    SetWindowActive(true);
                break;
        }
        return true;
    }

    void OnClickEquip(EquipSource item)
    {
        Select(item);
        UIBattleGiveEquipArea.Offer(item);
        var isWorn = item.ChessEntity != default;
        if (isWorn)
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(new UIChessData(item.ChessEntity));
        else if (_isWearerShown)
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(false, default);
        _isWearerShown = isWorn;
        UISwitchViewControl.Instance.OpenView(UIEquipComposeTreePanel.Instance.Node, item);
    }

    void Select(EquipSource item)
    {
        CurSelectEquip = item;
        foreach (var label in (ReadOnlySpan<UIEquipLabel>)[Label_Consumables, Label_Spare, Label_Worn])
            foreach (var element in label.EquipViews)
            {
                element.IsSelect = IsSame(element.EquipSrc, item);
                element.IsUpgrade = element.EquipSrc.IsValid
                    && CurCanComposeEquipList.Exists(result => new EquipmentRes(result).ContainsSrcEquipemnt(element.EquipSrc.Id));
            }
        Button_Use.SetActive(item.IsValid && EquipHelper.CheckConsumableCanUse(item.Id) && FindElement(item) != null);
    }

    UIEquipElement? FindElement(EquipSource item)
    {
        foreach (var label in (ReadOnlySpan<UIEquipLabel>)[Label_Consumables, Label_Spare, Label_Worn])
            foreach (var element in label.EquipViews)
                if (IsSame(element.EquipSrc, item))
                    return element;
        return null;
    }

    /// <summary>Only the first consumable of each kind is shown, so the next one takes the place of one used up.</summary>
    static bool IsSame(EquipSource one, EquipSource other) => one.IsValid && one.Id == other.Id && (one.isConsumable || one.Handler == other.Handler);

    void OnClickUseConsumables()
    {
        if (!UIBattleHelper.CheckMayAct() || UIBattleHelper.GetFirstEquip(CurSelectEquip.Id) is not (not 0 and var handle))
            return;
        if (CurSelectEquip.Id == ExperienceBook && Player!.playerCPPCore.current_level > BattleLogicHelper.ModeCfg.Common.Chess.PlayerLevelUpExp.Count)
        {
            UIBattleHelper.ShowErrorPopTips(BattleError.HighestLevel);
            return;
        }
        if (UIEquipComposeTreePanel.Instance is { IsOpen: true } recipes)
            recipes.Close();
        AudioManager.PlayEffect("Sound/UI:Item_use");
        BattleLogicHelper.LockController.req_ConsumeItem((int)handle);
    }
}
