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

    /// <summary>Room above the node's rectangle for hats and horns. Nothing else may stand out of it.</summary>
    const float Headroom = 24;

    readonly DrawView _view = new();
    readonly List<Renderer> _figures = [];

    /// <summary>Of its area, in pixels of the window: lower left, upper left, upper right, lower right.</summary>
    readonly Vector2[] _corners = new Vector2[4];

    uint _knownTree;

    /// <summary>Of <see cref="FigurePicture"/>, when the mesh was made.</summary>
    int _version;

    internal override Texture? OwnTexture => FigurePicture.Texture;

    /// <summary>The pixels that its figures have for themselves.</summary>
    internal Rect Place
    {
        get
        {
            var (min, max) = (_corners[0], _corners[0]);
            foreach (var corner in _corners)
                (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
            return Rect.Between(new Vector2(MathF.Floor(min.X), MathF.Floor(min.Y)),
                new Vector2(MathF.Ceiling(max.X), MathF.Ceiling(max.Y)));
        }
    }

    private protected override Ink Ink => default(Ink) with { Channel = Ink.Coloured };

    Rect Area => RectNode.Rect with { Height = RectNode.Rect.Height + Headroom };

    /// <summary>Draws the figures where they stand in the window.</summary>
    /// <param name="width">Of the whole window, in pixels of the picture.</param>
    internal void Draw(int width, int height)
    {
        var (place, distance) = (Node.Position, Canvas.ScreenSize.Y / 2 / MathF.Tan(float.DegreesToRadians(ViewAngle) / 2));
        var middle = (Canvas!.WorldToScreen(place) / new Vector2(Screen.Width, Screen.Height) * 2) - Vector2.One;
        var (near, far) = (1 - Reach / distance, 1 + Reach / distance);
        var steep = (near + far) / (far - near);
        var matrix = Matrix4x4.CreateTranslation(-place)
            * new Matrix4x4(2 / Canvas.ScreenSize.X, 0, 0, 0, 0, 2 / Canvas.ScreenSize.Y, 0, 0, 0, 0, steep / distance, 1 / distance, 0, 0,
                steep - near * (1 + steep), 1)
            * Matrix4x4.CreateTranslation(middle.X, middle.Y, 0);
        _view.Begin(place - new Vector3(0, 0, distance), ViewAngle, width, height, matrix, RenderSettings.Lighting with { Fog = default });
        foreach (var figure in _figures)
            if (figure.IsActive)
                figure.Draw(_view);
    }

    /// <summary>Takes its figures from where they are in the picture now.</summary>
    internal void Follow(int pictureVersion)
    {
        if (_version == pictureVersion)
            return;
        _version = pictureVersion;
        MarkVertices();
    }

    protected override void BuildMesh(VertexList mesh)
    {
        if (_figures.Count == 0)
            return;
        var area = Area;
        mesh.Add(new Vector3(area.Min, 0), Color, FigurePicture.Find(_corners[0]));
        mesh.Add(new Vector3(area.X, area.Top, 0), Color, FigurePicture.Find(_corners[1]));
        mesh.Add(new Vector3(area.Max, 0), Color, FigurePicture.Find(_corners[2]));
        mesh.Add(new Vector3(area.Right, area.Y, 0), Color, FigurePicture.Find(_corners[3]));
        mesh.AddTriangle(0, 1, 2);
        mesh.AddTriangle(2, 3, 0);
    }

    protected override void HookBeforeDraw()
    {
        var isNew = FindFigures() | FindCorners();
        if (isNew)
            MarkVertices();
        if (_figures.Count > 0 && CanvasGroup.AlphaOf(Node) > 0)
            FigurePicture.Show(this, isNew || _version != FigurePicture.Version); // others may stand in front of what has faded out
    }

    protected override void HookDisable()
    {
        base.HookDisable();
        Release();
        _knownTree = 0;
    }

    /// <returns>Whether others may stand here now.</returns>
    bool FindFigures()
    {
        if (_knownTree == Node.TreeVersion)
            return false;
        _knownTree = Node.TreeVersion;
        Release();
        Node.GetAllBelow(_figures);
        foreach (var figure in _figures)
            figure.Slot = this;
        return true;
    }

    /// <returns>Whether the area has moved.</returns>
    bool FindCorners()
    {
        var (area, isMoved) = (Area, false);
        isMoved |= Find(0, area.Min);
        isMoved |= Find(1, new Vector2(area.X, area.Top));
        isMoved |= Find(2, area.Max);
        isMoved |= Find(3, new Vector2(area.Right, area.Y));
        return isMoved;

        bool Find(int corner, Vector2 point)
        {
            var found = Canvas!.WorldToScreen(Node.PointToWorld(new Vector3(point, 0)));
            if (_corners[corner] == found)
                return false;
            _corners[corner] = found;
            return true;
        }
    }

    void Release()
    {
        foreach (var figure in _figures)
            if (ReferenceEquals(figure.Slot, this))
                figure.Slot = null;
        _figures.Clear();
    }
}
