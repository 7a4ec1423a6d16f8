namespace Mirevo.Client.Economy;

/// <summary>What comes off a price, and why.</summary>
public class UIMallSaleDetails : UILink
{
    public Image picCost;
    public Text textComment, textCost;

    /// <param name="reason">Text key.</param>
    public void InitUI(string reason, int amount, GoodsData currency)
    {
        textComment.Content = Localization.GetText(reason, true);
        textCost.Content = $"−{((long)amount).ToGroupedString()}";
        picCost.SetSpriteDynamic(currency.ModelRes);
    }
}
