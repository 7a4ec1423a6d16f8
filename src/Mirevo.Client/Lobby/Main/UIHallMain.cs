namespace Mirevo.Client.Lobby;

/// <summary>The main screen of the lobby.</summary>
[ResourceConfig("UI/Templates/Hall/HallMain/UIHallMain")]
public class UIHallMain : UIMenu<UIHallMain>
{
    /// <summary>Back to the main screen, from any other one.</summary>
    public static void OpenUI(object? arg = null)
    {
        if (HallState.IsInstanceActive && !HallMainState.IsInstanceActive)
            HallState.Instance.Fsm.EnterState(HallMainState.Name, arg);
    }
}
