namespace Mirevo.Client.Battle;

/// <summary>Data of a figure in battle.</summary>
[Pending]
public class RoleEntityPerformer : Component
{
    public ActorConfigData? Config;

    /// <summary>Star level.</summary>
    public int TemplateLvl;
}
