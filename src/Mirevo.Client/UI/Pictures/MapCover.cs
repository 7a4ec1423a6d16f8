namespace Mirevo.Client.UI;

/// <summary>Pictures of maps: at whole addresses or on the content network.</summary>
static class MapCover
{
    /// <summary>The picture before it disappears at once, because it may be that of another map.</summary>
    public static void Show(UINetRawImage image, string address)
    {
        image.Color = image.Color.WithAlpha(0);
        image.AutoSetCDNRes(address, Appear, changeSize: false);

        void Appear() => image.Color = image.Color.WithAlpha(1);
    }
}
