namespace Mirevo.Client.UI;

/// <summary>Keeps a picture's size constant while its node is scaled.</summary>
public class GraphicScaler : MeshModifier
{
    /// <summary>The scale at which it has its original size.</summary>
    public float OrgScale = 1;

    /// <summary>Also takes effect while disabled.</summary>
    public override void Modify(VertexList mesh)
    {
        var (scale, middle) = (Node.LocalScale.AsVector2(), RectNode.Rect.Center);
        if (scale.X == 0 || scale.Y == 0)
            return; // hidden
        foreach (ref var vertex in mesh.Vertices)
            vertex.Position = new Vector3(middle + (vertex.Position.AsVector2() - middle) * OrgScale / scale, 0);
    }
}
