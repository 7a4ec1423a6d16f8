namespace Mirevo.Client.Social;

/// <summary>A player in the side panel. A click opens the player's menu.</summary>
public abstract class SocialPlayerView : UILink
{
    const float HeadSize = .5f, AwayAlpha = .4f;

    public Node HeadBg, Selected;
    public Text UserName, Lv, State;
    public Image DanIcon, StateIcon;

    UIHeadBoxItem? _head;
    CanvasGroup? _headLook;

    protected PlayerInfo? Player { get; private set; }

    protected GroupType Group { get; private set; }

    public void RefreshByUserID(string id, GroupType group)
    {
        Group = group;
        Player = SelfPlayerInfo.IsSelf(id) ? SelfPlayerInfo.PlayerInfo : PlayerInfoManager.Instance.GetPlayerInfo(id, true);
        if (Player is not { } player)
            return;
        player.CheckUpdateStatus(true);
        UIHeadBoxItem.ShowAt(ref _head, HeadBg, HeadSize)?.InitUI(player, OpenMenu);
        UserName.Content = player.UserName == "" ? Localization.GetText("Common_UpdatingNickName") : player.UserName;
        Lv.Content = Localization.GetText("Team_26", player.Level);
        if (CupDataMgr.Instance.GetCupDataByScore(player.IsCurrSeason ? player.CurMaxMMr : 0) is { } cup)
            DanIcon.SetSpriteDynamic(cup.Icon2);
        var (isSelf, isTeam) = (SelfPlayerInfo.IsSelf(id), this is TeamItemView);
        StateIcon.SetSpriteDynamic(isSelf ? "ui_haoyou_online" : player.GetStateIconName(isTeam));
        State.Content = isSelf ? Localization.GetText("Social_PlayerStatus_Online") : player.GetStateDes(!isTeam);
        (_headLook ??= HeadBg.GetOrAdd<CanvasGroup>()).Alpha = isSelf || player.Status != PLAYERSTATUS.Offline ? 1 : AwayAlpha;
        Refresh(player);
    }

    public void OpenMenu()
    {
        if (Player == null)
            return;
        if (UIHallSocialPanel.HasInstance && UIHallSocialPanel.Instance.Chosen is { } chosen)
        {
            if (!SelfPlayerInfo.IsSelf(Player.UserId))
                chosen(Player);
            return;
        }
        Selected.SetActive(true);
        UIPopupPlayerMenu.ShowMenu(Player, Group, RectNode, () =>
        {
            if (!IsDestroyed)
                Selected.SetActive(false);
        });
    }

    /// <summary>Shows what only this kind of row has.</summary>
    protected abstract void Refresh(PlayerInfo player);
}
