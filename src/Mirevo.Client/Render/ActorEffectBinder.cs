namespace Mirevo.Client.Render;

/// <summary>Shows effects that belong to a figure's animations.</summary>
public class ActorEffectBinder : Component
{
    [Optional] public FXRoleShowConfig? FXShowConfig;
    [Optional] public ActorModelBinder? NodeBinder;
}
