namespace Mirevo.Client.Framework;

/// <summary>Greys out pictures and texts, for anything locked, used up or unavailable. Grey by default.</summary>
public class GrayGraphics : Component
{
    static readonly PropertyId brightness = "_Brightness";

    [Authored] bool mIsGray = true;

    /// <summary>Everything below that is seen turns grey, too.</summary>
    [Authored] bool mIsChild;

    /// <summary>1 to 2.</summary>
    [Authored] float grayBrightness = 1;

    /// <summary>Others that go with it, wherever they are.</summary>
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

    /// <summary>Children have come or gone.</summary>
    public void DysFreshGray()
    {
        _isCollected = false;
        Refresh();
    }

    protected override void HookEnable() => Refresh();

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
        _isCollected = mIsGray; // what comes while it has its colours is found when it turns grey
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
        _grayMat?.Set(brightness, grayBrightness);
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
