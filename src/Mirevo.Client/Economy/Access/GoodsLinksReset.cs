namespace Mirevo.Client.Economy;

/// <summary>
/// Another player may get things elsewhere. After a lost connection everything stays where it is, and not all of it is told again.
/// </summary>
public class GoodsLinksReset : Singleton<GoodsLinksReset>, IPlayerData
{
    public void Logout() => FunctionSkip.DicSkipData.Clear();

    public override void Uninitialize() => Logout();
}
