namespace Mirevo.Client.Economy;

/// <summary>Items crafted from other items.</summary>
[Pending]
[AutoCreateSingleton]
public class ComposeGoodsManager : Singleton<ComposeGoodsManager>, IPlayerData
{
    [Order(-8)]
    void IPlayerData.Logout() => DestroyInstance();
}
