namespace Mirevo.Client.Battle;

/// <summary>The effects for each animation of a figure.</summary>
public class FXRoleShowConfig : Component
{
    [Pending]
    public void PlayAnimShow(ActorModelBinder? modelBinder, string animName) { }
}
