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

    static readonly DrawView _overlay = new();
    static readonly List<Camera> _cameras = [];
    static readonly PropertyId _time = "_Time";
    static Target? _stage;

    /// <summary>The stage in another size, while it takes its memory.</summary>
    static Target? _nextStage;
    static Vector2 _stageWindow;

    /// <summary>The stage holds something that the window has not got yet.</summary>
    static bool _isWaiting;

    /// <summary>Nothing of the last frame is left in the window.</summary>
    static bool _isFilled;
    static int _drawn = -1;

    /// <summary>Real time of the last look at whether there is something to draw.</summary>
    static double _lastLook;

    /// <summary>How the world was seen in the last picture, and whether this one shows it anew.</summary>
    static int _worldSeen;
    static bool _isWorldNew;

    /// <summary>The last picture shows something that may be gone without a trace: effects, or what lay over all windows.</summary>
    static bool _isPassing;

    /// <summary>How many frames share a picture.</summary>
    public static int FramesPerPicture { get; set; } = 1;

    /// <summary>There is a picture of this frame.</summary>
    public static bool HasDrawn => _drawn == Time.Frame;

    static bool IsOverlaid => DebugGui.IsShown || Surfaces.Sorted is [.., { IsOverlay: true }];

    /// <summary>Draws a picture of this frame, unless the window shows the same already.</summary>
    public static void DrawIfDue()
    {
        if (Time.Frame % FramesPerPicture != 0 || Pace.IsHurried && Time.Real - _lastLook < HurriedGap)
            return;
        _lastLook = Time.Real;
        Draw(isWanted: false);
    }

    /// <summary>The window has lost its picture.</summary>
    public static void Forget() => _worldSeen = 0;

    /// <param name="isWanted">Also if nothing has changed.</param>
    public static void Draw(bool isWanted = true)
    {
        if (!Gpu.IsOpen || HasDrawn)
            return; // frames may also run beside the window, as in tests
        _drawn = Time.Frame;
        Gpu.FreeLost();
        Gpu.ResetCounts();
        Shader.SetGlobal(_time, new Vector4((float)(Time.UnscaledNow % 3600)));
        _isFilled = false;
        var wasPassing = _isPassing;
        _isPassing = true;
        FigurePicture.Refresh();
        FigureLayer.FreeUnused();
        Camera.GetAll(_cameras); // a copy: drawing may switch cameras
        var worldStays = !FindWorld() && Quality.WorldRests && !isWanted;
        for (var i = 0; i < _cameras.Count; i++)
        {
            var camera = _cameras[i];
            if (camera.Target != null)
                camera.DrawInto(camera.Target);
            else if (IsOnStage(camera) && !_isFilled)
                DrawWorld(i, worldStays);
            else if (i < _cameras.Count - 1 || _isFilled || !WindowPicture.CanShow(camera))
                DrawIntoWindow(camera);
            else if (WindowPicture.Refresh() || _isWorldNew || isWanted || IsOverlaid || wasPassing && !WindowPicture.HasMore)
            {
                ShowStage();
                FillWindow();
                WindowPicture.Show();
                _isPassing = IsOverlaid || WindowPicture.HasMore;
            }
            else
            {
                (_drawn, _isWaiting, _isPassing) = (-1, false, wasPassing);
                return;
            }
        }
        ShowStage();
        FillWindow();

        _overlay.Begin(null, Screen.Width, Screen.Height, Matrix4x4.Identity, Lighting.None);
        DrawList.Overlay.Draw(_overlay, layers: -1);
        DebugGui.Draw();
    }

    /// <returns>Whether it is seen in another way than in the last picture.</returns>
    static bool FindWorld()
    {
        var seen = new HashCode();
        seen.Add(Surfaces.IsSceneCovered);
        seen.Add(SceneCover.Rows);
        seen.Add(Quality.SceneHeight(Screen.Height));
        foreach (var camera in _cameras)
        {
            if (!IsOnStage(camera))
                continue;
            seen.Add(camera);
            seen.Add(camera.Matrix);
        }
        var now = seen.ToHashCode();
        _isWorldNew = now != _worldSeen || FxPlayer.Shake > 0;
        _worldSeen = now;
        return _isWorldNew;
    }

    /// <param name="stays">The stage still holds the right picture.</param>
    static void DrawWorld(int index, bool stays)
    {
        if (Surfaces.IsSceneCovered)
            return;
        if (IsCovered(index))
        {
            _cameras[index].ForgetScenery();
            return;
        }
        if (stays)
        {
            _isWaiting = true;
            return;
        }
        _isWorldNew = true;
        _cameras[index].DrawInto(StageFor(_cameras[index]));
    }

    static void DrawIntoWindow(Camera camera)
    {
        ShowStage();
        if (!camera.FillsTarget)
            FillWindow();
        _isFilled = true;
        camera.DrawInto(null);
    }

    /// <summary>Whether the next camera on the stage leaves nothing of this one's picture.</summary>
    static bool IsCovered(int index)
    {
        for (var next = index + 1; next < _cameras.Count; next++)
            if (_cameras[next].Target == null)
                return IsOnStage(_cameras[next]) && _cameras[next].FillsTarget;
        return false;
    }

    static bool IsOnStage(Camera camera) => camera.Target == null && !camera.Orthographic;

    static Target StageFor(Camera camera)
    {
        if (_isWaiting)
            return _stage!;
        _isWaiting = true;
        var share = Quality.SceneHeight(Screen.Height) / (float)Screen.Height;
        var (width, height) = (Math.Max(1, (int)MathF.Round(Screen.Width * share)), Math.Max(1, (int)MathF.Round(Screen.Height * share)));
        if (_stage == null || (_stage.Width, _stage.Height) != (width, height))
            _stage = NextStage(width, height);
        else
            ForgetNextStage(); // in case the old size is wanted again
        _stage.UnseenRows = FxPlayer.Shake > 0 ? 0 : SceneCover.Rows * _stage.Height / Screen.Height;
        if (camera.FillsTarget)
            return _stage;
        Target.Use(_stage);
        Target.Clear(Color.Black);
        return _stage;
    }

    /// <summary>The old one shows the world a little longer, unless the window has another shape now.</summary>
    static Target NextStage(int width, int height)
    {
        if (_nextStage == null || (_nextStage.Width, _nextStage.Height) != (width, height))
        {
            ForgetNextStage();
            _nextStage = new Target(width, height) { Name = "stage" };
        }
        var window = new Vector2(Screen.Width, Screen.Height);
        if (_stage != null && _stageWindow == window && !_nextStage.TakeMemory())
            return _stage;
        _stage.DestroyNow();
        (var made, _nextStage, _stageWindow) = (_nextStage, null, window);
        return made;
    }

    static void ForgetNextStage()
    {
        _nextStage.DestroyNow();
        _nextStage = null;
    }

    static void ShowStage()
    {
        if (!_isWaiting)
            return;
        (_isWaiting, _isFilled) = (false, true);
        Gpu.SkipRows(_stage!.UnseenRows * Screen.Height / _stage.Height);
        _stage.CopyTo(null, ShakeNow(_stage.Height / CellsHigh));
        Gpu.SetArea(new Rect(0, 0, Screen.Width, Screen.Height), clipped: false);
    }

    static void FillWindow()
    {
        Target.UseScreen();
        if (!_isFilled)
            Target.Clear(Color.Black);
        _isFilled = true;
    }

    /// <summary>In pixels of the stage, another way each frame.</summary>
    static Vector2 ShakeNow(float pixelsPerCell)
        => FxPlayer.Shake > 0 ? Rand.Shared.InCircle() * (FxPlayer.Shake * pixelsPerCell) : default;
}
