namespace Mirevo.Client.Lobby;

public partial class HallState
{
    /// <summary>Opens the screen that comes first. Who has taken a step that stood in the way calls it again.</summary>
    public void EnterDefaultState()
    {
        if (!IsInstanceActive)
            return;
        UIHallMain.OpenUI();
    }
}
