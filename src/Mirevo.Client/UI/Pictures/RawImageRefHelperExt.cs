namespace Mirevo.Client.UI;

/// <summary>Sets textures of raw images by name. Does nothing if the image is null.</summary>
public static class RawImageRefHelperExt
{
    /// <inheritdoc cref="ImageRefHelperExt.SetSpriteDynamic(Image?, string?, bool)"/>
    public static void SetTextureDynamic(this RawImage? img, string? texName, bool isAutoSetNativeSize)
    {
        if (img == null)
            return;
        var helper = img.Node.GetOrAdd<RawImageRefHelper>();
        helper.IsAutoSetNativeSize(isAutoSetNativeSize);
        helper.ResName = texName;
    }

    /// <inheritdoc cref="ImageRefHelperExt.SetSpriteDynamic(Image?, string[]?)"/>
    public static bool SetTextureDynamic(this RawImage? rawImg, string[]? texNames) =>
        rawImg != null && rawImg.Node.GetOrAdd<RawImageRefHelper>().SetValidRes(texNames);

    /// <summary>Whether the texture the image should show exists.</summary>
    public static bool CheckTextureDynamic(this RawImage? rawImg) =>
        rawImg != null && rawImg.Get<RawImageRefHelper>() is { } helper && helper.HasPicture();
}
