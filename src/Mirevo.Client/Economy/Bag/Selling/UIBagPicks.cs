namespace Mirevo.Client.Economy;

/// <summary>On the page that sells copies: what the player has picked from the list.</summary>
public class UIBagPicks : UILink
{
    const int Most = 100;

    public Node IsOn, btnSellPicks;

    /// <summary>How many copies are picked.</summary>
    public Text sellNum;

    internal readonly Signal Changed = new();

    readonly HashSet<(uint Id, string Instance)> _picked = [];
    IReadOnlyList<GoodsData> _listed = [];

    public bool IsPicked(GoodsData goods) => _picked.Contains((goods.ID, goods.InstanceId));

    /// <summary>Picks it, or lays it back.</summary>
    public void Turn(GoodsData goods)
    {
        if (!_picked.Remove((goods.ID, goods.InstanceId)))
            _picked.Add((goods.ID, goods.InstanceId));
    }

    /// <summary>What was picked and is no longer listed is forgotten.</summary>
    public void InitUI(IReadOnlyList<GoodsData> listed)
    {
        _listed = listed;
        _picked.IntersectWith(listed.Select(static goods => (goods.ID, goods.InstanceId)));
        IsOn.SetActive(_picked.Count > 0 && _picked.Count == Math.Min(listed.Count, Most));
        btnSellPicks.SetActive(_picked.Count > 0);
        sellNum.Content = Localization.GetText("Bag_47", listed.Where(IsPicked).Sum(static goods => goods.Count));
    }

    public void ChooseAll()
    {
        var all = _listed.Take(Most).Select(static goods => (goods.ID, goods.InstanceId));
        if (IsOn.ActiveSelf)
            _picked.Clear();
        else
            _picked.UnionWith(all);
        Changed.Invoke();
    }

    /// <summary>How many of each is asked next.</summary>
    public void Sell() => UIPopupBagSellSelect.Show(SellItemData.Copies.Where(IsPicked));
}
