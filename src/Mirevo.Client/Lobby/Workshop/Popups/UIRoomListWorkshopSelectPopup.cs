/*
 * Collects a RoomFilter from four rows of choices and gives it to the caller on Confirm. Init adds
 * a row each for players, password, reward and variant, all cloned from one hidden template. Each
 * row's handler replaces _choice with a copy that differs in one property, so the rows don't
 * disturb each other. Closing without Confirm calls nobody.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Narrows the list of rooms of a map.</summary>
[ResourceConfig("UI/Templates/Hall/CreateRoom/UIRoomListWorkshopSelectPopup")]
[With<UIHallWorkshopRoomList>]
public class UIRoomListWorkshopSelectPopup : UIClosableMenu<UIRoomListWorkshopSelectPopup>
{
    public WorkshopSelectFilterItem WorkshopSelectFilterItem;

    Action<RoomFilter>? _callBack;
    /// <summary>
    /// Confirming without touching a row passes on this filter with its defaults.
    /// </summary>
    RoomFilter _choice = new();

    public static void OpenUI(WorkshopMapDetailData? info, Action<RoomFilter> callback)
    {
        if (info == null)
            return;
        ShowPopup();
        if (HasInstance)
            Instance.Init(info, callback);
    }

    public void Confirm()
    {
        _callBack?.Invoke(_choice);
        Close();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        WorkshopSelectFilterItem.Node.SetActive(false);
    }

    void Init(WorkshopMapDetailData info, Action<RoomFilter> callback)
    {
        _callBack = callback;
        Add<RoomPlayersType>("Workshop_Room_Players", value => _choice = _choice with { Players = value });
        Add<RoomPasswordType>("Workshop_Room_WindowContent_2", value => _choice = _choice with { Password = value });
        Add<RoomRewardType>("Workshop_Room_WindowContent_6", value => _choice = _choice with { Reward = value });
        // Variants come from the map, not from an enum, so this row lists its pairs itself. 0
        // stands for all: the sample maps give 0, 1 and 3.
        Add("Workshop_Room_WindowContent_3", [(0, LabelOf(nameof(RoomPlayersType.All))),
            .. info.BaseData.WorkshopSubModeDatas.Select(variant => (variant.Id, variant.Name))],
            value => _choice = _choice with { SubModeId = value });
    }

    /// <summary>
    /// Takes the names of enum members, so these strings must match them letter by letter. A name
    /// that isn't listed gets the last label without any error.
    /// </summary>
    static string LabelOf(string choice) => Localization.GetText(choice switch
    {
        "All" => "Workshop_Room_WindowButton_1",
        "Under" => "Workshop_Room_WindowButton_2",
        "HasPassword" => "Workshop_Room_WindowButton_3",
        "NoPasspord" => "Workshop_Room_WindowButton_4",
        "JustReward" => "Workshop_Room_WindowButton_5",
        _ => "Workshop_Room_WindowButton_6",
    });

    /// <summary>
    /// Passes an enum through the row as integers and turns the picked number back into its member
    /// before calling the handler.
    /// </summary>
    void Add<T>(string title, Action<T> choose) where T : struct, Enum =>
        Add(title, [.. Enum.GetValues<T>().Select(value => (Convert.ToInt32(value), LabelOf($"{value}")))],
            value => choose((T)Enum.ToObject(typeof(T), value)));

    /// <summary>
    /// Both kinds of row end here.
    /// </summary>
    void Add(string title, (int Value, string Name)[] choices, Action<int> choose) =>
        ((WorkshopSelectFilterItem)WorkshopSelectFilterItem.Clone()!).Init(Localization.GetText(title), choices, choose);
}
