/*
 * Passes the texture that the base class loads, or null after unloading, to the raw image on its
 * node, resizing the image if asked to.
 */
namespace Mirevo.Client.UI;

/// <inheritdoc/>
public class RawImageRefHelper : UIAtlasTextureRefHelper
{
    RawImage? _img;
    bool _isAutoSetNativeSize;

    /// <inheritdoc cref="ImageRefHelper.IsAutoSetNativeSize"/>
    public void IsAutoSetNativeSize(bool isAuto) => _isAutoSetNativeSize = isAuto;

    protected override void OnResChange(Texture? res)
    {
        if (_img == null)
            _img = Get<RawImage>();
        if (_img == null)
            return;
        _img.Texture = res;
        if (_isAutoSetNativeSize)
            _img.SetNativeSize();
    }
}
