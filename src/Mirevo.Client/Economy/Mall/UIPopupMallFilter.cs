namespace Mirevo.Client.Economy;

/// <summary>Chooses which offers a page of the mall shows: by currency, and by whether the player has them.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupMallFilter")]
[Until(Stay.Page)]
public class UIPopupMallFilter : UIClosableMenu<UIPopupMallFilter>
{
    const uint OwnBase = 100;

    public UICommonMenu2 Currencies, Owned;

    /// <param name="currencies">0 stands for all of them.</param>
    /// <param name="chosen">Gets the places of currency and ownership: 0 all, 1 owned, 2 not owned.</param>
    public static void OpenUI(List<uint> currencies, uint currency, int own, Action<int, int> chosen)
    {
        ShowPopup();
        if (HasInstance)
            Instance.Fill(currencies, Math.Max(0, currencies.IndexOf(currency)), own, chosen);
    }

    void Fill(List<uint> currencies, int currency, int own, Action<int, int> chosen)
    {
        Currencies.CreateMenu([.. currencies.Select((id, place) => Contex.Creat((uint)place, id == 0 ? Localization.GetText("Mall_All", true) : GoodsData.GetGoodsName(id)))],
            (uint)currency, entry => chosen(currency = (int)entry.id, own));
        Owned.CreateMenu([.. new[] { "Mall_All", "Mall_Owned", "Mall_NotOwned" }.Select((key, place) => Contex.Creat(OwnBase + (uint)place, Localization.GetText(key, true)))],
            OwnBase + (uint)own, entry => chosen(currency, own = (int)(entry.id - OwnBase)));
    }
}
