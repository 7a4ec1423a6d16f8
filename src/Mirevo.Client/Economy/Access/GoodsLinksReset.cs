namespace Mirevo.Client.Economy;

/// <summary>Each login tells anew where things can be got.</summary>
public class GoodsLinksReset : Singleton<GoodsLinksReset>, IPlayerData
{
    [Order(-1)]
    public void Login(CSRspLogin reply) => FunctionSkip.DicSkipData.Clear();

    public void Logout() => FunctionSkip.DicSkipData.Clear();
}
