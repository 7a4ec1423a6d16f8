namespace Mirevo.Client.Battle;

/// <summary>A row of the warehouse. Below it appears the button that uses up what is selected in it.</summary>
public class UIEquipLabel : Component
{
    const uint ExperienceBook = 6066;

    public RectNode Content;
    public Node BtnUse;

    readonly List<UIEquipElement> _elements = [];

    /// <summary>0 for none.</summary>
    uint _selectEquipID;

    public IReadOnlyList<UIEquipElement> EquipViews => _elements;

    public void UpdateView(EquipSource[] items)
    {
        for (var i = 0; i < Math.Max(items.Length, _elements.Count); i++)
        {
            if (i == _elements.Count && !Add())
                return;
            if (i < items.Length)
                _elements[i].FreshView(items[i]);
            else
                _elements[i].CloseView();
        }
    }

    /// <summary>Marks an item if it lies here.</summary>
    public void SelectEquip(EquipSource item)
    {
        _selectEquipID = 0;
        foreach (var element in _elements)
        {
            element.IsSelect = IsSame(element.EquipSrc, item);
            if (element.IsSelect && EquipRows.CheckConsumableCanUse(item.Id))
                _selectEquipID = item.Id;
        }
        BtnUse.SetActive(_selectEquipID != 0);
    }

    public void OnClickUseConsumables()
    {
        if (!UIBattleHelper.CheckMayAct() || UIBattleHelper.GetFirstEquip(_selectEquipID) is not (not 0 and var handle))
            return;
        if (UIEquipComposeTreePanel.Instance is { IsOpen: true } recipes)
            recipes.Close();
        if (_selectEquipID == ExperienceBook && IsHighestLevel)
        {
            UIBattleHelper.ShowErrorPopTips(BattleError.HighestLevel);
            return;
        }
        AudioManager.PlayEffect("Sound/UI:Item_use");
        BattleLogicHelper.LockController.req_ConsumeItem((int)handle);
    }

    protected override void HookDestroy()
    {
        foreach (var element in _elements)
            SceneObjectPoolMgr.Recycle(element.Node);
        _elements.Clear();
    }

    static bool IsHighestLevel =>
        BattleLogicHelper.LockPlayer!.playerCPPCore.current_level > BattleLogicHelper.ModeCfg.Common.Chess.PlayerLevelUpExp.Count;

    /// <summary>Only the first consumable of each kind is shown, so the next one takes the place of one used up.</summary>
    static bool IsSame(EquipSource one, EquipSource other) =>
        one.IsValid && one.Id == other.Id && (one.isConsumable || one.Handler == other.Handler);

    bool Add()
    {
        if (UIBattleHelper.CreatEquipElement(default) is not { } element)
            return false;
        element.Node.ResetTransfrom(Content);
        _elements.Add(element);
        return true;
    }
}
