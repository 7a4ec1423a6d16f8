namespace Mirevo.Engine;

/// <summary>
/// All figures among controls, placed as on the window but in twice their size: slots shrink them, which makes their edges smooth.
/// Without a graphics card five of them cost more than all controls of a match, so there they are only drawn some times a second.
/// </summary>
static class FigurePicture
{
    /// <summary>Seconds that a pose stays. Such figures only breathe and sway.</summary>
    const double Pause = 1 / 16d;

    /// <summary>A larger window has edges that are fine enough.</summary>
    const int WidestDoubled = 2048;

    static readonly RoomyTarget _room = new("figures");
    static readonly List<FigureSlot> _shown = [];
    static double _drawnAt;
    static bool _isStale;

    /// <summary>In which all of <see cref="_shown"/> stand.</summary>
    static int _frame;

    /// <summary>The pixel of the window where the picture begins.</summary>
    static Vector2 _corner;

    /// <summary>Null while no figures have been drawn.</summary>
    public static Target? Texture => _room.Current;

    /// <summary>Another number whenever <see cref="Find"/> has other answers.</summary>
    public static int Version { get; private set; }

    static int Scale => Screen.Width > WidestDoubled ? 1 : 2;

    /// <summary>Where the picture has a pixel of the window, in shares of its size.</summary>
    public static Vector2 Find(Vector2 pixel) =>
        Texture is { } picture ? Scale * (pixel - _corner) / new Vector2(picture.Width, picture.Height) : default;

    /// <summary>To be called by each slot before each frame.</summary>
    /// <param name="isNew">Its figures can't wait for their next pose.</param>
    public static void Show(FigureSlot slot, bool isNew)
    {
        if (!Gpu.IsOpen)
            return; // nobody would take it off the list
        if (_frame != Time.Frame)
            _shown.Clear(); // not every frame has a picture
        _frame = Time.Frame;
        _shown.Add(slot);
        _isStale |= isNew || Texture == null;
    }

    public static void Refresh()
    {
        var isDue = !Gpu.IsSoftware || Math.Abs(Time.Real - _drawnAt) > Pause && !Quality.WorldWaits;
        if (_shown.Count > 0 && _frame == Time.Frame && (_isStale || isDue))
            Draw();
        else if (_shown.Count == 0)
            _room.FreeUnused();
        _shown.Clear();
    }

    static void Draw()
    {
        (_isStale, _drawnAt) = (false, Time.Real);
        var window = new Vector2(Screen.Width, Screen.Height);
        var all = _shown[0].Place;
        foreach (var slot in _shown)
            all = all.Joined(slot.Place);
        Target.Use(Fit(all.Clipped(new Rect(default, window))));
        Gpu.SetArea(new Rect(-Scale * _corner, Scale * window), clipped: false);
        Clip(all);
        Target.Clear(Color.Clear);
        foreach (var slot in _shown)
        {
            Clip(slot.Place);
            slot.Draw(Scale * Screen.Width, Scale * Screen.Height);
        }
        Gpu.SetArea(new Rect(0, 0, Screen.Width, Screen.Height), clipped: false);
    }

    static Target Fit(Rect pixels)
    {
        var before = (Texture, _corner);
        _corner = pixels.Min;
        var picture = _room.Fit(Scale * pixels.Size);
        if ((picture, _corner) != before)
            Version++;
        foreach (var slot in _shown)
            slot.Follow(Version);
        return picture;
    }

    static void Clip(Rect pixels) => Gpu.Clip(new Rect(Scale * (pixels.Min - _corner), Scale * pixels.Size));
}
