namespace Mirevo.Client.Battle;

/// <summary>The cells of the board that is being watched, as far as they can be pressed.</summary>
[Pending]
[ResourceConfig("Common/Templates/SceneTemplatesArea")]
public class SceneTemplatesArea : TemplateSingleton<SceneTemplatesArea>
{
    /// <summary>Places beside the boards for what team mates lend each other.</summary>
    public List<Node> ShareObjs { get; } = [];

    public void CreateShareArea() { }

    /// <param name="lockPlayerIndex">Player whose side is shown in front; -1 for the usual one.</param>
    public void RebuildAreaCollider(int lockPlayerIndex) { }
}
