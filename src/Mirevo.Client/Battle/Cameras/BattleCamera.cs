namespace Mirevo.Client.Battle;

/// <summary>Shows the board of the player being watched.</summary>
[Pending]
[ResourceConfig("Common/Templates/BattleCamera")]
public class BattleCamera : TemplateSingleton<BattleCamera>
{
    public Camera Cam;
}
