namespace Mirevo.Client.Battle;

/// <summary>The player keeps the cards of the shop.</summary>
public class LockShopListener : EventListenerBase
{
    protected override Action? OnListen() =>
        IsFound(UIHeroSelectPanel.HasInstance) ? UIHeroSelectPanel.Instance.LockStoreCallback.Begin(OnLock) : null;

    void OnLock(ChessPlayerBridge player)
    {
        if (player.IsCanPresenter)
            Notify();
    }
}
