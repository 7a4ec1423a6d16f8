namespace Mirevo.Client.Social;

/// <summary>Finds a player by id, to invite.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIGuildFindPlayer")]
public class UIGuildFindPlayer : UIGuildBase<UIGuildFindPlayer>
{
    public InputField FindInputField;
    public Node PlayerItem, HeadRoot, BtnInvite;
    public Text TextName, TextLevel;

    UIHeadBoxItem? _head;
    PlayerInfo? _player;

    public void Find()
    {
        if (FindInputField.Text.Trim() is not { Length: > 0 } id)
            UIPopupTips.ShowLocalized("Friend_FindFriendError_0");
        else
            PlayerInfoManager.Instance.RequestPlayerDetailInfo(id.ToUpperInvariant(), player =>
            {
                if (!IsDestroyed && player != null)
                    Show(player);
            }, "Friend_FindFriendError_1");
    }

    public void Invite()
    {
        if (_player is { } player)
            GuildManager.Instance.ReqGuildInvite(player.UserId, () =>
            {
                if (!IsDestroyed)
                    PlayerItem.SetActive(false);
            });
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        PlayerItem.SetActive(false);
    }

    void Show(PlayerInfo player)
    {
        _player = player;
        PlayerItem.SetActive(true);
        TextName.Content = player.UserName;
        TextLevel.Content = Localization.GetText("Guild_Level", player.Level);
        UIHeadBoxItem.ShowAt(ref _head, HeadRoot)?.InitUI(player, null);
        BtnInvite.SetActive(GuildUtility.CheckPlayerCanInvite(player));
    }
}
