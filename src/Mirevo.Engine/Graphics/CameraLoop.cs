namespace Mirevo.Engine;

/// <summary>
/// Draws the frame: all enabled cameras in their order, then what lies over them. Cameras with perspective share a picture of
/// their own size, so that the 3D world may be coarser or finer than the window while canvases stay sharp.
/// </summary>
static class CameraLoop
{
    static readonly DrawView overlay = new();
    static readonly List<Camera> cameras = [];
    static readonly PropertyId time = "_Time";
    static Target? stage;

    /// <summary>Whether the stage holds something that the window has not got yet.</summary>
    static bool isWaiting;

    public static void Draw()
    {
        if (!Gpu.IsOpen) return; // frames may also run beside the window, as in tests
        Gpu.ResetCounts();
        Shader.SetGlobal(time, new Vector4(Time.UnscaledNow % 3600));
        Target.UseScreen();
        Target.Clear(Color.Black);

        cameras.Clear();
        foreach (var camera in Camera.All) cameras.Add(camera); // drawing may switch cameras
        var windowIsBegun = false;
        foreach (var camera in cameras)
        {
            if (camera.Target != null) camera.DrawInto(camera.Target);
            else if (!camera.Orthographic && Surfaces.IsSceneCovered) continue;
            else if (camera.Orthographic || windowIsBegun)
            {
                ShowStage();
                windowIsBegun = true;
                camera.DrawInto(null);
            }
            else camera.DrawInto(BeginStage());
        }
        ShowStage();

        Target.UseScreen();
        overlay.Begin(null, Screen.Width, Screen.Height, Matrix4x4.Identity, Lighting.None);
        DrawList.Overlay.Draw(overlay, layers: -1);
        Renderer.TellSeen();
    }

    static Target BeginStage()
    {
        if (isWaiting) return stage!;
        isWaiting = true;
        var share = Quality.SceneHeight(Screen.Height) / (float)Screen.Height;
        var (width, height) = (Math.Max(1, (int)MathF.Round(Screen.Width * share)), Math.Max(1, (int)MathF.Round(Screen.Height * share)));
        if (stage == null || (stage.Width, stage.Height) != (width, height))
        {
            stage.DestroyNow();
            stage = new Target(width, height) { Name = "stage" };
        }
        Target.Use(stage);
        Target.Clear(Color.Black);
        return stage;
    }

    static void ShowStage()
    {
        if (!isWaiting) return;
        isWaiting = false;
        stage!.CopyTo(null);
    }
}
