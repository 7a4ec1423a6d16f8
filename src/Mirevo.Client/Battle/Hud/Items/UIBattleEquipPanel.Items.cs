/*
 * Handles clicks and drags on warehouse items and keeps the current selection. OnItemInput, handed
 * to the drag handler at set-up, passes a click to OnClickEquip and turns a drag or its
 * cancellation into selection and window changes. Select is shared with the list rebuild, which
 * calls it to pass the selection to the rows again.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattleEquipPanel
{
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
                // Only hides the window: IsOpen stays true, so that CancelTouch can bring the
                // window back.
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
        // The rows get the item even when the player may not act; only CurSelectEquip is emptied
        // then.
        CurSelectEquip = BattleLogicHelper.MayAct ? item : default;
        foreach (var row in _rows)
            row.SelectEquip(item);
    }
}
