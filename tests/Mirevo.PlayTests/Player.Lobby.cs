namespace Mirevo.PlayTests;

public sealed partial class Player
{
    /// <summary>Opens the menu at the lobby's side. It doesn't answer before the lobby has faded in: then the free places beside the player show.</summary>
    public void OpenSideMenu()
    {
        WaitFor("UIHeadPosAdd");
        Click("CitySwitchButton");
    }
}
