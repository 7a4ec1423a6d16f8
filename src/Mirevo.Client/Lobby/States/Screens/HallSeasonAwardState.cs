namespace Mirevo.Client.Lobby;

public class HallSeasonAwardState : AwardHallState<HallSeasonAwardState>
{
    public override void OnEnterState(object? arg) => UIHallSeasonAwardShow.ShowUI(arg);
}
