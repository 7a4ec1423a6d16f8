namespace Mirevo.Client.Assets;

/// <summary>Copies of one template that are used again.</summary>
public class SceneObjectPool
{
    /// <summary>The template.</summary>
    [Pending]
    public Node? OriginTransform => null;
}
