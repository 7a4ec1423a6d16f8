namespace Mirevo.Client.Social;

/// <summary>
/// A picture of an announced match, in place of one that the game has. It comes from the content network only: an address of its own would
/// tell others who looks.
/// </summary>
public class FeaturedPicture : UINetRawImage
{
    /// <summary>What is there until the picture has come.</summary>
    public Node Instead;

    string? _path;

    /// <param name="path">Empty for none.</param>
    public void Show(string path)
    {
        if (path == _path)
            return; // also while the list scrolls
        _path = path;
        Node.SetActive(false); // the one before
        Instead.SetActive(true);
        CDNRes = "";
        if (!path.Contains("://", StringComparison.Ordinal))
            SetCDNRes(Util.ProcessLagUrl(path), path, null, bSupLoc: true);
    }

    /// <summary>Fills its place, whatever its size.</summary>
    protected override void Resize(Vector2 size)
    {
        Node.SetActive(true);
        Instead.SetActive(false);
    }
}
