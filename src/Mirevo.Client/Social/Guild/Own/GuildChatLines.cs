namespace Mirevo.Client.Social;

/// <summary>The latest lines of the guild's chat, and the way into it.</summary>
public class GuildChatLines : UILink
{
    const int Most = 9;

    public Text Lines;

    public static void OpenChat() => UIChat.OpenUI(EChatType.GUILD_CHAT);

    protected override void HookEnable()
    {
        When(ChatMgr.Instance.GuildChatMsgDlg, _ => Show());
        Show();
    }

    void Show()
    {
        var lines = ChatMgr.Instance.GetChatMsgDatas(EChatType.GUILD_CHAT);
        Lines.Content = lines.Count == 0 ? Localization.GetText("Guild_Chat_None")
            : string.Join('\n',
                lines.TakeLast(Most)
                    .Select(
                        line => $"<color=#FFE27A>{Util.RemoveRichTextChar(line.UserName)}</color>  {Util.RemoveRichTextChar(line.Msg)}"));
    }
}
