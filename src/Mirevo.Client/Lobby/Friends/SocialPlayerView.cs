/*
 * Draws what all player rows share and leaves the rest to subclasses. RefreshByUserID finds the
 * player, draws name, level, rank, state and marks, and then calls the abstract Refresh. Between
 * refills, HookUpdate redraws the state when the status changes. A click goes through OpenMenu,
 * which either hands the player to Chosen or opens the menu beside the row.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A player in the side panel. A click opens the player's menu.</summary>
public abstract class SocialPlayerView : UILink
{
    const float HeadSize = .5f, AwayAlpha = .4f;

    public Node HeadBg, Selected;
    public MessengerMarks Marks;
    public ScrollRoleText UserName;
    public Text Lv, State;
    public Image DanIcon, StateIcon, Device, Country;

    UIHeadBoxItem? _head;
    CanvasGroup? _headLook;
    /// <summary>
    /// The status last drawn, which HookUpdate compares with the current one.
    /// </summary>
    PLAYERSTATUS _status;

    protected PlayerInfo? Player { get; private set; }

    protected GroupType Group { get; private set; }

    /// <inheritdoc cref="UIHallSocialPanel.Chosen"/>
    protected static Action<PlayerInfo>? Chosen => UIHallSocialPanel.HasInstance ? UIHallSocialPanel.Instance.Chosen : null;

    public void RefreshByUserID(string id, GroupType group)
    {
        // The row is about to show somebody else, so a menu still open at it would belong to the
        // former player.
        if (id != Player?.UserId)
            UIPopupPlayerMenu.CloseAt(RectNode);
        Group = group;
        // May become null for an unknown id. The row then keeps its old look, but OpenMenu and
        // HookUpdate do nothing.
        Player = SelfPlayerInfo.IsSelf(id) ? SelfPlayerInfo.PlayerInfo : PlayerInfoManager.Instance.GetPlayerInfo(id, true);
        if (Player is not { } player)
            return;
        player.CheckUpdateStatus(true);
        UIHeadBoxItem.ShowAt(ref _head, HeadBg, HeadSize)?.InitUI(player, OpenMenu);
        UserName.SetText(player.ShownName);
        player.SetNamePassPortInfo(null, UserName, -1, FontStyle.Bold);
        Lv.Content = Localization.GetText("Team_26", player.Level);
        // A rating from another season counts as 0. If no cup fits the score, the icon stays as it
        // was.
        if (CupDataMgr.Instance.GetCupDataByScore(player.IsCurrSeason ? player.CurMaxMMr : 0) is { } cup)
            DanIcon.SetSpriteDynamic(cup.Icon2);
        ShowState(player);
        Util.SetAreaIdentifySprite(Country, player.Country, player.Province);
        Marks.Show(player);
        // Comes last, so subclasses find Player and Group set and the shared parts drawn.
        Refresh(player);
    }

    public void OpenMenu()
    {
        if (Player == null)
            return;
        // While somebody is being chosen, a click picks the player instead of opening the menu.
        // One's own row can't be picked, and the click then does nothing.
        if (Chosen is { } chosen)
        {
            if (!SelfPlayerInfo.IsSelf(Player.UserId))
                chosen(Player);
            return;
        }
        UIPopupPlayerMenu.ShowMenu(Player, Group, RectNode, () =>
        {
            // The menu can close after this row has been destroyed, when Selected must not be
            // touched.
            if (!IsDestroyed)
                Selected.SetActive(false);
        });
        Selected.SetActive(UIPopupPlayerMenu.IsOpenAt(RectNode)); // in a match there is none for oneself
    }

    /// <summary>Rows may wait long to be filled again, but what one can do with the player follows at once.</summary>
    protected override void HookUpdate()
    {
        if (Player is { } player && player.Status != _status)
            ShowState(player);
    }

    void ShowState(PlayerInfo player)
    {
        // Remembered here so that HookUpdate stays quiet until the status changes again.
        _status = player.Status;
        var (isSelf, isTeam) = (SelfPlayerInfo.IsSelf(player.UserId), this is TeamItemView);
        StateIcon.SetSpriteDynamic(isSelf ? "ui_haoyou_online" : player.GetStateIconName(isTeam));
        // Team rows pass false and show the real status; other rows show a player who hides as
        // offline. One's own row always reads online.
        State.Content = isSelf ? Localization.GetText("Social_PlayerStatus_Online") : player.GetStateDes(!isTeam);
        var isHere = isSelf || _status != PLAYERSTATUS.Offline;
        (_headLook ??= HeadBg.GetOrAdd<CanvasGroup>()).Alpha = isHere ? 1 : AwayAlpha;
        Device.Node.SetActive(isHere);
        Device.SetSpriteDynamic(player.GetDeviceSprite);
    }

    /// <summary>Shows what only this kind of row has.</summary>
    protected abstract void Refresh(PlayerInfo player);
}
