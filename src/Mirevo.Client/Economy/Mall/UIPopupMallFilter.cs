namespace Mirevo.Client.Economy;

/// <summary>
/// Chooses which offers a page of the mall shows: by currency, and by whether the player has them.
/// Nothing changes until the player confirms.
/// </summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIPopupMallFilter")]
[Until(Stay.Page)]
public class UIPopupMallFilter : UIClosableMenu<UIPopupMallFilter>
{
    const uint OwnBase = 100;

    public UICommonMenu2 Currencies, Owned;

    List<uint> _currencies = [];
    Action<int, int> _callBack;
    (int Token, int Own) _before, _chosen;

    /// <param name="currencies">0 stands for all of them.</param>
    /// <param name="chosen">Gets the places of currency and ownership: 0 all, 1 owned, 2 not owned.</param>
    public static void OpenUI(List<uint> currencies, uint currency, int own, Action<int, int> chosen)
    {
        if (currencies.Count == 0)
            return;
        ShowPopup();
        if (!HasInstance)
            return;
        (Instance._currencies, Instance._callBack) = (currencies, chosen);
        Instance._before = Instance._chosen = (Math.Max(0, currencies.IndexOf(currency)), own);
        Instance.ShowChoices();
    }

    public void OnClickReset()
    {
        _chosen = default;
        ShowChoices();
    }

    public void OnClickConfirm()
    {
        Close();
        if (_chosen != _before)
            _callBack(_chosen.Token, _chosen.Own);
    }

    void ShowChoices()
    {
        Currencies.CreateMenu([.. _currencies.Select((id, place) => Contex.Creat((uint)place,
            id == 0 ? Localization.GetText("HallMallToken", true) : GoodsData.GetGoodsName(id)))],
            (uint)_chosen.Token, entry => _chosen.Token = (int)entry.id);
        Owned.CreateMenu(
            [.. Enumerable.Range(0, 3).Select(own => Contex.Creat(OwnBase + (uint)own, Localization.GetText($"HallMallOwn_{own}", true)))],
            OwnBase + (uint)_chosen.Own, entry => _chosen.Own = (int)(entry.id - OwnBase));
    }
}
