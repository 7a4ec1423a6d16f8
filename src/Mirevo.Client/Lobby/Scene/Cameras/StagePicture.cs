namespace Mirevo.Client.Lobby;

/// <summary>
/// Shows what stands on a window's stage in <see cref="CityRoleCamera"/> as a picture among its controls, so that a figure can be in
/// front of other windows. Dragging turns the stage, a press makes the figure move.
/// </summary>
public class StagePicture : Component, IDrag, IPointerClick
{
    const string StageEnd = "_Plate";
    const float DegreesPerPixel = .4f, CanvasHeight = 750;

    /// <summary>Name of the camera, which is usually that of the window. The stage is called the same, with "_Plate".</summary>
    [Authored] string _stage = "";

    Target? _target;
    Camera? _camera;
    Vector2 _size;

    protected override void HookEnable()
    {
        _camera = CityRoleCamera.Instance?.GetCameraByName(_stage);
        if (_camera == null)
        {
            Log.Error($"CityRoleCamera has no camera '{_stage}', so its stage stays empty.");
            return;
        }
        CityRoleCamera.Instance!.SetCameraStatByName(_stage, true);
        CityRoleCamera.Instance.SetCameraStatByName(_stage + StageEnd, true);
    }

    protected override void HookDisable()
    {
        if (_camera != null)
        {
            _camera.Target = null;
            _camera.Node.SetActive(false);
        }
        if (Get<RawImage>() is { } picture)
            picture.Texture = null;
        _target.DestroyNow();
        (_target, _camera, _size) = (null, null, default);
    }

    protected override void HookLateUpdate()
    {
        if (_camera == null || _camera.IsDestroyed || Node is not RectNode rect)
            return;
        var size = rect.Rect.Size * (Screen.Height / CanvasHeight);
        if (size == _size || size.X < 1 || size.Y < 1)
            return;
        var old = _target;
        _size = size;
        _camera.Target = _target = new Target((int)size.X, (int)size.Y) { Name = _stage };
        if (Get<RawImage>() is { } picture)
            picture.Texture = _target;
        old.DestroyNow();
    }

    void IDrag.OnDrag(PointerEvent pointer)
    {
        if (Figures.FirstOrDefault() is { } figure)
            figure.LocalAngles += new Vector3(0, -pointer.Delta.X * DegreesPerPixel, 0);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.Dragging && Figures.FirstOrDefault() is { } figure && CBaseObjectDict.Get(figure) is CRoleObjectIDrop role)
            role.OnClick();
    }

    IEnumerable<Node> Figures =>
        CityRoleCamera.Instance?.GetCameraTransform(_stage + StageEnd).Children.Where(child => CBaseObjectDict.Get(child) != null) ?? [];
}
