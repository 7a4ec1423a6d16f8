namespace Mirevo.Client.Battle;

/// <summary>Looks at the board of the player who is watched.</summary>
[Pending]
[ResourceConfig("Common/Templates/BattleCamera")]
public class BattleCamera : TemplateSingleton<BattleCamera>
{
    public Camera Cam;
}
