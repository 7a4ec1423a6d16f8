using System.Globalization;

namespace Mirevo.Client.Lobby;

/// <summary>A map with its picture, its players and the number of those who like it.</summary>
public abstract class MapCard : MapItemBase
{
    public UINetRawImage TextureMap;
    public Text Number, CollectNum;

    protected void Show(WorkshopMapBaseData map, Action<int>? click)
    {
        Take(map, click, TextureMap);
        Number.Content = map.CurrentNum.ToString(CultureInfo.CurrentCulture);
        CollectNum.Content = map.CollectionNum.ToString(CultureInfo.CurrentCulture);
    }
}
