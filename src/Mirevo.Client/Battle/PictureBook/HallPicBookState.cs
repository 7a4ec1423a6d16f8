/*
 * Ties the picture book's window to a lobby state: leaving only hides it, so a later entry shows
 * the same window and ignores its argument.
 */
namespace Mirevo.Client.Battle;

public class HallPicBookState : THallState<HallPicBookState>
{
    public override void OnEnterState(object? arg)
    {
        if (UIHallPicBook.HasInstance)
            UIHallPicBook.IsVisable = true;
        else
            UIHallPicBook.ShowUI(arg);
    }

    public override void OnLeaveState() => UIHallPicBook.IsVisable = false;

    public override void Preprocess() => UIHallPicBook.PreLoadRes();
}
