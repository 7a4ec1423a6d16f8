namespace Mirevo.Client.Economy;

/// <summary>Asks before a new name is paid for, or says what is missing.</summary>
public static class NamePayment
{
    /// <param name="leave">Closes the window where the name was written. It stays open if the player can't pay.</param>
    public static void Ask(Consume price, Action rename, Action? leave = null)
    {
        if (!BagDataMgr.Instance.CheckConsumeEnough(price, out var candy, out var donuts))
            SayWhatIsMissing(price, leave);
        else if (PayManager.OpenDonuts && candy + donuts > 0)
        {
            leave?.Invoke();
            UIPopupCandyTips.OpenUI(candy, donuts, rename, Localization.GetText("SetName_Title"),
                donuts > 0 ? Localization.GetText("SetName_Comment_2", donuts) : Localization.GetText("SetName_Comment_0", candy),
                CandyTipType.CandyTipDonuts);
        }
        else
            UIPopupDialog.Confirm(CfgDataMgr.Instance.GetItemType(price.Id) == ITEMTYPE.RenameCard
                ? Localization.GetText("SetName_Card") : Localization.GetText("SetName_Comment", price.Count), () =>
            {
                rename();
                leave?.Invoke();
            }, title: "SetName_Title");
    }

    /// <summary>Only donuts can be topped up.</summary>
    static void SayWhatIsMissing(Consume price, Action? leave)
    {
        if (CfgDataMgr.Instance.GetItemType(price.Id) != ITEMTYPE.Diamond)
            UIPopupTips.ShowLocalized("SetName_NOFull");
        else if (PayManager.PayOpened)
            UIPopupDialog.Confirm(Localization.GetText("HallCandy_AskBuyComment"), () =>
            {
                leave?.Invoke();
                UIHallCharge.OpenUI();
            }, title: "HallCandy_DiamondBuyComment");
        else
            UIPopupTips.ShowLocalized("HallStoreNoDonuts");
    }
}
