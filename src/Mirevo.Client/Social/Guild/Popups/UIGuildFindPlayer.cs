namespace Mirevo.Client.Social;

/// <summary>Finds a player by id, to invite.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIGuildFindPlayer")]
[With<UIHallGuildMembers>]
public class UIGuildFindPlayer : UIGuildBase<UIGuildFindPlayer>
{
    public InputField FindInputField;
    public UIGuildPlayerCard PlayerItem;
    public Node BtnInvite;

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
                    Show(null);
            });
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Show(null);
        FindInputField.OnChanged.Add(text =>
        {
            if (text == "")
                Show(null);
        });
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        FindInputField.Focus();
    }

    internal void Show(PlayerInfo? player)
    {
        _player = player;
        PlayerItem.Node.SetActive(player != null);
        BtnInvite.SetActive(player != null);
        if (player != null)
            PlayerItem.Set(player);
    }
}
