/*
 * Draws a whole picture from a stored half or quarter by adding mirrored copies to the mesh.
 * DrawnArea confines the base image to the left, top or top left part of the rectangle. BuildMesh
 * then flips and shifts that part, and appends copies of the result, so flips and shift carry over
 * to them.
 */
namespace Mirevo.Client.UI;

/// <summary>A symmetrical image of which only one half or quarter is stored.</summary>
public class DividedImage : Image
{
    public ImageDivideType m_DivideType = ImageDivideType.HorizontalSymmetric;

    /// <summary>Mirrors the stored part.</summary>
    public bool m_FlipX, m_FlipY;

    public Vector2 m_Shrink;

    public ImageDivideType DivideType { get => m_DivideType; set => Set(ref m_DivideType, value); }

    public bool FlipX { get => m_FlipX; set => Set(ref m_FlipX, value); }

    public bool FlipY { get => m_FlipY; set => Set(ref m_FlipY, value); }

    /// <summary>Moves the stored part right and down, towards the copies.</summary>
    public Vector2 Shrink { get => m_Shrink; set => Set(ref m_Shrink, value); }

    protected override Rect DrawnArea
    {
        get
        {
            var area = RectNode.Rect;
            var (isHalfWide, isHalfHigh) = (CopiesAcross, CopiesDown);
            // Y grows upwards, so the top half starts at the centre. A 100 by 60 rectangle at 0, 0
            // gives Quad the area 0, 30 with size 50 by 30.
            return new Rect(area.X, isHalfHigh ? area.Center.Y : area.Y, isHalfWide ? area.Width / 2 : area.Width,
                isHalfHigh ? area.Height / 2 : area.Height);
        }
    }

    bool CopiesAcross =>
        m_DivideType is ImageDivideType.HorizontalSymmetric or ImageDivideType.HorizontalCentralSymmetric or ImageDivideType.Quad;

    bool CopiesDown =>
        m_DivideType is ImageDivideType.VerticalSymmetric or ImageDivideType.VerticalCentralSymmetric or ImageDivideType.Quad;

    protected override void BuildMesh(VertexList mesh)
    {
        base.BuildMesh(mesh);
        if (m_DivideType == ImageDivideType.None && !m_FlipX && !m_FlipY)
            return;
        MoveStored(mesh);
        // Counted before any copy is added, so that each of Quad's three copies repeats only the
        // stored quarter and not the earlier copies.
        var (vertices, indices) = (mesh.Count, mesh.Indices.Length);
        switch (m_DivideType)
        {
            case ImageDivideType.HorizontalSymmetric:
                Copy(true, false);
                break;
            case ImageDivideType.VerticalSymmetric:
                Copy(false, true);
                break;
            // Mirroring in both directions at once equals half a turn around the centre.
            case ImageDivideType.HorizontalCentralSymmetric or ImageDivideType.VerticalCentralSymmetric:
                Copy(true, true);
                break;
            case ImageDivideType.Quad:
                Copy(true, false);
                Copy(false, true);
                Copy(true, true);
                break;
        }

        void Copy(bool mirrorsX, bool mirrorsY) => AddCopy(mesh, vertices, indices, mirrorsX, mirrorsY);
    }

    void MoveStored(VertexList mesh)
    {
        var (area, shift) = (DrawnArea, new Vector3(m_Shrink.X, -m_Shrink.Y, 0));
        foreach (ref var vertex in mesh.Vertices)
        {
            // Flips within the stored part's own area, so it stays in its half; copies mirror
            // around the middle of the whole rectangle instead.
            if (m_FlipX)
                vertex.Position.X = 2 * area.Center.X - vertex.Position.X;
            if (m_FlipY)
                vertex.Position.Y = 2 * area.Center.Y - vertex.Position.Y;
            vertex.Position += shift;
        }
    }

    /// <param name="vertices">Number of vertices of the stored part.</param>
    void AddCopy(VertexList mesh, int vertices, int indices, bool mirrorsX, bool mirrorsY)
    {
        // With the middle at 50, a vertex at 10 is copied to 90. After a shift of 2 it is at 12
        // and its copy at 88.
        var (middle, first) = (RectNode.Rect.Center, mesh.Count);
        for (var i = 0; i < vertices; i++)
        {
            var vertex = mesh[i];
            if (mirrorsX)
                vertex.Position.X = 2 * middle.X - vertex.Position.X;
            if (mirrorsY)
                vertex.Position.Y = 2 * middle.Y - vertex.Position.Y;
            mesh.Add(vertex);
        }
        // Indices are relative to the stored vertices, which start at 0, so adding the copy's
        // first vertex is enough.
        for (var i = 0; i < indices; i += 3)
            mesh.AddTriangle(first + mesh.Indices[i], first + mesh.Indices[i + 1], first + mesh.Indices[i + 2]);
    }
}
