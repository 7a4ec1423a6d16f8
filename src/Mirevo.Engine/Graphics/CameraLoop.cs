namespace Mirevo.Engine;

/// <summary>
/// Draws the frame: all enabled cameras in their order, then what lies over them. Cameras with perspective share a picture of
/// their own size, so that the 3D world may be coarser or finer than the window while canvases stay sharp.
/// </summary>
static class CameraLoop
{
    /// <summary>Cells of the board that the picture is about as high as: effects measure their shaking in cells.</summary>
    const float CellsHigh = 14;

    /// <summary>Seconds between two pictures while frames hurry: most of the time is left for the work.</summary>
    const double HurriedGap = .1;

    static readonly DrawView overlay = new();
    static readonly List<Camera> cameras = [];
    static readonly PropertyId time = "_Time";
    static Target? stage;

    /// <summary>The stage in another size, while it takes its memory.</summary>
    static Target? nextStage;
    static Vector2 stageWindow;

    /// <summary>The stage holds something that the window has not got yet.</summary>
    static bool isWaiting;

    /// <summary>Nothing of the last frame is left in the window.</summary>
    static bool isFilled;
    static int drawn = -1;

    /// <summary>Real time of the last look at whether there is something to draw.</summary>
    static double lastLook;

    /// <summary>How the world was seen in the last picture, and whether this one shows it anew.</summary>
    static int worldSeen;
    static bool isWorldNew;

    /// <summary>The last picture shows something that may be gone without a trace: effects, or what lay over all windows.</summary>
    static bool isPassing;

    /// <summary>How many frames share a picture.</summary>
    public static int FramesPerPicture { get; set; } = 1;

    /// <summary>There is a picture of this frame.</summary>
    public static bool HasDrawn => drawn == Time.Frame;

    static bool IsOverlaid => DebugGui.IsShown || Surfaces.Sorted is [.., { IsOverlay: true }];

    /// <summary>Draws a picture of this frame, unless the window shows the same already.</summary>
    public static void DrawIfDue()
    {
        if (Time.Frame % FramesPerPicture != 0 || Pace.IsHurried && Time.Real - lastLook < HurriedGap)
            return;
        lastLook = Time.Real;
        Draw(isWanted: false);
    }

    /// <summary>The window has lost its picture.</summary>
    public static void Forget() => worldSeen = 0;

    /// <param name="isWanted">Also if nothing has changed.</param>
    public static void Draw(bool isWanted = true)
    {
        if (!Gpu.IsOpen || HasDrawn)
            return; // frames may also run beside the window, as in tests
        drawn = Time.Frame;
        Gpu.FreeLost();
        Gpu.ResetCounts();
        Shader.SetGlobal(time, new Vector4(Time.UnscaledNow % 3600));
        isFilled = false;
        var wasPassing = isPassing;
        isPassing = true;
        FigurePicture.Refresh();
        FigureLayer.FreeUnused();
        Camera.GetAll(cameras); // a copy: drawing may switch cameras
        var worldStays = !FindWorld() && Quality.WorldRests && !isWanted;
        for (var i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            if (camera.Target != null)
                camera.DrawInto(camera.Target);
            else if (IsOnStage(camera) && !isFilled)
                DrawWorld(i, worldStays);
            else if (i < cameras.Count - 1 || isFilled || !WindowPicture.CanShow(camera))
                DrawIntoWindow(camera);
            else if (WindowPicture.Refresh() || isWorldNew || isWanted || IsOverlaid || wasPassing && !WindowPicture.HasMore)
            {
                ShowStage();
                FillWindow();
                WindowPicture.Show();
                isPassing = IsOverlaid || WindowPicture.HasMore;
            }
            else
            {
                (drawn, isWaiting, isPassing) = (-1, false, wasPassing);
                return;
            }
        }
        ShowStage();
        FillWindow();

        overlay.Begin(null, Screen.Width, Screen.Height, Matrix4x4.Identity, Lighting.None);
        DrawList.Overlay.Draw(overlay, layers: -1);
        DebugGui.Draw();
    }

