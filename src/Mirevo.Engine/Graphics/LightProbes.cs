namespace Mirevo.Engine;

/// <summary>Ambient light that figures carry along, for those that stand in windows and not in the scene.</summary>
public sealed class LightProbes : Component
{
    static readonly PropertyId _skyId = "_ProbeSky", _groundId = "_ProbeGround";

    /// <summary>Linear light from above and from below.</summary>
    [Authored] Vector3 _sky = Vector3.One, _ground = Vector3.One;

    /// <summary>Renderers with such a block leave the scene's ambient light alone.</summary>
    public void CopyTo(PropertyBlock block)
    {
        block.Set(_skyId, new Vector4(_sky, 1));
        block.Set(_groundId, new Vector4(_ground, 1));
    }
}
