namespace Mirevo.Client.Economy;

/// <summary>
/// How far counters are behind. An award is in the bag at once, but while its coins still fly to their counter, the counter shows less.
/// </summary>
sealed class CountersBehind(BagDataMgr bag)
{
    readonly Dictionary<ITEMTYPE, int> _behind = [];

    public int this[ITEMTYPE currency]
    {
        get => _behind.GetValueOrDefault(currency);
        set
        {
            if (this[currency] == value)
                return;
            _behind[currency] = value;
            bag.SetGoodsDataChange(currency);
        }
    }

    public int Shown(ITEMTYPE currency) => this[currency] + bag.Owned.CountOf(currency);
}
