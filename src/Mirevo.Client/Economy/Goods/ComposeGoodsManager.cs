namespace Mirevo.Client.Economy;

/// <summary>Goods that are made of others.</summary>
[Pending]
[AutoCreateSingleton]
public class ComposeGoodsManager : Singleton<ComposeGoodsManager>;
