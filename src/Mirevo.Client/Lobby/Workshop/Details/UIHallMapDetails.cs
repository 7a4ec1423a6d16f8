/*
 * Shows one map's details and keeps them current. OpenUI marks a fresh opening and enters the
 * lobby state, which calls ShowUI and through it InitUI; that stores the context and hands the
 * locally known details to SetData, which fills the window. After votes and changed favourites the
 * details are asked for anew and return through SetData, while late texts only go to
 * UpdateContent. _uiContext holds the map that was asked for and _curMapDetailData the one on
 * display; the handlers for texts, votes and rooms compare ids with them.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Everything about one map, and the way into a match on it. While a room is being set up, it chooses the room's map.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Workshop/UIHallMapDetails")]
public partial class UIHallMapDetails : UIMenu<UIHallMapDetails>, IScreen<UIHallMapDetails>
{
    const uint IntroTab = 0, NewsTab = 1;
    const float TabHeight = 44;

    public Text modeTxt, ContentTxt, ScoreTxt, ScoresNumTxt, PeopleNum, CollectNum, roomTxt, StartGameText;
    public ScrollRoleText AuthorName;
    public Node Panel, HeadPoint, good, bad, RewardIconObj;
    public CollectBtn CollectBtn;
    public Image Tickets;
    public ScoreStar star;
    public UIHallAuthorMaps Author;
    public UICommonMenu2 UICommonMenu;
    public DropDown DropdownModeType;
    public ScrollView ContentView;

    readonly List<ScoreStar> _listStar = [];

    /// <summary>Those that the list offers, in its order.</summary>
    SubModeInfo[] _variants = [];
    WorkshopUIContext _uiContext = new();
    WorkshopMapDetailData? _curMapDetailData;
    /// <summary>
    /// The open tab. InitUI doesn't reset it, so the next map starts with the same one.
    /// </summary>
    uint _curId;

    /// <summary>Another map was opened, so the author's other maps are hidden.</summary>
    static bool _isRefresh = true;

    static WorkshopMgr Maps => WorkshopMgr.Instance;

    UILink Links => field ??= Get<UILink>()!;

    /// <summary>
    /// Null if the dropdown's index has no entry, as for a map that shows no variants.
    /// </summary>
    SubModeInfo? Variant => _variants.ElementAtOrDefault(DropdownModeType.Value);

    /// <summary>
    /// Holds map and player, so that accounts on one device don't share their choices.
    /// </summary>
    string VariantKey => $"WorkShopMapSubID{_uiContext.ShowDetailsMapId}_{SelfPlayerInfo.UserId}";

    /// <param name="arg">A <see cref="WorkshopUIContext"/> with the map, whose details are here already.</param>
    public static void OpenUI(object? arg)
    {
        // Set before the state opens, because InitUI reads and clears it. A return through ShowUI
        // alone finds it false and leaves the author's page as it was.
        _isRefresh = true;
        HallMapDetailsState.Open(arg);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg)
    {
        if (arg is not WorkshopUIContext { ShowDetailsMapId: > 0 } context)
            return;
        IsVisable = true;
        if (HasInstance)
            Instance.InitUI(context);
    }

    public void InitUI(WorkshopUIContext context)
    {
        // Has to come before SetData, where CheckIsScored and ListVariants take the map's id from
        // the context.
        _uiContext = context;
        if (_isRefresh)
        {
            Panel.SetActive(true);
            Author.Node.SetActive(false);
        }
        _isRefresh = false;
        StartGameText.Content =
            Localization.GetText(context.Setting != null ? "Workshop_Mapinfo_UIButton_6" : "Workshop_Mapinfo_UIButton_5");
        SetData(Maps.GetLocalWorkshopMapDetailInfoById(context.ShowDetailsMapId, false));
    }

    public void SetData(WorkshopMapDetailData? data)
    {
        // Also the callback of a request, so it can run after the window is gone.
        if (data == null || IsDestroyed)
            return;
        // Compared before the new data replace the old, so a refresh of the same map keeps its
        // friends on display.
        if (_curMapDetailData?.Id != data.Id)
            UpdataFriendList([]); // the server may know of nobody, and says nothing then
        _curMapDetailData = data;
        var map = data.BaseData;
        modeTxt.Content = map.Name;
        ScoreTxt.Content = $"{map.Score:0.0}";
        ScoresNumTxt.Content = $"{Localization.GetText("Workshop_Mapinfo_UIContent_3")} ({data.GoodNum + data.BadNum})";
        PeopleNum.Content = ((long)map.CurrentNum).ToGroupedString();
        CollectNum.Content = ((long)map.CollectionNum).ToGroupedString();
        CollectBtn.InitUI(data.Id);
        ShowStars(map.Score);
        ShowAuthor();
        UpdateContent(data);
        ShowPictures(data.IntroUrlList);
        ListVariants(map);
        CheckIsScored();
        AskForRooms(data.Id);
        Maps.ReqFriend(data.Id);
    }

    /// <summary>Texts can come later than the map.</summary>
    public void UpdateContent(WorkshopMapDetailData data)
    {
        if (_curMapDetailData == null || data.Id != _curMapDetailData.Id)
            return;
        // Reads the data on display, not the argument, which only has to have the same id.
        var text = _curId == IntroTab ? _curMapDetailData.LocalizationIntroContentStr : _curMapDetailData.LocalizationUpdateLogStr;
        ContentTxt.Content = text == WorkshopMapDetailData.Missing ? "" : text;
        ContentView.VerticalPosition = 1;
    }

    public void CheckIsScored()
    {
        // Null without a vote, and then neither mark is shown.
        var vote = Maps.IsScored(_uiContext.ShowDetailsMapId);
        good.Child(0).SetActive(vote is { IsLike: true });
        bad.Child(0).SetActive(vote is { IsLike: false });
    }

    public void OnClose()
    {
        HallState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        Author.Node.SetActive(false);
        star.Node.SetActive(false);
        MapFriendInfo.Node.SetActive(false);
        NetImage.Node.SetActive(false);
        DropdownModeType.OnChanged.Add(OnDropdownSortType);
    }

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        When(Maps.DetailDataChanged, UpdateContent);
        When(Maps.UpdataScoredList, OnUpdataScoredList);
        When(Maps.UpdataCollectList, AskAgain);
        When(Maps.UpdataFriendList, UpdataFriendList);
        Follow(PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, ShowAuthor);
        UICommonMenu.CreateMenu([Contex.CreatByText(IntroTab, "Workshop_Mapinfo_UIContent_1"),
            Contex.CreatByText(NewsTab, "Workshop_Mapinfo_UIContent_2")], _curId, ChangeTxtType, TabHeight);
    }

    void ShowStars(float score)
    {
        // Clones are made once; later calls find five and only change their filling.
        while (_listStar.Count < 5)
            _listStar.Add((ScoreStar)star.Clone()!);
        // Each star takes what the ones before it leave: a score of 3.4 gives 1, 1, 1, 0.4 and 0.
        for (var i = 0; i < _listStar.Count; i++)
            _listStar[i].SetStarAmount(Math.Clamp(score - i, 0, 1));
    }

    void ShowAuthor()
    {
        // News of players can come before any details are set.
        if (_curMapDetailData != null)
            MapAuthor.Show(_curMapDetailData.AuthorData, HeadPoint, AuthorName, OnAuthorInfo);
    }

    void ChangeTxtType(Contex contex)
    {
        // Pressing the open tab again leaves the text where the player has scrolled to.
        if (contex.id == _curId)
            return;
        _curId = contex.id;
        if (_curMapDetailData != null)
            UpdateContent(_curMapDetailData);
    }

    /// <summary>The variant that the player has chosen last is chosen again.</summary>
    void ListVariants(WorkshopMapBaseData map)
    {
        // Filled before the dropdown's value is set, because Variant uses that value as an index
        // into this array.
        _variants = Array.FindAll(map.WorkshopSubModeDatas, variant => variant.ShowFlag);
        DropdownModeType.Options = [.. _variants.Select(variant => new DropDownOption { Text = variant.Name })];
        // A stored index can lie beyond the list: 3 with only 2 variants falls back to 0. Setting
        // it without notice keeps OnDropdownSortType from storing that fallback as the player's
        // choice.
        DropdownModeType.SetValue(Prefs.GetInt(VariantKey) is var last && last < _variants.Length ? last : 0, notify: false);
        DropdownModeType.ShowValue();
        // Called by hand, since the value was set without notice.
        _RefreshTicket();
    }

    void OnDropdownSortType(int index)
    {
        // Stores the position among the variants on offer, not the variant's id, which is what
        // ListVariants expects to read.
        Prefs.SetInt(VariantKey, index);
        _RefreshTicket();
    }

    void _RefreshTicket()
    {
        var ticket = WorkshopUtility.GetSubModeConsume(Variant);
        Tickets.Node.SetActive(ticket != null);
        if (ticket != null)
            Tickets.SetSpriteDynamic(ticket.GetSpriteName(eSpriteSizeType.Null));
    }

    void AskForRooms(int mapId)
    {
        // Until the answer comes, no reward and 0 rooms are shown, so that another map's numbers
        // don't stay.
        RewardIconObj.SetActive(false);
        roomTxt.Content = Localization.GetText("Workshop_Mapinfo_UIContent_11", 0);
        TeamManager.Instance.ReqRoomList(mapId, rooms =>
        {
            // By the time of the answer, the window can be gone or show another map.
            if (IsDestroyed || _curMapDetailData?.Id != mapId)
                return;
            roomTxt.Content = Localization.GetText("Workshop_Mapinfo_UIContent_11", rooms.Count);
            RewardIconObj.SetActive(rooms.Any(room => room.Bounty != null));
        });
    }

    void OnUpdataScoredList(int mapId)
    {
        if (mapId != _uiContext.ShowDetailsMapId)
            return;
        // The marks follow the local vote at once; the counts change when the new details arrive.
        CheckIsScored();
        AskAgain();
    }

    /// <summary>The catalogue counts votes and favourites.</summary>
    void AskAgain() => Maps.GetWorkshopMapDetailInfoById(_uiContext.ShowDetailsMapId, SetData);
}

public class HallMapDetailsState : MapScreenState<HallMapDetailsState, UIHallMapDetails>;
