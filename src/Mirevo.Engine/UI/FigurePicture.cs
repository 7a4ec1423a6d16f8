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

    static readonly RoomyTarget room = new("figures");
    static readonly List<FigureSlot> shown = [];
    static double drawnAt;
    static bool isStale;

    /// <summary>In which all of <see cref="shown"/> stand.</summary>
    static int frame;

    /// <summary>The pixel of the window where the picture begins.</summary>
    static Vector2 corner;

    /// <summary>Null while no figures have been drawn.</summary>
    public static Target? Texture => room.Current;

    /// <summary>Another number whenever <see cref="Find"/> has other answers.</summary>
    public static int Version { get; private set; }

    static int Scale => Screen.Width > WidestDoubled ? 1 : 2;

    /// <summary>Where the picture has a pixel of the window, in shares of its size.</summary>
    public static Vector2 Find(Vector2 pixel) =>
        Texture is { } picture ? Scale * (pixel - corner) / new Vector2(picture.Width, picture.Height) : default;

    /// <summary>To be called by each slot before each frame.</summary>
    /// <param name="isNew">Its figures can't wait for their next pose.</param>
    public static void Show(FigureSlot slot, bool isNew)
    {
        if (!Gpu.IsOpen)
            return; // nobody would take it off the list
        if (frame != Time.Frame)
            shown.Clear(); // not every frame has a picture
        frame = Time.Frame;
        shown.Add(slot);
        isStale |= isNew || Texture == null;
    }

    public static void Refresh()
    {
        var isDue = !Gpu.IsSoftware || Math.Abs(Time.Real - drawnAt) > Pause && !Quality.WorldWaits;
        if (shown.Count > 0 && frame == Time.Frame && (isStale || isDue))
            Draw();
        else if (shown.Count == 0)
            room.FreeUnused();
        shown.Clear();
    }

    static void Draw()
    {
        (isStale, drawnAt) = (false, Time.Real);
        var window = new Vector2(Screen.Width, Screen.Height);
        var all = shown[0].Place;
        foreach (var slot in shown)
            all = all.Joined(slot.Place);
        Target.Use(Fit(all.Clipped(new Rect(default, window))));
        Gpu.SetArea(new Rect(-Scale * corner, Scale * window), clipped: false);
        Clip(all);
        Target.Clear(Color.Clear);
        foreach (var slot in shown)
        {
            Clip(slot.Place);
            slot.Draw(Scale * Screen.Width, Scale * Screen.Height);
        }
        Gpu.SetArea(new Rect(0, 0, Screen.Width, Screen.Height), clipped: false);
    }

    static Target Fit(Rect pixels)
    {
        var before = (Texture, corner);
        corner = pixels.Min;
        var picture = room.Fit(Scale * pixels.Size);
        if ((picture, corner) != before)
            Version++;
        foreach (var slot in shown)
            slot.Follow(Version);
        return picture;
    }

    static void Clip(Rect pixels) => Gpu.Clip(new Rect(Scale * (pixels.Min - corner), Scale * pixels.Size));
}
