namespace Mirevo.Engine;

/// <summary>
/// All figures among controls, each in its place on the window but in twice its size: slots shrink them, which makes their edges smooth.
/// Without a graphics card five of them cost more than all controls of a match, so there they are only drawn some times a second.
/// </summary>
static class FigurePicture
{
    /// <summary>Seconds that a pose stays. Such figures only breathe and sway.</summary>
    const double Pause = 1 / 16d;

    /// <summary>A larger window has edges that are fine enough.</summary>
    const int WidestDoubled = 2048;

    static readonly List<FigureSlot> shown = [];
    static Target? picture;
    static double drawnAt;
    static bool isStale;

    /// <summary>In which all of <see cref="shown"/> stand.</summary>
    static int frame;

    /// <summary>Another one after the window has changed its size.</summary>
    public static Target Texture
    {
        get
        {
            var (width, height) = (Scale * Screen.Width, Scale * Screen.Height);
            if (picture != null && (picture.Width, picture.Height) == (width, height))
                return picture;
            picture.DestroyNow();
            isStale = true;
            return picture = new Target(width, height) { Name = "figures" };
        }
    }

    static int Scale => Screen.Width > WidestDoubled ? 1 : 2;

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
        isStale |= isNew;
    }

    public static void Refresh()
    {
        var isDue = !Gpu.IsSoftware || Math.Abs(Time.Real - drawnAt) > Pause && !Quality.WorldWaits;
        if (shown.Count > 0 && frame == Time.Frame && (isStale || isDue))
            Draw();
        shown.Clear();
    }

    static void Draw()
    {
        Target.Use(Texture);
        (isStale, drawnAt) = (false, Time.Real);
        var all = shown[0].Place;
        foreach (var slot in shown)
            all = all.Joined(slot.Place);
        Clip(all);
        Target.Clear(Color.Clear);
        foreach (var slot in shown)
        {
            Clip(slot.Place);
            slot.Draw();
        }
        Gpu.SetArea(new Rect(0, 0, Screen.Width, Screen.Height), clipped: false);
    }

    static void Clip(Rect pixels) => Gpu.Clip(new Rect(Scale * pixels.Min, Scale * pixels.Size));
}
