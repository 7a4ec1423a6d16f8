namespace Mirevo.Engine;

/// <summary>
/// What all windows look like together, without the scene behind them. Only where something has changed they are drawn again: without a
/// graphics card pixels are what costs time.
/// </summary>
static class WindowPicture
{
    readonly record struct Place(Canvas Canvas, Matrix4x4 ToClip);

    static readonly DrawView view = new();
    static readonly List<Place> places = [];
    static readonly Patches changes = new();
    static readonly PictureTiles tiles = new();
    static readonly Material material = new(ShaderList.Laid);
    static Target? picture;
    static int layers;

    /// <summary>The state of <see cref="GlyphStore"/> that it shows.</summary>
    static uint letters;

    /// <summary>There are effects behind the windows.</summary>
    public static bool HasMore { get; private set; }

    /// <summary>Whether it pays to keep what the camera sees, and nothing lies between windows or above them.</summary>
    public static bool CanShow(Camera camera)
    {
        if (!Gpu.IsSoftware || !camera.ShowsAllPlainly)
            return false;
        view.Begin(camera, Screen.Width, Screen.Height, camera.Matrix, Lighting.None);
        layers = camera.LayerMask;
        var isLast = DrawList.World.EndsWithCanvases(view, layers, out var hasMore);
        HasMore = hasMore;
        return isLast;
    }

    /// <summary>Brings it up to date. <see cref="CanShow"/> comes first.</summary>
    /// <returns>Whether anything has changed.</returns>
    public static bool Refresh()
    {
        changes.Clear();
        if (FindChanges())
        {
            changes.Clear();
            changes.Add(new Rect(0, 0, Screen.Width, Screen.Height));
        }
        if (changes.All.IsEmpty)
            return HasMore && !Quality.WorldWaits;
        Target.Use(picture);
        foreach (var part in changes.All)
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
            DrawList.World.Draw(view, layers, DrawPart.AllButCanvases);
        }
        tiles.Draw(material);
    }

    static void Free()
    {
        picture.DestroyNow();
        picture = null;
        places.Clear();
    }

    /// <returns>Whether all of it has to be drawn again.</returns>
    static bool FindChanges()
    {
        var isNew = picture == null || (picture.Width, picture.Height) != (Screen.Width, Screen.Height);
        if (isNew)
        {
            Free();
            material.Texture = picture =
                new Target(Screen.Width, Screen.Height, depth: false) { Name = "windows", Filter = TextureFilter.Nearest };
        }
        var count = 0;
        foreach (var canvas in Surfaces.Sorted)
        {
            if ((layers & 1 << canvas.Node.Layer) == 0 || !((IDrawn)canvas).IsSeenBy(view))
                continue;
            canvas.Painter.Refresh();
            canvas.TellOpened();
            var place = new Place(canvas, canvas.ToClip(view));
            if (count == places.Count)
                places.Add(default);
            if (places[count] == place)
                AddChanges(place);
            else
                isNew = true;
            places[count++] = place;
            canvas.Content.Changes.Clear();
        }
        isNew |= count < places.Count;
        places.RemoveRange(count, places.Count - count);
        GlyphStore.DrawWaiting();
        isNew |= letters != GlyphStore.Version;
        letters = GlyphStore.Version;
        return isNew;
    }

    static void AddChanges(in Place place)
    {
        if (place.Canvas.Content.Changes.All.IsEmpty)
            return;
        var toPixels = ToPixels(place);
        foreach (var area in place.Canvas.Content.Changes.All)
            changes.Add(Around(area, toPixels));
    }

    static void Draw(Rect part)
    {
        Gpu.Clip(part);
        Target.Clear(Color.Clear);
        foreach (var place in places)
        {
            Matrix3x2.Invert(ToPixels(place), out var toCanvas);
            place.Canvas.Painter.Draw(view, place.ToClip, Around(part, toCanvas));
        }
    }

    static void FindTiles()
    {
        tiles.Begin(Screen.Width, Screen.Height);
        foreach (var place in places)
        {
            var toPixels = ToPixels(place);
            foreach (ref readonly var entry in place.Canvas.Content.Entries)
                if (entry.Count > 0)
                    tiles.Touch(Around(entry.Area, toPixels));
        }
        tiles.End();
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
