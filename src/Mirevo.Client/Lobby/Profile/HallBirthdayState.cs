namespace Mirevo.Client.Lobby;

/// <summary>Asks for the player's date of birth, in editions with age limits.</summary>
public class HallBirthdayState : THallState<HallBirthdayState>
{
    public override void OnEnterState(object? arg) => UIPopupBirthday.Show();

    public override void OnLeaveState() => UIPopupBirthday.DestroyInstance();
}
