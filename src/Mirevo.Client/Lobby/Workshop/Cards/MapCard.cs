namespace Mirevo.Client.Lobby;

/// <summary>A map with its picture, its players and the number of those who like it.</summary>
public abstract class MapCard : MapItemBase
{
    public UINetRawImage TextureMap;
    public Text Number, CollectNum;

    protected void Show(WorkshopMapBaseData map, Action<int>? click)
    {
        Take(map, click, TextureMap);
        Number.Content = ((long)map.CurrentNum).ToGroupedString();
        CollectNum.Content = ((long)map.CollectionNum).ToGroupedString();
    }
}
