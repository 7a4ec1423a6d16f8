namespace Mirevo.Engine;

/// <summary>
/// What all windows look like together, without the scene behind them. Only where something has changed they are drawn again: without a
/// graphics card pixels are what costs time.
/// </summary>
static class WindowPicture
{
    readonly record struct Place(Canvas Canvas, Matrix4x4 ToClip);

    static readonly DrawView _view = new();
    static readonly List<Place> _places = [];
    static readonly Patches _changes = new();
    static readonly PictureTiles _tiles = new();
    static readonly Material _material = new(ShaderList.Laid);
    static Target? _picture;
    static int _layers;

    /// <summary>The state of <see cref="GlyphStore"/> that it shows.</summary>
    static uint _letters;

    /// <summary>There are effects behind the windows.</summary>
    public static bool HasMore { get; private set; }

    /// <summary>Whether it pays to keep what the camera sees, and nothing lies between windows or above them.</summary>
    public static bool CanShow(Camera camera)
    {
        if (!Gpu.IsSoftware || !camera.ShowsAllPlainly)
            return false;
        _view.Begin(camera, Screen.Width, Screen.Height, camera.Matrix, Lighting.None);
        _layers = camera.LayerMask;
        var isLast = DrawList.World.EndsWithCanvases(_view, _layers, out var hasMore);
        HasMore = hasMore;
        return isLast;
    }

    /// <summary>Brings it up to date. <see cref="CanShow"/> comes first.</summary>
    /// <returns>Whether anything has changed.</returns>
    public static bool Refresh()
    {
        _changes.Clear();
        if (FindChanges())
        {
            _changes.Clear();
            _changes.Add(new Rect(0, 0, Screen.Width, Screen.Height));
        }
        if (_changes.All.IsEmpty)
            return HasMore && !Quality.WorldWaits;
        Target.Use(_picture);
        foreach (var part in _changes.All)
            Draw(part);
        Gpu.SetArea(new Rect(0, 0, Screen.Width, Screen.Height), clipped: false);
        FindTiles();
        return true;
    }

    /// <summary>Lays it over what the window shows so far.</summary>
    public static void Show()
    {
        if (HasMore)
        {
            Target.ClearDepth();
            DrawList.World.Draw(_view, _layers, DrawPart.AllButCanvases);
        }
        _tiles.Draw(_material);
    }

    static void Free()
    {
        _picture.DestroyNow();
        _picture = null;
        _places.Clear();
    }

    /// <returns>Whether all of it has to be drawn again.</returns>
    static bool FindChanges()
    {
        var isNew = _picture == null || (_picture.Width, _picture.Height) != (Screen.Width, Screen.Height);
        if (isNew)
        {
            Free();
            _material.Texture = _picture =
                new Target(Screen.Width, Screen.Height, depth: false) { Name = "windows", Filter = TextureFilter.Nearest };
        }
        var count = 0;
        foreach (var canvas in Surfaces.Sorted)
        {
            if ((_layers & 1 << canvas.Node.Layer) == 0 || !((IDrawn)canvas).IsSeenBy(_view))
                continue;
            canvas.Painter.Refresh();
            canvas.TellOpened();
            var place = new Place(canvas, canvas.ToClip(_view));
            if (count == _places.Count)
                _places.Add(default);
            if (_places[count] == place)
                AddChanges(place);
            else
                isNew = true;
            _places[count++] = place;
            canvas.Content.Changes.Clear();
        }
        isNew |= count < _places.Count;
        _places.RemoveRange(count, _places.Count - count);
        GlyphStore.DrawWaiting();
        isNew |= _letters != GlyphStore.Version;
        _letters = GlyphStore.Version;
        return isNew;
    }

    static void AddChanges(in Place place)
    {
        if (place.Canvas.Content.Changes.All.IsEmpty)
            return;
        var toPixels = ToPixels(place);
        foreach (var area in place.Canvas.Content.Changes.All)
            _changes.Add(Around(area, toPixels));
    }

    static void Draw(Rect part)
    {
        Gpu.Clip(part);
        Target.Clear(Color.Clear);
        foreach (var place in _places)
        {
            Matrix3x2.Invert(ToPixels(place), out var toCanvas);
            place.Canvas.Painter.Draw(_view, place.ToClip, Around(part, toCanvas));
        }
    }

    static void FindTiles()
    {
        _tiles.Begin(Screen.Width, Screen.Height);
        foreach (var place in _places)
        {
            var toPixels = ToPixels(place);
            foreach (ref readonly var entry in place.Canvas.Content.Entries)
                if (entry.Count > 0)
                    _tiles.Touch(Around(entry.Area, toPixels));
        }
        _tiles.End();
    }

    static Matrix3x2 ToPixels(in Place place)
    {
        var (clip, half) = (place.ToClip, new Vector2(Screen.Width, Screen.Height) / 2);
        return new Matrix3x2(clip.M11, clip.M12, clip.M21, clip.M22, clip.M41 + 1, clip.M42 + 1) * Matrix3x2.CreateScale(half);
    }

    /// <summary>In whole units, as pixels at the edges belong to it.</summary>
    static Rect Around(Rect area, in Matrix3x2 matrix)
    {
        var around = area.Transformed(matrix);
        return Rect.Between(new Vector2(MathF.Floor(around.X), MathF.Floor(around.Y)),
            new Vector2(MathF.Ceiling(around.Right), MathF.Ceiling(around.Top)));
    }
}
