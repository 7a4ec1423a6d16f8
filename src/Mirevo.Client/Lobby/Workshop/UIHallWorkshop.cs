namespace Mirevo.Client.Lobby;

/// <summary>The first page of the players' maps: what others play most, and the player's shortcuts.</summary>
[Until(Stay.Page), Bar(ToolBarShowType.All, ToolBarShowType2.Friend)]
[ResourceConfig("UI/Templates/Hall/Workshop/UIHallWorkshop")]
public class UIHallWorkshop : UIMenu<UIHallWorkshop>, IScreen<UIHallWorkshop>
{
    /// <summary>With more maps there is one large card, and small ones beside it.</summary>
    const int MostWithoutSmallCards = 5;
    const int LargeCards = 2, SmallCards = 4, SurplusCards = 3;

    public MapItem MapItem;
    public BigMapItem BigMapItem;
    public SmallMapItem SmallMapItem, SurplusMapItem;
    public ScrollViewFiller ScrollView;
    public Node BigMapContent, SmallMapContent, SurplusMapContent, NoData, Unreachable, NoShortcuts;

    /// <summary>Whether the catalogue has answered; null as long as it may.</summary>
    bool? _isReached;

    /// <summary>Maps of the first page as last heard, so that it is there at once.</summary>
    public static int[] DataIds { get; set; } = [];

    public static void OpenUI(object? arg = null) => HallWorkshopState.Open(arg);

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg) => IsVisable = true;

    public void GetWorkshopMapDatas(int[] dataIds)
    {
        DataIds = dataIds;
        ShowAnswer(true);
    }

    public void UpdateWorkShopDatas()
    {
        var maps = WorkshopMgr.Instance.GetLocalMapDatasByIds(DataIds);
        NoData.SetActive(maps.Count == 0 && _isReached == true);
        Unreachable.SetActive(maps.Count == 0 && _isReached == false);
        var hasSmallCards = maps.Count > MostWithoutSmallCards;
        var large = hasSmallCards ? 1 : LargeCards;
        var small = hasSmallCards ? SmallCards : 0;
        SmallMapContent.SetActive(hasSmallCards);
        ClearAllItem();
        if (maps.Count > 0)
        {
            Lay(BigMapItem, BigMapContent, maps.Take(large), large, (card, map) => card.Init(map));
            Lay(SmallMapItem, SmallMapContent, maps.Skip(large).Take(small), small, (card, map) => card.Init(map));
            Lay(SurplusMapItem, SurplusMapContent, maps.Skip(large + small), SurplusCards, (card, map) => card.Init(map));
        }
        UpdateSpeedyList();
    }

    public void ClearAllItem()
    {
        foreach (var content in (ReadOnlySpan<Node>)[BigMapContent, SmallMapContent, SurplusMapContent])
            Utility.RemoveAllChild(content);
    }

    public void UpdateSpeedyList() => WorkshopMgr.Instance.GetSpeedyDatas(maps =>
    {
        MapLists.Fill(ScrollView, MapItem.Node, maps, _OnClickMapItem);
        NoShortcuts.SetActive(maps.Count == 0);
    });

    public void OnClickMapsLibraryBtn()
    {
        IsVisable = false;
        UIHallMapsLibrary.OpenUI();
    }

    public void OnClickMapsCollectBtn() => UIHallMapsCollect.OpenUI();

    public void OnClose()
    {
        HallState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        MapItem.Node.SetActive(false);
        foreach (var card in (ReadOnlySpan<UILink>)[BigMapItem, SmallMapItem, SurplusMapItem])
        {
            card.Node.SetActive(false);
            card.Node.SetParent(Node, keepWorld: false); // the rows are emptied
        }
    }

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        Follow(WorkshopMgr.Instance.OnCommonBaseDataChangeCallback, UpdateWorkShopDatas);
        Follow(WorkshopMgr.Instance.UpdataCollectList, UpdateSpeedyList);
        AskForMaps();
    }

    public void AskForMaps() =>
        WorkshopMgr.Instance.GetWorkshopMainDatas(WorkshopMgr.MapsOfFirstPage, GetWorkshopMapDatas, () => ShowAnswer(false));

    void ShowAnswer(bool isThere)
    {
        _isReached = isThere;
        if (!IsDestroyed)
            UpdateWorkShopDatas();
    }

    void Lay<T>(T template, Node content, IEnumerable<WorkshopMapBaseData?> maps, int least, Action<T, MapItemData> fill) where T : UILink
    {
        var cards = maps.Select(map => MapItemData.Create(map, _OnClickMapItem)).ToList();
        while (cards.Count < least)
            cards.Add(MapItemData.Create(null, null));
        foreach (var map in cards)
        {
            var card = (T)template.Clone(content)!;
            card.Node.SetActive(true);
            fill(card, map);
        }
    }

    void _OnClickMapItem(int mapId) => MapVisit.Open(mapId, new WorkshopUIContext(), this);
}

public class HallWorkshopState : MapScreenState<HallWorkshopState, UIHallWorkshop>;
