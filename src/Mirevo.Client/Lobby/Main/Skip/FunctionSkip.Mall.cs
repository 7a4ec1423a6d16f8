namespace Mirevo.Client.Lobby;

public static partial class FunctionSkip
{
    /// <summary>Called by every button that buys something in the shop.</summary>
    public static void OnMallGoodsBuyClick(MallConsume? _mallConsume, int _buyCount)
    {
        if (MallPurchase.Refusal(_mallConsume, _buyCount) is { } reason)
            MallPayment.Tell(reason);
        else
            new MallPurchase(_mallConsume!, _buyCount).Start();
    }
}
