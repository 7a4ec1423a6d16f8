/*
 * Hangs on the shop's refresh callback and passes on the host's own refreshes. If the shop is
 * missing, that is logged and nothing is heard.
 */
namespace Mirevo.Client.Battle;

/// <summary>The player pays for new cards.</summary>
public class RefreshShopListener : EventListenerBase
{
    protected override Action? OnListen() =>
        IsFound(UIHeroSelectPanel.HasInstance) ? UIHeroSelectPanel.Instance.RefreshStoreCallback.Begin(OnRefresh) : null;

    void OnRefresh(ChessPlayerBridge player)
    {
        if (player == BattleLogicHelper.HostPlayer)
            Notify();
    }
}
