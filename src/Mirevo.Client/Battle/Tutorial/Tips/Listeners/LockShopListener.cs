namespace Mirevo.Client.Battle;

/// <summary>The player keeps the cards of the shop.</summary>
public class LockShopListener : EventListenerBase
{
    protected override void OnListen()
    {
        if (IsFound(UIHeroSelectPanel.HasInstance))
            UIHeroSelectPanel.Instance.LockStoreCallback += OnLock;
    }

    protected override void OnStop()
    {
        if (UIHeroSelectPanel.HasInstance)
            UIHeroSelectPanel.Instance.LockStoreCallback -= OnLock;
    }

    void OnLock(ChessPlayerBridge player)
    {
        if (player.IsCanPresenter)
            Notify();
    }
}
