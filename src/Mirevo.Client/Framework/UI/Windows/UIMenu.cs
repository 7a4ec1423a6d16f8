namespace Mirevo.Client.Framework;

/// <summary>
/// Base of all windows. One lives at a time: it is made when it is first shown, may be hidden and shown again, and ends when it
/// is closed.
/// </summary>
public abstract partial class UIMenu<T> : TemplateSingleton<T>, IUIMenu where T : UIMenu<T>
{
    /// <summary>Stacked above whatever else is open.</summary>
    [Authored] protected bool _isPopup;

    /// <summary>Lowest first; places may be empty.</summary>
    [Authored] protected Canvas?[] _canvasList = [];

    /// <summary>Drawn by the camera of the interface.</summary>
    [Authored] protected bool _screenCameraMode = true;

    /// <summary>Atlases that stay loaded while the window lives.</summary>
    [Authored] protected string[] _atlasKeepList = [];

    /// <summary>Heard each time the window appears.</summary>
    public string OpenAudio = "";

    /// <summary>
    /// Whether the window is switched on, wherever it hangs. Setting it makes a missing window, but hides none that is not there.
    /// </summary>
    public static bool IsVisable
    {
        get => HasInstance && Instance.Node.ActiveSelf;
        set
        {
            if (HasInstance)
                Instance.Node.SetActive(value);
            else if (value)
                CreateInstance();
        }
    }

    public bool IsPopup => _isPopup;

    public Canvas?[] CanvasList => _canvasList;

    /// <param name="parent">Where a missing window is made; none means among the other windows.</param>
    public static void ShowPopup(Node? parent = null)
    {
        if (HasInstance)
            Instance.Node.SetActive(true);
        else if (parent != null)
            CreateInstance(parent);
        else
            CreateInstance();
        BringForward();
    }

    /// <summary>The same with another template than the window's own.</summary>
    public static void ShowPopup(string resKey, bool useBundle)
    {
        if (HasInstance)
            Instance.Node.SetActive(true);
        else
            CreateInstance(resKey, useBundle);
        BringForward();
    }

    /// <summary>At once, with everything on it.</summary>
    public void Close() => DestroyInstance();

    public void PushToFront() => UIPopupManager.Instance.PushToFront(this);

    /// <summary>Fills its parent.</summary>
    public void AdjustToContainer()
    {
        if (Node is not RectNode { Parent: not null } rect)
            return;
        rect.Pivot = new Vector2(.5f);
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        (rect.OffsetMin, rect.OffsetMax) = (Vector2.Zero, Vector2.Zero);
        rect.LocalPosition = Vector3.Zero;
    }

    public void SetCamera(Camera? camera)
    {
        if (camera == null)
            return;
        foreach (var canvas in _canvasList)
            if (canvas != null)
                (canvas.Mode, canvas.Camera) = (CanvasMode.Camera, camera);
    }

    /// <summary>Once, before the window is first seen.</summary>
    protected virtual void OnInitialize() { }

    protected virtual void OnUninitialize() { }

    /// <summary>Each time it appears.</summary>
    protected virtual void OnVisable() { }

    /// <summary>Each time it disappears, also for good.</summary>
    protected virtual void OnInvisable() { }

    /// <inheritdoc/>
    public virtual void OnAttach(object attachUI, object? param) { }

    protected sealed override void Initialize()
    {
        UIMenuManager.Add(this);
        if (_atlasKeepList.Length > 0)
            UIAtlasManager.Instance.AddWhiteList(_atlasKeepList);
        if (_screenCameraMode)
            JoinCamera();
        Node.WakeBelow(); // set-up code uses the controls, and they may ask for the window
        OnInitialize();
    }

    protected sealed override void Uninitialize()
    {
        OnUninitialize();
        foreach (var canvas in _canvasList)
            if (canvas != null)
                canvas.Camera = null;
        if (_atlasKeepList.Length > 0)
            UIAtlasManager.Instance.RemoveWhiteList(_atlasKeepList);
        UIMenuManager.Remove(this);
    }

    protected override void HookEnable()
    {
        if (_isPopup)
            UIPopupManager.Instance.AddPopup(this);
        if (!string.IsNullOrEmpty(OpenAudio) && AudioManager.HasInstance)
            AudioManager.Instance.PlaySound(OpenAudio, AudioManager.Instance.AudioListenerNode, 1, AudioGroupType.Effect);
        OnVisable();
    }

    protected override void HookDisable()
    {
        if (_isPopup && UIPopupManager.HasInstance)
            UIPopupManager.Instance.RemovePopup(this);
        OnInvisable();
    }

    static void BringForward()
    {
        if (HasInstance)
            Instance.PushToFront();
    }

    void JoinCamera()
    {
        foreach (var canvas in _canvasList)
            if (canvas != null)
                (canvas.Mode, canvas.Camera, canvas.PlaneDistance) = (CanvasMode.Camera, UISystem.Instance?.Camera_, -canvas.SortOrder);
    }
}
