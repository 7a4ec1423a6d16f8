/*
 * Shows the hero presentation during its state, and destroys it on leaving.
 */
namespace Mirevo.Client.Lobby;

public class HallPicShowChess : THallState<HallPicShowChess>
{
    public override void OnEnterState(object? arg) => UIPicShowChessPanel.ShowUI(arg);

    public override void OnLeaveState() => UIPicShowChessPanel.DestroyInstance();
}
