namespace Mirevo.Engine;

/// <summary>
/// Lets figures stand among controls: what lies below this node in 3D is drawn over the controls before it and under those after
/// it. One unit is one of the canvas, seen as by a camera right in front of the node.
/// </summary>
public sealed class FigureSlot : Graphic
{
    /// <summary>That of the camera over a board, so that a figure looks the same on both.</summary>
    const float ViewAngle = 26;

    /// <summary>How far figures may reach to the front and to the back.</summary>
    const float Reach = 400;

    /// <summary>From here on they are there at once: figures don't fade with the controls around them.</summary>
    const float LeastAlpha = .5f;

    readonly DrawView view = new();
    readonly List<Renderer> figures = [];
    uint knownTree;

    /// <param name="worldToClip">Without perspective.</param>
    internal void Draw(DrawView screen, in Matrix4x4 worldToClip, float alpha)
    {
        if (figures.Count == 0 || alpha < LeastAlpha) return;
        var (place, distance) = (Node.Position, Canvas.ScreenSize.Y / 2 / MathF.Tan(float.DegreesToRadians(ViewAngle) / 2));
        var middle = Vector4.Transform(new Vector4(place, 1), worldToClip);
        var (near, far) = (1 - Reach / distance, 1 + Reach / distance);
        var steep = (near + far) / (far - near);
        var matrix = Matrix4x4.CreateTranslation(-place)
            * new Matrix4x4(worldToClip.M11, 0, 0, 0, 0, worldToClip.M22, 0, 0, 0, 0, steep / distance, 1 / distance, 0, 0, steep - near * (1 + steep), 1)
            * Matrix4x4.CreateTranslation(middle.X, middle.Y, 0);
        view.Begin(place - new Vector3(0, 0, distance), ViewAngle, screen.Width, screen.Height, matrix, RenderSettings.Lighting with { Fog = default });
        foreach (var figure in figures)
            if (figure.IsActive) figure.DrawInSlot(view);
    }

    protected override void BuildMesh(VertexList mesh) { }

    protected override void HookBeforeDraw()
    {
        if (knownTree == Node.TreeVersion) return;
        knownTree = Node.TreeVersion;
        Release();
        Node.GetAllBelow(figures);
        foreach (var figure in figures) figure.Slot = this;
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        Release();
        knownTree = 0;
    }

    void Release()
    {
        foreach (var figure in figures)
            if (ReferenceEquals(figure.Slot, this)) figure.Slot = null;
        figures.Clear();
    }
}
