namespace Mirevo.Client.Render;

/// <summary>Shows effects that belong to a figure and its animations.</summary>
public class ActorEffectBinder : Component
{
    /// <summary>Dresses the figure as soon as it appears.</summary>
    public bool IsAuto;

    /// <summary>A template with a <see cref="FXRoleShowConfig"/>.</summary>
    [Optional] public Node? FxCfg;

    [Optional] public FXRoleShowConfig? FXShowConfig;
    [Optional] public ActorModelBinder? NodeBinder;

    public void Install()
    {
        if (FXShowConfig != null)
            FXShowConfig.InitModel(NodeBinder);
    }

    protected override void HookWake()
    {
        if (NodeBinder == null)
            NodeBinder = Node.GetOrAdd<ActorModelBinder>();
        if (FxCfg?.Get<FXRoleShowConfig>() != null)
        {
            var config = FxCfg.Copy(Node);
            (config.LocalPosition, config.LocalRotation, config.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
            FXShowConfig = config.Get<FXRoleShowConfig>();
        }
        if (IsAuto)
            Install();
    }
}
