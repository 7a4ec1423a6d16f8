namespace Mirevo.Client.Economy;

/// <summary>What is sold for real money.</summary>
[AutoCreateSingleton]
public class ShopMgr : Singleton<ShopMgr>
{
    /// <summary>Product ids of the pay channel, with semicolons between them.</summary>
    [Pending]
    public string GetSkusProductIdListStr() => "";
}