    /// <returns>Whether it is seen in another way than in the last picture.</returns>
    static bool FindWorld()
    {
        var seen = new HashCode();
        seen.Add(Surfaces.IsSceneCovered);
        seen.Add(SceneCover.Rows);
        seen.Add(Quality.SceneHeight(Screen.Height));
        foreach (var camera in cameras)
        {
            if (!IsOnStage(camera))
                continue;
            seen.Add(camera);
            seen.Add(camera.Matrix);
        }
        var now = seen.ToHashCode();
        isWorldNew = now != worldSeen || FxPlayer.Shake > 0;
        worldSeen = now;
        return isWorldNew;
    }

    /// <param name="stays">The stage still holds the right picture.</param>
    static void DrawWorld(int index, bool stays)
    {
        if (Surfaces.IsSceneCovered)
            return;
        if (IsCovered(index))
        {
            cameras[index].ForgetScenery();
            return;
        }
        if (stays)
        {
            isWaiting = true;
            return;
        }
        isWorldNew = true;
        cameras[index].DrawInto(StageFor(cameras[index]));
    }

    static void DrawIntoWindow(Camera camera)
    {
        ShowStage();
        if (!camera.FillsTarget)
            FillWindow();
        isFilled = true;
        camera.DrawInto(null);
    }

    /// <summary>Whether the next camera on the stage leaves nothing of this one's picture.</summary>
    static bool IsCovered(int index)
    {
        for (var next = index + 1; next < cameras.Count; next++)
            if (cameras[next].Target == null)
                return IsOnStage(cameras[next]) && cameras[next].FillsTarget;
        return false;
    }

    static bool IsOnStage(Camera camera) => camera.Target == null && !camera.Orthographic;

    static Target StageFor(Camera camera)
    {
        if (isWaiting)
            return stage!;
        isWaiting = true;
        var share = Quality.SceneHeight(Screen.Height) / (float)Screen.Height;
        var (width, height) = (Math.Max(1, (int)MathF.Round(Screen.Width * share)), Math.Max(1, (int)MathF.Round(Screen.Height * share)));
        if (stage == null || (stage.Width, stage.Height) != (width, height))
            stage = NextStage(width, height);
        else
            ForgetNextStage(); // in case the old size is wanted again
        stage.UnseenRows = FxPlayer.Shake > 0 ? 0 : SceneCover.Rows * stage.Height / Screen.Height;
        if (camera.FillsTarget)
            return stage;
        Target.Use(stage);
        Target.Clear(Color.Black);
        return stage;
    }

    /// <summary>The old one shows the world a little longer, unless the window has another shape now.</summary>
    static Target NextStage(int width, int height)
    {
        if (nextStage == null || (nextStage.Width, nextStage.Height) != (width, height))
        {
            ForgetNextStage();
            nextStage = new Target(width, height) { Name = "stage" };
        }
        var window = new Vector2(Screen.Width, Screen.Height);
        if (stage != null && stageWindow == window && !nextStage.TakeMemory())
            return stage;
        stage.DestroyNow();
        (var made, nextStage, stageWindow) = (nextStage, null, window);
        return made;
    }

    static void ForgetNextStage()
    {
        nextStage.DestroyNow();
        nextStage = null;
    }

    static void ShowStage()
    {
        if (!isWaiting)
            return;
        (isWaiting, isFilled) = (false, true);
        Gpu.SkipRows(stage!.UnseenRows * Screen.Height / stage.Height);
        stage.CopyTo(null, ShakeNow(stage.Height / CellsHigh));
        Gpu.SetArea(new Rect(0, 0, Screen.Width, Screen.Height), clipped: false);
    }

    static void FillWindow()
    {
        Target.UseScreen();
        if (!isFilled)
            Target.Clear(Color.Black);
        isFilled = true;
    }

    /// <summary>In pixels of the stage, another way each frame.</summary>
    static Vector2 ShakeNow(float pixelsPerCell)
        => FxPlayer.Shake > 0 ? Rand.Shared.InCircle() * (FxPlayer.Shake * pixelsPerCell) : default;
}
