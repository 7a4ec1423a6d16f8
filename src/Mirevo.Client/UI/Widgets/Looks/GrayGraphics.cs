namespace Mirevo.Client.UI;

/// <summary>Greys out pictures and texts, for anything locked, used up or unavailable. Grey by default.</summary>
public class GrayGraphics : Component
{
    static readonly PropertyId _brightness = "_Brightness";

    public bool mIsGray = true;

    /// <summary>Also turns everything visible below this node grey.</summary>
    public bool mIsChild;

    /// <summary>1 to 2.</summary>
    public float grayBrightness = 1;

    /// <summary>Other graphics that turn grey together with it.</summary>
    public List<Graphic?> WillGrayGraphics = [];

    readonly List<Graphic> _graphics = [];
    bool _isCollected;
    Material? _grayMat;

    public void SetGray(bool bIsGray)
    {
        if (mIsGray == bIsGray)
            return;
        mIsGray = bIsGray;
        Refresh();
    }

    /// <summary>Call this after adding or removing children.</summary>
    public void DysFreshGray()
    {
        _isCollected = false;
        Refresh();
    }

    /// <summary>What was hidden when it turned grey is collected now.</summary>
    protected override void HookEnable() => DysFreshGray();

    protected override void HookFreed()
    {
        Paint(null);
        _grayMat.DestroyNow();
    }

    void Refresh()
    {
        if (!_isCollected)
            Collect();
        Paint(mIsGray ? GrayMaterial() : null);
        _isCollected = mIsGray; // new children are found the next time it turns grey
    }

    void Collect()
    {
        _graphics.Clear();
        if (mIsChild)
            Node.GetAllBelow(_graphics);
        else
            Node.GetAll(_graphics);
    }

    Material? GrayMaterial()
    {
        if (_grayMat == null && ShaderLab.Find("UI/Default_Gray") is { } shader)
        {
            _grayMat = new Material(shader);
            _grayMat.SetKeyword("UI_GRAY", true);
        }
        _grayMat?.Set(_brightness, grayBrightness);
        return _grayMat;
    }

    void Paint(Material? material)
    {
        foreach (var graphic in _graphics)
            if (graphic != null)
                graphic.Material = material;
        foreach (var graphic in WillGrayGraphics)
            if (graphic != null)
                graphic.Material = material;
    }
}
