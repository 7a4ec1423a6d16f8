namespace Mirevo.Client.UI;

/// <inheritdoc/>
public class ImageRefHelper : UIAtlasSpriteRefHelper
{
    Image? _img;
    bool _isAutoSetNativeSize;

    /// <summary>Sets whether the control changes its size to that of each new picture.</summary>
    public void IsAutoSetNativeSize(bool isAuto) => _isAutoSetNativeSize = isAuto;

    protected override void OnResChange(Sprite? res)
    {
        if (_img == null)
            _img = Get<Image>();
        if (_img == null)
            return;
        _img.DrawEmpty = false; // otherwise a missing or late picture would flash as a white box
        _img.Sprite = res;
        if (_isAutoSetNativeSize)
            _img.SetNativeSize();
    }
}
