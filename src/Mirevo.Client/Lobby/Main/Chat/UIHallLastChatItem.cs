namespace Mirevo.Client.Lobby;

/// <summary>Shows the latest message of a channel.</summary>
public class UIHallLastChatItem : Component
{
    public Image picIcon;
    public Text textTag, textMsg;

    /// <summary>Team and guild, world, one player.</summary>
    public Sprite[] Sprites = [];

    public void InitUI(LastChatData data)
    {
        var (tag, icon) = data.ChatType switch
        {
            CHATTYPE.Personal => ("Com_menu_privateChat", 2),
            CHATTYPE.Team => (TeamManager.Instance.IsRoom ? "Create_Room_Room_3" : "Chat_Team", 0),
            CHATTYPE.Guild => ("Guild_Join_UITitle_01", 0),
            CHATTYPE.World => ("Chat_World", 1),
            _ => ("Chat_World", 0),
        };
        textTag.Content = Localization.GetText(Sprites.Length > 0 ? tag : "Chat_World");
        if (icon < Sprites.Length)
            picIcon.Sprite = Sprites[icon];
        var name = data.MsgData.UserName;
        if (name == "")
            name = data.MsgData.UpdatePlayerBaseInfo().UserName; // a letter can come before anything is known about who wrote it
        var sender = Util.RemoveRichTextChar(name);
        var words = ChatLine.Fit(sender, ChatLine.WordsOf(data.MsgData), textMsg);
        textMsg.Content = string.IsNullOrEmpty(sender) ? words : $"<color=#FFF843>{sender}:</color> {words}";
    }
}
