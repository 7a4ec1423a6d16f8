namespace Mirevo.Client.Battle;

/// <summary>The player pays for new cards.</summary>
public class RefreshShopListener : EventListenerBase
{
    protected override void OnListen()
    {
        if (IsFound(UIHeroSelectPanel.HasInstance))
            UIHeroSelectPanel.Instance.RefreshStoreCallback += OnRefresh;
    }

    protected override void OnStop()
    {
        if (UIHeroSelectPanel.HasInstance)
            UIHeroSelectPanel.Instance.RefreshStoreCallback -= OnRefresh;
    }

    void OnRefresh(ChessPlayerBridge player)
    {
        if (player == BattleLogicHelper.HostPlayer)
            Notify();
    }
}
