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

    static bool IsWhole(string address) => address.StartsWith("http", StringComparison.OrdinalIgnoreCase);
}
