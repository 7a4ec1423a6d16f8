namespace Mirevo.Client.Economy;

/// <summary>Asks whether cards shall finish a task of the pass.</summary>
public static class UIPopupTaskCard
{
    public static void OpenUI(BPTaskData? bPTaskData)
    {
        if (bPTaskData is not { BaseData.TaskCardConsumes: [var cards, ..] } task)
            return;
        var question = Localization.GetText("Battle_UseTaskCard", cards.Count);
        var owned = Localization.GetText("Battle_UseTaskCardBagCount", BagDataMgr.Instance.GetGoodsCount(cards.Id, ""));
        UIPopupDialog.Confirm($"{question}\n{owned}", () =>
        {
            if (BattlePassportMgr.Instance.CheckTakConsumesFull(task.Id))
                BattlePassportMgr.Instance.OnReqUesTaskCardByTaskId(task.Id);
            else
                UIPopupTips.ShowLocalized("Battle_UseTaskCardNoFull");
        });
    }
}
