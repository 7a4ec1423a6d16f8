namespace Mirevo.Client.Economy;

static class ShopPrices
{
    extension(PlatformBridge platform)
    {
        /// <summary>Asks the shop for the prices of all that it sells.</summary>
        public void QuerySkus() => HostApi.Do(HostCalls.doQuerySkus, ShopMgr.Instance.GetSkusProductIdListStr());
    }
}
