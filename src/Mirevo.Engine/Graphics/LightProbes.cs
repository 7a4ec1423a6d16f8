namespace Mirevo.Engine;

/// <summary>Ambient light that figures carry along, for those that stand in windows and not in the scene.</summary>
public sealed class LightProbes : Component
{
    static readonly PropertyId skyId = "_ProbeSky", groundId = "_ProbeGround";

    /// <summary>Linear light from above and from below.</summary>
    [Authored] Vector3 sky = Vector3.One, ground = Vector3.One;

    /// <summary>Renderers with such a block leave the scene's ambient light alone.</summary>
    public void CopyTo(PropertyBlock block)
    {
        block.Set(skyId, new Vector4(sky, 1));
        block.Set(groundId, new Vector4(ground, 1));
    }
}
