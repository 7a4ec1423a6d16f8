/*
 * Gets the sprite or texture for a key from Localization and puts it on the node's Image, or on a
 * RawImage if there is no Image. Changing the key updates the picture at once.
 */
namespace Mirevo.Client.UI;

/// <summary>Shows the version of a picture that matches the language.</summary>
public class UITexLocalization : LanguageBinder
{
    /// <summary>Resizes the control to the size of the picture.</summary>
    public bool KeepNativeSize = true;

    [Authored] string _key = "";
    [Authored, Optional] Image? _img;
    [Authored, Optional] RawImage? _rawImg;

    public string Key
    {
        get => _key;
        set
        {
            if (_key == value)
                return;
            _key = value;
            Refresh();
        }
    }

    public override void Refresh()
    {
        // An Image takes precedence over a RawImage. With neither, nothing happens.
        if (_img != null)
        {
            _img.Sprite = Localization.GetSprite(_key);
            if (KeepNativeSize)
                _img.SetNativeSize();
        }
        else if (_rawImg != null)
        {
            _rawImg.Texture = Localization.GetTexture(_key);
            if (KeepNativeSize)
                _rawImg.SetNativeSize();
        }
    }

    protected override void HookWake()
    {
        _img = Get<Image>();
        // Searches the node only if no RawImage is assigned yet.
        if (_rawImg == null)
            _rawImg = Get<RawImage>();
        base.HookWake();
    }
}
