namespace Mirevo.Client.Lobby;

/// <summary>Narrows the list of rooms to one mode.</summary>
[ResourceConfig("UI/Templates/Hall/CreateRoom/UIRoomListSelectMode")]
[With<UIHallWorkshopRoomList>]
public class UIRoomListSelectMode : UIPopupChoices<UIRoomListSelectMode>
{
    public const int AllModes = (int)PVPMODE.ModeMaxNum;

    readonly List<int> _modes = [AllModes];
    Action<int>? _callback;

    public static string NameOf(int mode) =>
        mode == AllModes ? Localization.GetText("Create_Room_List_3") : CfgDataMgr.Instance.GetModeName((uint)mode);

    /// <param name="callback">Called with the choice, which may be <see cref="AllModes"/>.</param>
    public static void OpenUI(Action<int> callback, int curMode)
    {
        ShowPopup();
        if (HasInstance)
            Instance.InitUI(callback, curMode);
    }

    protected override void OnInitialize() => When(BackKey.Pressed, Close);

    protected override void Choose(int index)
    {
        _callback?.Invoke(_modes[index]);
        Close();
    }

    /// <summary>Offers what can be played in a room.</summary>
    void InitUI(Action<int> callback, int curMode)
    {
        _callback = callback;
        foreach (var mode in ModeMgr.Instance.GetAllModelDic().SelectMany(group => group.Value))
            if (mode != PVPMODE.Melee && CfgDataMgr.Instance.GetModeDataCfgInfo(mode) is { ApplyCustomMode: true }
                && ModeMgr.Instance.GetModeUnLock(mode, false))
                _modes.Add((int)mode);
        foreach (var mode in _modes)
            AddRow(NameOf(mode), mode == curMode);
        RefreshContent();
    }
}
