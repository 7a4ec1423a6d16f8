namespace Mirevo.Client.Battle;

/// <summary>The effects for each animation of a figure.</summary>
public class FXRoleShowConfig : Component
{
    /// <summary>Puts the lasting effects on a figure.</summary>
    [Pending]
    public void InitModel(ActorModelBinder? modelBinder) { }

    [Pending]
    public void PlayAnimShow(ActorModelBinder? modelBinder, string animName) { }
}
