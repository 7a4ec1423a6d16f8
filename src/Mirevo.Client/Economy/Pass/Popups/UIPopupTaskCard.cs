namespace Mirevo.Client.Economy;

/// <summary>Asks whether cards shall finish a task of the pass, and says how many the player has.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupTaskCard"), AutoCreateSingleton]
[With<UIHallBattlePassport>]
public class UIPopupTaskCard : UIClosableMenu<UIPopupTaskCard>
{
    const string EnoughColor = "#C3CDE0", TooFewColor = "#FA0B14";

    public Text txtDes, textCostCount, textComment;

    /// <summary>Place of the card.</summary>
    public Node Cell;

    UIGoodsItem? _cell;
    BPTaskData? _bPTaskData;

    public static void OpenUI(BPTaskData? bPTaskData)
    {
        if (bPTaskData is not { BaseData.TaskCardConsumes: [var cards, ..] })
            return;
        ShowPopup();
        Instance?.Fill(bPTaskData, cards);
    }

    public void OnOk()
    {
        if (_bPTaskData is not { } task)
            return;
        if (BattlePassportMgr.Instance.CheckTakConsumesFull(task.Id))
            BattlePassportMgr.Instance.OnReqUesTaskCardByTaskId(task.Id);
        else
            UIPopupTips.ShowLocalized("Battle_UseTaskCardNoFull");
        Close();
    }

    void Fill(BPTaskData task, Consume cards)
    {
        _bPTaskData = task;
        var owned = BagDataMgr.Instance.GetGoodsCount(cards.Id, cards.InstanceId);
        UIGoodsItem.ShowAt(ref _cell, Cell, GoodsData.Create(cards.Id, cards.Count))?.SetShowCount(bShow: false, null);
        txtDes.Content = Localization.GetText("Battle_UseTaskCard", cards.Count);
        textCostCount.Content = $"<color={(owned < cards.Count ? TooFewColor : EnoughColor)}>{owned}</color>/{cards.Count}";
        textComment.Content = Localization.GetText("Battle_UseTaskCardBagCount", owned);
    }
}
