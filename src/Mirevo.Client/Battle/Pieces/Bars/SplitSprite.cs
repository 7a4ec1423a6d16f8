namespace Mirevo.Client.Battle;

/// <summary>A bar whose marks are drawn by its shader.</summary>
public class SplitSprite : Component
{
    static readonly PropertyId _widthNameId = "_Width", _texNameId = "_MainTex";

    readonly PropertyBlock _block = new();
    MeshRenderer? _render;
    float _showLong = -1;

    public float currentValue { get; set; } = 1;

    public float maxWidth { get; set; } = 1;

    public void SetFilledWidth(float value)
    {
        currentValue = Math.Min(maxWidth, value);
        RefreshMaterial();
    }

    public void SetMaxWidth(float width, bool isShowLong)
    {
        (maxWidth, _showLong) = (width, isShowLong ? 1 : -1);
        RefreshMaterial();
    }

    public void SetTexture(Texture texture)
    {
        _block.Set(_texNameId, texture);
        _render?.SetBlock(_block);
    }

    public void RefreshMaterial()
    {
        _block.Set(_widthNameId, new Vector4(maxWidth, currentValue, _showLong, 0));
        _render?.SetBlock(_block);
    }

    protected override void HookWake() => _render = Get<MeshRenderer>();

    protected override void HookEnable()
    {
        (currentValue, maxWidth, _showLong) = (1, 1, -1);
        RefreshMaterial();
    }
}
