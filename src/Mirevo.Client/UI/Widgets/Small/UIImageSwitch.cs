namespace Mirevo.Client.UI;

/// <summary>Shows one of several pictures or nodes, selected by an index.</summary>
public class UIImageSwitch : Component
{
    public bool IsSetNativeSize;
    public List<Sprite?> Sprites = [];
    public List<Node?> ImageObjs = [];

    [Authored] int _curIndex;

    RectNode? _rectTrans;
    Image? _targetImage;

    public RectNode RectTrans => _rectTrans ??= RectNode;

    /// <summary>The image on this node, or the image of its button.</summary>
    public Image? TargetImage => _targetImage ??= Get<Image>() ?? Get<Button>()?.TargetGraphic as Image;

    public void SetImage(int index)
    {
        if (index == _curIndex)
            return;
        _curIndex = index;
        if (index >= 0 && index < Sprites.Count && TargetImage is { } image)
        {
            image.Sprite = Sprites[index];
            if (IsSetNativeSize)
                image.SetNativeSize();
        }
        SwitchObjects();
    }

    protected override void HookWake() => SwitchObjects();

    void SwitchObjects()
    {
        for (var i = 0; i < ImageObjs.Count; i++)
            if (ImageObjs[i] is { } shown)
                shown.SetActive(i == _curIndex);
    }
}
