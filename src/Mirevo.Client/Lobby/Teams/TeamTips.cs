namespace Mirevo.Client.Lobby;

/// <summary>Tells in the chat of the team what its members do.</summary>
public static class TeamTips
{
    extension(ChatMgr chat)
    {
        public void AddTeamTipsMsgData(string userId, ETeamTipsMsgType type)
        {
            if (PlayerInfoManager.Instance.GetPlayerInfo(userId) is not { } player)
                return;
            var name = Util.RemoveRichTextChar(player.UserName == "" ? userId : player.UserName);
            var text = type switch
            {
                ETeamTipsMsgType.Join => Localization.GetText("Chat_JoinTeam", name),
                ETeamTipsMsgType.Leave => Localization.GetText("Chat_LeaveTeam", name),
                ETeamTipsMsgType.Kick when SelfPlayerInfo.IsSelf(userId) => Localization.GetText("Chat_SelfKickTeam"),
                ETeamTipsMsgType.Kick => Localization.GetText("Chat_KickTeam", name),
                _ => Localization.GetText("Chat_6", name),
            };
            UIPopupTips.Show(text);
            chat.Team.Tell(ChatMsgData.Notice(text));
        }
    }
}
