/*
 * Shows the season screen with the state's argument on entry, destroys it on leaving and preloads
 * its resources in Preprocess.
 */
namespace Mirevo.Client.Economy;

public class HallSeasonState : THallState<HallSeasonState>
{
    public override void OnEnterState(object? arg) => UIHallSeason.ShowUI(arg);

    public override void OnLeaveState() => UIHallSeason.DestroyInstance();

    public override void Preprocess() => UIHallSeason.PreLoadRes();
}
