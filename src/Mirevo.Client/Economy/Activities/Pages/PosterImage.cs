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
            Packaged.SetSpriteDynamic(picture);
        else if (picture.StartsWith("http", StringComparison.OrdinalIgnoreCase))
            Downloaded.SetFixedCDNRes(picture, null);
        else if (picture != "")
            Downloaded.SetCDNRes(Util.ProcessLagUrl(folder + picture), folder + picture, null, bSupLoc: true);
    }
}
