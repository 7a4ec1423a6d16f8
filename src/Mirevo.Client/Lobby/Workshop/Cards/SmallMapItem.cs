namespace Mirevo.Client.Lobby;

/// <summary>A small card of the first page. Without a map it promises one.</summary>
public class SmallMapItem : MapCard
{
    public Node Obj;

    public void Init(MapItemData info)
    {
        Obj.SetActive(info.BaseData != null);
        if (info.BaseData is { } map)
            Show(map, info.OnClickItem);
        else
            ShowName(Localization.GetText("PicBook_ChessTips_7"));
    }
}
