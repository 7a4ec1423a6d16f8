namespace Mirevo.Client.Battle;

/// <summary>Which effects belong to which movement of a figure.</summary>
public class FXRoleShowConfig : Component
{
    [Pending]
    public void PlayAnimShow(ActorModelBinder? modelBinder, string animName) { }
}
