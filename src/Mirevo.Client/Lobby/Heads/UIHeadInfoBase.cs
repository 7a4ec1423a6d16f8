namespace Mirevo.Client.Lobby;

/// <summary>A plate of the interface that keeps to something in the 3D world.</summary>
public abstract class UIHeadInfoBase : Component
{
    /// <summary>What it follows; null for a plate that stays where it is.</summary>
    protected Node? bo;

    /// <summary>Height over it.</summary>
    protected float offentY;

    /// <summary>Where that is on the screen, in pixels; Z is the distance from the camera.</summary>
    protected Vector3 screenPosition;

    /// <summary>The place of the plate in its parent.</summary>
    protected Vector2 anchoredPosition;

    bool _isInitialized;

    protected UILink Links => field ??= Node.GetOrAdd<UILink>();

    /// <summary>Once, before the plate is first used.</summary>
    public void Wake()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        Initialize();
    }

    public void Set(Node? bo, float offentY)
    {
        (this.bo, this.offentY) = (bo, offentY);
        UpdatePos();
    }

    public void Clear()
    {
        bo = null;
        SetShow(false);
    }

    public void SetShow(bool show) => Node.SetActive(show);

    protected abstract void Initialize();

    /// <summary>Each frame, once the screen position is right.</summary>
    protected abstract void OnUpdate();

    protected override void HookLateUpdate()
    {
        UpdatePos();
        OnUpdate();
    }

    /// <summary>The place in the parent that lies under a pixel.</summary>
    protected Vector2 LocalOf(Vector2 pixel)
    {
        if (Node.Parent is not { } area || UISystem.Instance?.Camera_ is not { } camera)
            return anchoredPosition;
        var local = area.PointToLocal(camera.ScreenToWorld(new Vector3(pixel, 0)));
        return new Vector2(local.X, local.Y);
    }

    protected void MoveTo(Vector2 place) => Node.LocalPosition = new Vector3(place, 0);

    void UpdatePos()
    {
        if (bo == null || !CityRoleCamera.HasInstance || CityRoleCamera.Instance.FigureCamera is not { } camera)
            return;
        screenPosition = camera.WorldToScreen(bo.Position + new Vector3(0, offentY, 0));
    }
}
