namespace Mirevo.Client.Lobby;

public class HallMallAwardState : AwardHallState<HallMallAwardState>
{
    public override void OnEnterState(object? arg) => UIHallMallAwardShow.ShowUI(arg);
}
