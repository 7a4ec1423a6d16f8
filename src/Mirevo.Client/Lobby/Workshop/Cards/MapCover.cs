namespace Mirevo.Client.Lobby;

/// <summary>Pictures of maps: at whole addresses or on the content network.</summary>
static class MapCover
{
    /// <summary>The picture before it disappears at once, because it may be that of another map.</summary>
    public static void Show(UINetRawImage image, string address)
    {
        image.Color = image.Color.WithAlpha(0);
        if (IsWhole(address))
            image.SetFixedCDNRes(address, Appear, changeSize: false);
        else
            image.SetCDNRes(address, Appear, changeSize: false);

        void Appear() => image.Color = image.Color.WithAlpha(1);
    }

    /// <summary>Downloads it if it isn't here yet.</summary>
    public static void Fetch(string address)
    {
        if (IsWhole(address))
            NetRawImage.CheckFixedCDNFileInLocal(address, bDown: true);
        else
            NetRawImage.CheckFileInLocal(Util.ProcessLagUrl(address), bDown: true);
    }

    static bool IsWhole(string address) => address.StartsWith("http", StringComparison.OrdinalIgnoreCase);
}
