namespace Mirevo.Client.UI;

/// <summary>Sets sprites of images by name. Does nothing if the image is null.</summary>
public static class ImageRefHelperExt
{
    /// <param name="isAutoSetNativeSize">Also applies to all later sprites until it is changed.</param>
    public static void SetSpriteDynamic(this Image? img, string? spriteName, bool isAutoSetNativeSize = false)
    {
        if (img == null)
            return;
        var helper = img.Node.GetOrAdd<ImageRefHelper>();
        helper.IsAutoSetNativeSize(isAutoSetNativeSize);
        helper.ResName = spriteName;
    }

    public static void SetSpriteDynamic(this Image? img, string spriteName, eSpriteSizeType st)
    {
        if (img != null)
            img.Node.GetOrAdd<ImageRefHelper>().ResName = spriteName + UIAtlasManager.IconSizeSuffix[(int)st];
    }

    /// <summary>Shows the first one that exists. Without any names, shows nothing.</summary>
    /// <returns>False if none exists. The image doesn't change then.</returns>
    public static bool SetSpriteDynamic(this Image? img, string[]? spriteNames) =>
        img != null && img.Node.GetOrAdd<ImageRefHelper>().SetValidRes(spriteNames);

    public static void SetSpriteDynamicWithFallback(this Image? img, Sprite? fallback, string[]? spriteNames)
    {
        if (img != null && !img.SetSpriteDynamic(spriteNames))
            img.Sprite = fallback;
    }

    public static void SetSpriteDynamic(this SpriteRenderer? renderer, string? spriteName)
    {
        if (renderer != null)
            renderer.Node.GetOrAdd<SpirteRenderRefHelper>().ResName = spriteName;
    }

    /// <summary>Whether the sprite the image should show exists.</summary>
    public static bool CheckSpriteDynamic(this Image? img) => img != null && img.Get<ImageRefHelper>() is { } helper && helper.HasPicture();

    /// <summary>Takes effect with the next sprite.</summary>
    public static void SetAutoNativeSize(this Image? img)
    {
        if (img != null)
            img.Node.GetOrAdd<ImageRefHelper>().IsAutoSetNativeSize(true);
    }
}
