namespace Mirevo.Client.Lobby;

/// <summary>A plate of the interface that follows an object in the 3D world.</summary>
public abstract class UIHeadInfoBase : Component
{
    /// <summary>The object to follow; null if the plate doesn't move.</summary>
    protected Node? bo;

    /// <summary>Height above the object.</summary>
    protected float offentY;

    /// <summary>Position on the screen in pixels; Z is the distance from the camera.</summary>
    protected Vector3 screenPosition;

    /// <summary>The place of the plate in its parent.</summary>
    protected Vector2 anchoredPosition;

    bool _isInitialized;

    /// <summary>Called once, before the plate is first used.</summary>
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

    protected virtual void Initialize() { }

    /// <summary>Called every frame after the screen position was updated.</summary>
    protected abstract void OnUpdate();

    protected override void HookLateUpdate()
    {
        UpdatePos();
        OnUpdate();
    }

    /// <summary>Converts a pixel to a position in the parent.</summary>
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
