/*
 * Orders goods by type or quality. Type places come from a configured list, read on first use into
 * a table that all goods share.
 */
namespace Mirevo.Client.Economy;

public partial class GoodsData
{
    static readonly Dictionary<ITEMTYPE, int> _typeSortValues = [];

    int _passportSortValue = -1;

    /// <summary>Position of its type in lists. Types without one come last.</summary>
    public int TypeSortValue
    {
        get
        {
            if (_typeSortValues.Count == 0)
                ReadTypeOrder();
            // Storing the fallback also keeps the table from staying empty, so an empty list isn't
            // parsed again.
            return _typeSortValues.TryGetValue(Type, out var place) ? place : _typeSortValues[Type] = int.MaxValue;
        }
    }

    /// <inheritdoc cref="TypeSortValue"/>
    public int PassportSortTypeValue => _passportSortValue < 0 ? _passportSortValue = TypeSortValue : _passportSortValue;

    public static int ItemIComparerByQuality(GoodsData a, GoodsData b) => (a.Quality, a.ID).CompareTo((b.Quality, b.ID));

    static void ReadTypeOrder()
    {
        var parts = (CfgDataMgr.Instance.CommonCfgInfo?.ItemSortGrogram1 ?? "").Split(',');
        // Unreadable parts still use up a place: "5,x,9" puts type 5 at 0 and type 9 at 2.
        for (var place = 0; place < parts.Length; place++)
            if (int.TryParse(parts[place], out var type))
                _typeSortValues[(ITEMTYPE)type] = place;
    }
}
