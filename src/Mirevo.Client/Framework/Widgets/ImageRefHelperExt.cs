namespace Mirevo.Client.Framework;

/// <summary>Gives images their sprites by name.</summary>
public static class ImageRefHelperExt
{
    [Pending]
    public static void SetSpriteDynamic(this Image? img, string spriteName, bool isAutoSetNativeSize = false) { }

    /// <summary>Whether there is a sprite of the name that the image was given.</summary>
    [Pending]
    public static bool CheckSpriteDynamic(this Image? img) => false;
}
