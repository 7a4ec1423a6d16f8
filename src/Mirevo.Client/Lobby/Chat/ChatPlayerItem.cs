/*
 * Fills a row of the list of private talks and handles its clicks. SetFillParam stores the talker
 * and has to run before OnClick or OnClickClose, which read the stored one. Both lead back to the
 * PrivateChatView of UIChat.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Somebody with whom the player talks.</summary>
public class ChatPlayerItem : Component, IScrollViewFillItem
{
    const float HeadSize = .5f;

    public RectNode HeadPoint;
    public Image StateIcon;
    public Node Selected, RedPointObj;
    public Text PlayerName;

    /// <summary>Whom the player follows stays, so there has to be something to delete.</summary>
    public Node DeleteBtn;

    ChatState? _talker;
    UIHeadBoxItem? _head;

    public void SetFillParam(object? p, int idx)
    {
        if (p is not ChatState talker)
            return;
        _talker = talker;
        // May be null or have no name yet; then a text for "updating" stands in.
        var player = PlayerInfoManager.Instance.GetPlayerInfo(talker.UserId);
        UIHeadBoxItem.ShowAt(ref _head, HeadPoint, HeadSize)?.InitUI(player, OnClick);
        PlayerName.Content = player is { UserName.Length: > 0 } ? player.UserName : Localization.GetText("Common_UpdatingNickName");
        StateIcon.SetSpriteDynamic(player?.GetStateIconName(false));
        Selected.SetActive(talker.IsTalking);
        // The open talk gets no red point, as its news are already in sight.
        RedPointObj.SetActive(talker is { IsNew: true, IsTalking: false });
        DeleteBtn.SetActive(!FriendsDataMgr.Instance.CheckFriendStatuByIdByType(talker.UserId, FRIENDTYPE.Follow)
            || ChatMgr.Instance.GetChatMsgDatas(EChatType.PERSONAL_CHAT, talker.UserId).Count > 0);
    }

    public void OnClick() => UIChat.Instance.PrivateChatView.TalkTo(_talker!.UserId);

    public void OnClickClose()
    {
        // Kept apart from _talker, because the row may show somebody else by the time the dialog
        // is answered.
        var id = _talker!.UserId;
        UIPopupDialog.ConfirmLoss(Localization.GetText("Chat_DeleteHistory"), "Chat_Delete", () =>
        {
            ChatMgr.Instance.DelTalker(id);
            // The window may be closed or on another channel by then. If nobody is left to talk
            // to, TalkTo gets an empty id.
            if (UIChat.HasInstance && UIChat.Instance.PrivateChatView.Node.ActiveSelf)
                UIChat.Instance.PrivateChatView.TalkTo(ChatMgr.Instance.GetPrivateCurrentTalker()?.UserId ?? "");
        });
    }
}
