namespace Mirevo.Client.Lobby;

/// <summary>Shows off goods that the player has got or may buy. With the window go the popups that belong to it.</summary>
public abstract class AwardHallState<T> : THallState<T> where T : AwardHallState<T>, new()
{
    public sealed override void OnLeaveState()
    {
        CloseWindow();
        UIPopupMallTips.DestroyInstance();
        UIPopupMallBuy.DestroyInstance();
        UIPopupTeamMall.DestroyInstance();
    }

    /// <summary>Most kinds of the window share one place.</summary>
    protected virtual void CloseWindow() => UIHallMallAwardShow.DestroyInstance();
}
