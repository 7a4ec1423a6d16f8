namespace Mirevo.Client.Framework;

public static partial class FunctionSkip
{
    /// <summary>Every button that buys something from the mall.</summary>
    public static void OnMallGoodsBuyClick(MallConsume? _mallConsume, int _buyCount)
    {
        if (MallPurchase.Refusal(_mallConsume, _buyCount) is { } reason)
            MallPurchase.Tell(reason);
        else
            new MallPurchase(_mallConsume!, _buyCount).Start();
    }
}
