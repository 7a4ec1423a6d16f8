namespace Mirevo.Client.Lobby;

/// <summary>Turns along with the figure that the player turns.</summary>
public class JoyStickDir : Component
{
    public void UpdateJoyStickDir(int instID, Vector3 angles) => Node.Turn(angles);

    protected override void HookEnable() => When(CityRoleCamera.JoyStickDir, UpdateJoyStickDir);
}
