namespace Mirevo.Client.Economy;

/// <summary>Presents items that the player received or can buy. Closing the window also closes its popups.</summary>
public abstract class AwardHallState<T> : THallState<T> where T : AwardHallState<T>, new()
{
    public sealed override void OnLeaveState()
    {
        CloseWindow();
        MallPurchase.Ended.Invoke();
    }

    /// <summary>Most of these screens use the same window.</summary>
    protected virtual void CloseWindow() => UIHallMallAwardShow.DestroyInstance();
}
