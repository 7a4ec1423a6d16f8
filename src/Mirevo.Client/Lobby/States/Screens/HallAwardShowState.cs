namespace Mirevo.Client.Lobby;

public class HallAwardShowState : AwardHallState<HallAwardShowState>
{
    public override void OnEnterState(object? arg) => UIHallAwardShow.ShowUI(arg);
}
