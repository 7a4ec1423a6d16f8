namespace Mirevo.Client.Economy;

/// <summary>A button with a price, and what it was before.</summary>
public class UIBuyBtn : UILink
{
    public Text PriceText, DisPreceText;
    public Node TimeObj;

    Action? _action;

    public override void Initialize() => SetClickEvent(() => _action?.Invoke());

    /// <param name="reduced">0 if nothing comes off.</param>
    public void Init(int price, int reduced, Action? action) => Init2($"{price}", $"{reduced}", reduced != 0, action);

    public void Init2(string price, string reduced, bool isReduced, Action? action)
    {
        DoInitIfDont();
        _action = action;
        DisPreceText.Node.SetActive(isReduced);
        (DisPreceText.Content, PriceText.Content) = (price, isReduced ? reduced : price);
    }

    /// <summary>A mark for prices that end soon.</summary>
    public void SetIsShowTime(bool isShown) => TimeObj.SetActive(isShown);
}
