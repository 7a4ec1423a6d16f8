using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>A player's profile, page by page.</summary>
[ResourceConfig("UI/Templates/Hall/MainPlayer/UIHallMainPlayer")]
[Until(Stay.Page), Bar(ToolBarShowType.None, ToolBarShowType2.None)]
public class UIHallMainPlayer : UIMenu<UIHallMainPlayer>
{
    const float MenuGap = 60;

    static readonly (uint Tab, string Title)[] _pages =
    [
        (AttachTab.UIHallPlayerDetails, "SeasonPlay_28"), (AttachTab.UIHallPlayerCombatSettlement, "MainPlayer_11"),
        (AttachTab.UIHallSeasonArchives, "SeasonPlay_1"),
    ];

    AttachPages _attached, _results;
    [Authored] Node _pagePlace, _resultPlace;
    [Authored] UICommonMenu _uICommonMenu;
    PlayerInfo _playerInfo;

    /// <summary>The page below a result; null right after a match.</summary>
    uint? _lastPage;
    [Authored] Node _profile;

    /// <summary>What the player has left in this window for somebody else's profile.</summary>
    readonly Stack<(PlayerInfo Player, uint Page, uint? LastPage, PvpCombatSettlement? Result)> _before = [];

    /// <summary>The page to show next. While the window exists, it reopens with its last page.</summary>
    public static uint Attach { get; set; } = AttachTab.UIHallPlayerDetails;

    /// <param name="arg">The <see cref="PlayerInfo"/> to show, or the page of the local player's own profile.</param>
    public static void OpenUI(object? arg = null)
    {
        if (arg is uint page)
            Enter(page, null);
        else
            Enter(IsResult(Attach) ? AttachTab.UIHallPlayerDetails : Attach, arg);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg = null)
    {
        if (!CanShow(arg, out var player))
            return;
        ShowPopup();
        if (HasInstance)
            Instance.InitUI(player);
    }

    /// <summary>Shows a certain page of a player's profile, or a result.</summary>
    public static void OpenPage(uint page, PlayerInfo player) => Enter(page, player);

    /// <summary>Returns from a result to the page below it.</summary>
    public static void CloseResult()
    {
        if (!HasInstance)
            return;
        if (Instance._lastPage is { } page)
        {
            Attach = page;
            Instance.InitUI(Instance._playerInfo); // its menu may have served another player since
        }
        else
        {
            UICityStartChess.WakeLate();
            Instance.OnClose();
            if (!PopupManager.HasNews) // else the lobby leads to the room when it has told them
                TeamManager.Instance.IsEnterRoom();
        }
    }

    public void InitUI(PlayerInfo player)
    {
        _playerInfo = player;
        _profile.SetActive(!IsResult(Attach));
        if (IsResult(Attach))
        {
            StartRoutine(ShowResult(Attach));
            return;
        }
        List<Contex> menus = [.. _pages.Where(page => AttachPages.Exists(page.Tab))
            .Select(page => Contex.Creat(page.Tab, Localization.GetText(page.Title)))];
        _uICommonMenu.Node.SetActive(true); // while hidden it ignores the selection
        _uICommonMenu.CreateMenu(menus, Attach, entry => ShowUI(entry.id), null, MenuGap);
        _uICommonMenu.Node.SetActive(menus.Count > 1);
    }

    /// <summary>Shows a page, refreshed for the current player.</summary>
    public void ShowUI(uint attachTab)
    {
        Attach = attachTab;
        _profile.SetActive(!IsResult(attachTab));
        if (IsResult(attachTab))
        {
            _results.Turn(attachTab, out _)?.InitUI();
            return;
        }
        if (_results.Current is { IsShow: true } result)
        {
            result.Close();
            CitySceneManager.Instance.SetSceneUIBgByPlayerInfo(_playerInfo, showMainScene: false);
        }
        _lastPage = attachTab;
        _attached.Turn(attachTab, out _)?.InitUI(SelfPlayerInfo.IsSelf(_playerInfo.UserId) ? SelfPlayerInfo.PlayerInfo : _playerInfo);
    }

    public void OnClose()
    {
        if (_before.TryPop(out var before))
        {
            (Attach, _lastPage) = (before.Page, before.LastPage);
            UIHallCombatSettlement.pvpCombatSettlement = UICombatSettlementPve.pvpCombatSettlement = before.Result;
            Turn(before.Player);
            return;
        }
        HallState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        _attached = new AttachPages(_pagePlace);
        _results = new AttachPages(_resultPlace);
        _uICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    protected override void OnUninitialize()
    {
        Attach = AttachTab.UIHallPlayerDetails;
        ResultSequence.End();
        if (UIHallSocialPanel.HasInstance)
            UIHallSocialPanel.IsVisable = true;
    }

    protected override void OnVisable()
    {
        UIHallSocialPanel.IsVisable = false; // returns with its place in the list
        When(BackKey.Pressed, OnClose);
    }

    protected override void OnInvisable()
    {
        UIHallModifyName.DestroyInstance();
        UIHallCupInfo.DestroyInstance();
    }

    static void Enter(uint page, object? arg)
    {
        if (!CanShow(arg, out var player) || !HallState.IsInstanceActive)
            return;
        if (!IsVisable || !HallMainPlayerState.IsInstanceActive)
        {
            if (HasInstance)
                Instance._before.Clear(); // the player has come another way, and closing leads back there
            Attach = page;
            HallMainPlayerState.Enter(arg);
        }
        else if ((player.UserId, page) != (Instance._playerInfo.UserId, Attach))
        {
            Instance._before.Push((Instance._playerInfo, Attach, Instance._lastPage, UIHallCombatSettlement.pvpCombatSettlement));
            Attach = page;
            Instance.Turn(player);
        }
    }

    /// <summary>To another player, or back.</summary>
    void Turn(PlayerInfo player)
    {
        HallMainPlayerState.Remember(player);
        InitUI(player);
    }

    static bool IsResult(uint page) => page is AttachTab.UIHallCombatSettlement or AttachTab.UICombatSettlementPve;

    /// <summary>After a match, other news come first.</summary>
    IEnumerator ShowResult(uint page)
    {
        if (PvpStatusManager.Instance.pvpCombatSettlement != null)
            yield return ResultSequence.Play();
        ShowUI(page);
    }

    /// <summary>Profiles of players on a closed console platform can't be shown. Shows a message in that case.</summary>
    static bool CanShow(object? arg, out PlayerInfo player)
    {
        player = arg as PlayerInfo ?? SelfPlayerInfo.PlayerInfo;
        return !PlayerInfoManager.Instance.CheckIsPS4Only(player.UserId, showTips: true);
    }
}
