namespace Mirevo.Client.Battle;

/// <summary>What a figure knows of itself.</summary>
[Pending]
public class RoleEntityPerformer : Component
{
    public ActorConfigData? Config;

    /// <summary>Its star level.</summary>
    public int TemplateLvl;
}
