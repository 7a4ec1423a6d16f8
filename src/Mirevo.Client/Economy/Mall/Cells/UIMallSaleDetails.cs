/*
 * Fills one line of a price breakdown with a reason, an amount and the currency's icon. The minus
 * sign is added here, so callers pass the reduction as a positive number.
 */
namespace Mirevo.Client.Economy;

/// <summary>What comes off a price, and why.</summary>
public class UIMallSaleDetails : UILink
{
    public Image picCost;
    public Text textComment, textCost;

    public void InitUI(string reason, int amount, GoodsData currency)
    {
        textComment.Content = reason;
        textCost.Content = $"−{((long)amount).ToGroupedString()}";
        picCost.SetSpriteDynamic(currency.ModelRes);
    }
}
