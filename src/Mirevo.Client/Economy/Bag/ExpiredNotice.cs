/*
 * Takes the list of expired goods from BagDataMgr, joins their names into one dialog, and opens
 * the mall only on the first button; a null or empty list opens nothing.
 */
namespace Mirevo.Client.Economy;

/// <summary>Tells the player once what is gone because its time was over.</summary>
static class ExpiredNotice
{
    public static void Tell()
    {
        if (BagDataMgr.Instance.GetExpTimeoutNeedShowDatas() is not { Count: > 0 } gone)
            return;
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("Bag_TimeOver", string.Join(", ", gone.Select(goods => goods.Name))),
            Localization.GetText("Bag_ToMall"), Localization.GetText("Common_Ok"), button =>
            {
                if (button == ButtonType.Button1)
                    UIHallMall.OpenUI();
            });
    }
}
