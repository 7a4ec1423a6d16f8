/*
 * Fills one scrolled row with cells for a list of awards, and ignores a parameter of another kind.
 */
namespace Mirevo.Client.Economy;

/// <summary>A row of <see cref="UIPopupPassportEnhancedAward"/>.</summary>
public class PaidAwardsRow : UILink, IScrollViewFillItem
{
    readonly List<UIGoodsItem> _cells = [];

    public void SetFillParam(object? p, int idx)
    {
        if (p is IReadOnlyList<GoodsData> awards)
            _cells.ShowFor(awards, Node);
    }
}
