namespace Mirevo.Client.Economy;

/// <summary>Items sold for real money.</summary>
[AutoCreateSingleton]
public class ShopMgr : Singleton<ShopMgr>
{
    /// <summary>Product ids of the payment channel, separated by semicolons.</summary>
    [Pending]
    public string GetSkusProductIdListStr() => "";
}
