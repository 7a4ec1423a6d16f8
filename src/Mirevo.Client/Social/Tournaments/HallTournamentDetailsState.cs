/*
 * Holds the chosen tournament for as long as the details presenter exists, from entering the state
 * to leaving it.
 */
namespace Mirevo.Client.Social;

public class HallTournamentDetailsState : THallState<HallTournamentDetailsState>
{
    /// <summary>The tournament whose details are shown.</summary>
    public TournamentPackInfo? Arg;

    public override void OnEnterState(object? arg)
    {
        // Set before the presenter is created, so it is already there; an argument of another type
        // gives null.
        Arg = arg as TournamentPackInfo;
        UITournamentDetailsPresenter.Create();
    }

    public override void OnLeaveState()
    {
        Arg = null;
        UITournamentDetailsPresenter.DestroyInstance();
    }
}
