namespace Mirevo.Client.Render;

/// <summary>The effects that a figure shows with its movements.</summary>
public class ActorEffectBinder : Component
{
    [Optional] public FXRoleShowConfig? FXShowConfig;
    [Optional] public ActorModelBinder? NodeBinder;
}
