using System.Reflection;

namespace Mirevo.Client.UI;

/// <summary>
/// Base of all windows. There is one instance per class: created when first shown, it can be hidden and shown again, and is destroyed when
/// closed.
/// </summary>
public abstract partial class UIMenu<T> : TemplateSingleton<T>, IUIMenu where T : UIMenu<T>
{
    static readonly UntilAttribute _until = typeof(T).GetCustomAttribute<UntilAttribute>() ?? new(Stay.Lobby);
    static readonly Type[] _owners = [.. typeof(T).GetCustomAttributes<WithAttribute>().Select(static with => with.Owner)];
    static readonly BarAttribute? _bar = typeof(T).GetCustomAttribute<BarAttribute>();

    /// <summary>Opens above all other windows.</summary>
    [Authored] protected bool _isPopup;

    /// <summary>Lowest first. Entries can be empty.</summary>
    [Authored] protected Canvas?[] _canvasList = [];

    /// <summary>Drawn by the UI camera.</summary>
    [Authored] protected bool _screenCameraMode = true;

    /// <summary>Atlases that stay loaded as long as the window exists.</summary>
    [Authored] protected string[] _atlasKeepList = [];

    /// <summary>Sound played whenever the window appears.</summary>
    public string OpenAudio = "";

    /// <summary>
    /// Whether the window's own node is active. Setting it to true creates the window if necessary.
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

    public UntilAttribute Until => _until;

    public IReadOnlyList<Type> Owners => _owners;

    public Canvas?[] CanvasList => _canvasList;

    /// <param name="parent">Parent for a new window; null for the common root of all windows.</param>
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

    /// <summary>Uses another template than the window's own.</summary>
    public static void ShowPopup(string resKey, bool useBundle)
    {
        if (HasInstance)
            Instance.Node.SetActive(true);
        else
            CreateInstance(resKey, useBundle);
        BringForward();
    }

    /// <summary>Destroys the window immediately.</summary>
    public void Close() => DestroyInstance();

    public void PushToFront() => UIPopupManager.Instance.PushToFront(this);

    /// <summary>Makes the window fill its parent.</summary>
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

    /// <summary>Called once, before the window first appears.</summary>
    protected virtual void OnInitialize() { }

    protected virtual void OnUninitialize() { }

    /// <summary>Called whenever the window appears.</summary>
    protected virtual void OnVisable() { }

    /// <summary>Called whenever the window disappears, including when it is closed.</summary>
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
        Node.WakeBelow(); // OnInitialize uses the controls, which in turn may need the window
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
        if (_bar != null)
            BarAttribute.Changed.Invoke(_bar, true);
        OnVisable();
    }

    protected override void HookDisable()
    {
        if (_isPopup && UIPopupManager.HasInstance)
            UIPopupManager.Instance.RemovePopup(this);
        UIMenuManager.CloseOf(typeof(T));
        if (_bar != null)
            BarAttribute.Changed.Invoke(_bar, false);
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
