/*
 * Fills one side of a chat row with the sender, the bubble and, for others, an action button. Show
 * is called again with other messages on the same object, so it sets each part anew and keeps the
 * message for the click handlers. The order matters: the guild is shown before the line is fitted,
 * and the bubble gets its size before the button is placed beside it.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Who says something, what, and what can be done with it.</summary>
public class WorldChatSide : Component
{
    const float Gap = 8;

    public RectNode HeadPoint;

    /// <summary>The sender, above the bubble.</summary>
    public RowLayout Line;
    public Text TxtName, TxtLv;
    public Image CupIcon, CountryIcon, DeviceIcon, ImageGuildLogo;

    /// <summary>The sender's guild; among its members what the sender is there.</summary>
    public Text TextGuildName;
    public UIBubble Bubble;

    /// <summary>Joins, watches or translates. Only others have it.</summary>
    [Optional] public Button? ActionBtn;
    [Optional] public Text? ActionText;

    UIHeadBoxItem? _head;
    ChatMsgData _message;

    /// <summary>
    /// Taken off the bubble's width beforehand, so that the button has room: a button 60 wide costs
    /// 68. The condition has to agree with ShowAction.
    /// </summary>
    public float WidthOfAction(in ChatMsgData message) =>
        ActionBtn != null && ChatActions.NameOf(message) != "" ? ActionBtn.RectNode.Rect.Width + Gap : 0;

    public void Show(in ChatMsgData message, float mostWidth)
    {
        // A menu open at this head belongs to the previous sender. Showing the same message again
        // leaves it open.
        if (message.MsgId != _message.MsgId)
            UIPopupPlayerMenu.CloseAt(HeadPoint);
        _message = message;
        // Taken once and kept for later messages; if there was none to take, the next Show tries
        // again.
        _head ??= PlayerHeads.Take(HeadPoint);
        _head?.InitUI(message.HeadIconId, message.HeadPicFrame, OpenMenu);
        // Written in full each time, because FitLine may have shortened it for the message before.
        TxtName.Content = message.UserName == "" ? Localization.GetText("Common_UpdatingNickName") : message.UserName;
        SelfPlayerInfo.PlayerInfo.SetNamePassPortInfo(TxtName, message.PassportSpecialNameType);
        TxtLv.Node.SetActive(message.Level > 0 && !OnlineState.InMatch);
        if (TxtLv.Node.ActiveSelf)
            TxtLv.Content = Localization.GetText("Team_26", message.Level);
        CupIcon.Node.SetActive(message.Cup > 0 && !OnlineState.InMatch);
        if (CupIcon.Node.ActiveSelf)
            CupIcon.SetSpriteDynamic(CupDataMgr.Instance.GetCupDataByCupID(message.Cup)?.Icon2);
        // Shown only if there is a country and a sprite could be set for it.
        CountryIcon.Node.SetActive(message.Country != "" && Util.SetAreaIdentifySprite(CountryIcon, message.Country, message.Province));
        DeviceIcon.SetSpriteDynamic(PlayerDeviceSprite.GetSpriteName(message.DeviceType));
        ShowGuild(message);
        FitLine();
        Bubble.Init(ChatActions.AsText(message), mostWidth);
        ShowAction(ChatActions.NameOf(message));
    }

    /// <summary>
    /// Reads the message at the click, so one handler serves whatever is shown by then.
    /// </summary>
    protected override void HookWake() => ActionBtn?.OnClick.Add(() => ChatActions.Do(_message));

    void ShowGuild(in ChatMsgData message)
    {
        // Guild data that isn't valid counts as no guild.
        var guild = message.GuildInfo is { IsValid: true } known ? known : null;
        var isAmongMembers = message.channelType == CHATTYPE.Guild;
        // Among members the role stands in place of the name, and a sender without a role gets no
        // text; the logo is left out there too.
        TextGuildName.Node.SetActive(guild != null && (!isAmongMembers || guild.RoleType != GUILDROLETYPE.Roletypenull));
        if (TextGuildName.Node.ActiveSelf)
            TextGuildName.Content = isAmongMembers ? GuildUtility.GetGuildRoleTypeName(guild!.RoleType) : guild!.Name;
        ImageGuildLogo.Node.SetActive(guild != null && !isAmongMembers);
        if (ImageGuildLogo.Node.ActiveSelf)
            GuildUtility.SetGuildLogo(ImageGuildLogo, guild!.LogoID);
    }

    /// <summary>The guild is left out where it has no room. A name that is too long even so ends with "…".</summary>
    void FitLine()
    {
        foreach (var part in (ReadOnlySpan<Graphic>)[TextGuildName, ImageGuildLogo])
        {
            Line.LayoutNow(Axis.Horizontal);
            if (Line.LayoutSize(Axis.Horizontal, LayoutMeasure.Preferred) <= Line.RectNode.Rect.Width)
                return;
            part.Node.SetActive(false);
        }
        // With both parts hidden the line is laid out once more, so that the name is cut to the
        // width it has now.
        Line.LayoutNow(Axis.Horizontal);
        TxtName.Content = Utility.GetShortString(TxtName.Content, TxtName);
    }

    void ShowAction(string name)
    {
        if (ActionBtn == null)
            return;
        ActionBtn.Node.SetActive(name != "");
        if (name == "")
            return;
        ActionText!.Content = Localization.GetText(name);
        var bubble = Bubble.RectNode;
        // A bubble at 40 that is 200 wide puts the button at 248.
        ActionBtn.RectNode.AnchoredPosition =
            new Vector2(bubble.AnchoredPosition.X + bubble.Rect.Width + Gap, bubble.AnchoredPosition.Y - Gap);
    }

    internal void OpenMenu()
    {
        // Nothing opens while the sender's data isn't known.
        if (PlayerInfoManager.Instance.GetPlayerInfo(_message.UserId) is { } player)
            UIPopupPlayerMenu.ShowMenu(player, GroupType.Filter, HeadPoint, null, _message);
    }
}
