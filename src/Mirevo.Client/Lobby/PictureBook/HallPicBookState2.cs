/*
 * Shows the book of items and synergies while its state is active, and hides it afterwards.
 */
namespace Mirevo.Client.Lobby;

public class HallPicBookState2 : THallState<HallPicBookState2>
{
    public override void OnEnterState(object? arg) => UIHallPicBook2.ShowUI(arg);

    public override void OnLeaveState() => UIHallPicBook2.IsVisable = false;

    public override void Preprocess() => UIHallPicBook2.PreLoadRes();
}
