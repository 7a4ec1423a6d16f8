/*
 * Scatters pooled tufts over a rectangle centred on its node. Enabling only registers the node's
 * entity; GrassSystem calls Build once the tufts' resource is ready, and disabling gives the tufts
 * back to the pool.
 */
namespace Mirevo.Client.Battle;

/// <summary>Grass grows around this node as soon as it is loaded.</summary>
public class GrassAttachObject : Component
{
    const float TuftsPerCell = 2;

    /// <summary>Key of a tuft.</summary>
    public string resPath = "";

    /// <summary>Width and depth of the meadow.</summary>
    public Vector2 range = Vector2.One;

    [NotAuthored] public readonly List<Node> grassNodes = [];

    /// <summary>
    /// Rounded up, so that even a tiny meadow gets a tuft: 1.5 by 1.5 gives 4.5, hence 5.
    /// </summary>
    internal int Count => (int)MathF.Ceiling(range.X * range.Y * TuftsPerCell);

    public void Build(int count)
    {
        // Stops early when the pool yields no node, so fewer tufts than asked for may grow.
        for (; count > 0 && PoolResProcessor.AllocateNode(resPath) is { node: { } tuft } pooled; count--)
        {
            // HookDisable needs this handle to free the tuft.
            tuft.GetOrAdd<PoolNodePerformer>().attachNode = pooled;
            tuft.ResetTransfrom(Node);
            tuft.LocalPosition = new Vector3(Rand.Shared.Range(-.5f, .5f) * range.X, 0, Rand.Shared.Range(-.5f, .5f) * range.Y);
            tuft.LocalAngles = new Vector3(0, Rand.Shared.Range(0f, 360), 0);
            grassNodes.Add(tuft);
        }
    }

    protected override void HookEnable()
    {
        if (World.Default is { } world)
            SceneObjectEntityEx.EntityOnEnableImediate(Node.GetOrAdd<SceneObjectEntityEx>(), world.Entities);
    }

    protected override void HookDisable()
    {
        foreach (var tuft in grassNodes)
            if (!tuft.IsDestroyed)
                tuft.Get<PoolNodePerformer>()!.attachNode.FreeSelf(true);
        grassNodes.Clear();
    }
}
