namespace Mirevo.Client.Economy;

/// <summary>A button with a price. Beside a reduced one stands the usual one, struck out.</summary>
public class UIBuyBtn : UILink
{
    public Text PriceText, DisPreceText;
    [Optional] public Image? BtnIcon;

    /// <summary>Grey if this player can't pay like this.</summary>
    [Optional] public GrayGraphics? Ground;

    public void Init(PassPrice price)
    {
        Init2($"{price.Now:N0}", price.IsReduced ? $"{price.Full:N0}" : "");
        BtnIcon.SetSpriteDynamic(price.Currency);
    }

    /// <param name="usual">Empty if nothing comes off.</param>
    public void Init2(string price, string usual = "")
    {
        DoInitIfDont();
        (PriceText.Content, DisPreceText.Content) = (price, usual);
        DisPreceText.Node.SetActive(usual != "");
    }
}
