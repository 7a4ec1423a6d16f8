namespace Mirevo.Client.Social;

/// <summary>
/// Pictures of announced matches. They come from the content network only: an address of its own would tell others who looks.
/// </summary>
static class FeaturedPicture
{
    /// <param name="path">Empty for none.</param>
    public static void Show(UINetRawImage image, string path)
    {
        image.Node.SetActive(false); // the one before; the new one appears when it is there
        image.CDNRes = "";
        if (!path.Contains("://", StringComparison.Ordinal))
            image.SetCDNRes(Util.ProcessLagUrl(path), path, null, bSupLoc: true);
    }
}
