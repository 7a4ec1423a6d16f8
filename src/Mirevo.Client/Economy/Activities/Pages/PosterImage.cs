namespace Mirevo.Client.Economy;

/// <summary>A picture that a table names: of the package, of the content network or at an address.</summary>
public class PosterImage : Component
{
    /// <summary>Of the package. Also stands in for one that has to be downloaded first.</summary>
    public Image Packaged;
    public UINetRawImage Downloaded;

    /// <param name="folder">On the content network.</param>
    public void Show(string picture, string folder)
    {
        var isPackaged = picture != "" && !Path.HasExtension(picture);
        Downloaded.Node.SetActive(picture != "" && !isPackaged);
        if (isPackaged)
        {
            Packaged.SetSpriteDynamic(picture);
            Cover();
        }
        else if (picture.StartsWith("http", StringComparison.OrdinalIgnoreCase))
            Downloaded.SetFixedCDNRes(picture, null);
        else if (picture != "")
            Downloaded.SetCDNRes(Util.ProcessLagUrl(folder + picture), folder + picture, null, bSupLoc: true);
    }

    protected override void HookRectChanged() => Cover();

    /// <summary>Fills the frame without squeezing the picture. What doesn't fit is cut off.</summary>
    void Cover()
    {
        if (Packaged?.Sprite is not { Size: { X: > 0, Y: > 0 } size })
            return;
        var frame = RectNode.Rect.Size;
        Packaged.RectNode.SizeDelta = size * Math.Max(frame.X / size.X, frame.Y / size.Y);
    }
}
