namespace Mirevo.Client.Social;

/// <summary>The latest lines of the guild's chat, as many as there is room for, and the way into it.</summary>
public class GuildChatLines : UILink
{
    const int Most = 20;

    public Text Lines;
    public Node NewLines;

    public static void OpenChat() => UIChat.OpenUI(EChatType.GUILD_CHAT);

    protected override void HookEnable()
    {
        When(ChatMgr.Instance.GuildChatMsgDlg, _ => Show());
        When(ChatMgr.Instance.RefreshRedPoint, _ => ShowRedPoint());
        Show();
        ShowRedPoint();
    }

    void Show()
    {
        string[] said = [.. ChatMgr.Instance.GetChatMsgDatas(EChatType.GUILD_CHAT).TakeLast(Most)
            .Select(static line => $"<color=#FFE27A>{Util.RemoveRichTextChar(line.UserName)}</color>  {ChatLine.WordsOf(line)}")];
        Lines.Content = said.Length == 0 ? Localization.GetText("Guild_Chat_None") : string.Join('\n', said);
        for (var first = 1; first < said.Length && Lines.PreferredHeight > Lines.RectNode.Rect.Height; first++)
            Lines.Content = string.Join('\n', said[first..]);
    }

    void ShowRedPoint() => NewLines.SetActive(ChatMgr.Instance.CheckIsShowRedPoint());
}
