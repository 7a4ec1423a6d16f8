namespace Mirevo.Client.Social;

/// <summary>Reads what comes from others.</summary>
public partial struct ChatMsgData
{
    /// <summary>The player's own records know more than what the server sends along.</summary>
    public static ChatMsgData Creat(CSDTWorldChat line) =>
        By(line.BaseInfo).Saying(line.Content, line.EmotionId, line.SourceType, line.NeedLocalize) with { SendTime = line.Timestamp };

    public static ChatMsgData Creat(CSNtfTeamMsg line) =>
        By(line.Id).Saying(line.Msg, line.Emotion) with { SendTime = line.Timestamp };

    public static ChatMsgData Creat(GuildChatInfo line) =>
        By(line.Player).Saying(line.Content, line.Emotion, isKey: line.NeedLocalize) with { SendTime = line.Timestamp,
            channelType = CHATTYPE.Guild };

    public static ChatMsgData Creat(CSNtfChat line) =>
        By(line.SenderId)
            .Saying(line.Content, line.EmotionId, line.SourceType, line.NeedLocalize) with { SendTime = line.Timestamp,
                ReceiverId = line.RecverId };

    /// <summary>Something that nobody says.</summary>
    public static ChatMsgData Notice(string text) =>
        new() { Msg = text, Type = MsgType.System, time = (long)Time.Real, SendTime = Util.GetSvrUtcTime() };

    /// <summary>The sender as known by now.</summary>
    public readonly ChatMsgData UpdatePlayerBaseInfo() =>
        PlayerInfoManager.Instance.GetPlayerInfo(UserId) is { UserName.Length: > 0 } player
        ? this with
        {
            UserName = player.UserName, Level = player.Level, Country = player.Country, Province = player.Province, Cup = player.CurMaxCup,
            HeadIconId = player.headIconId, HeadPicFrame = player.HeadPicFrame, BubbleId = player.GetShowItem(ITEMTYPE.ChatBubble),
            GuildInfo = player.GuildInfo.Copy(), DeviceType = player.LastLoginDeviceType,
            PassportSpecialNameType = player.BattlePassportSpecialNameType,
        }
        : this;

    static ChatMsgData By(string userId) => new ChatMsgData { UserId = userId, time = (long)Time.Real }.UpdatePlayerBaseInfo();

    static ChatMsgData By(CSDTPlayerSimpleInfo? player)
    {
        if (player == null)
            return new() { time = (long)Time.Real };
        if (SelfPlayerInfo.IsSelf(player.Id))
            return By(player.Id);
        PlayerInfoManager.Instance.GetPlayerInfo(player.Id, false)?.HearFrom(player.UsrName);
        return new()
        {
            UserId = player.Id, UserName = player.UsrName, Level = player.Level, Country = player.Country, Province = player.Province,
            Cup = CupDataMgr.Instance.GetCupDataByScore(Math.Max(player.MMR, player.TMMR))?.Cup ?? 0,
            HeadIconId = player.HeadPic, HeadPicFrame = player.HeadPicFrame, BubbleId = player.ChatBubble,
            GuildInfo = App.PlayerGuildInfo.Create(player.GuildInfo), DeviceType = player.PlatFormType, time = (long)Time.Real,
            PassportSpecialNameType = SelfPlayerInfo.PlayerInfo.SetBattlePassportSpecialNameType(player.PassportTypeIds, isSelf: false),
        };
    }

    /// <param name="isKey">The reader sees it in the own language.</param>
    readonly ChatMsgData Saying(string content, uint expression, CHATSOURCETYPE source = CHATSOURCETYPE.Player, bool isKey = false)
    {
        if (source == CHATSOURCETYPE.RecommendShare)
            return SharedLineup.Read(content) is { } lineup
                ? this with { Type = MsgType.Recommend, recommendBase = lineup, Msg = content }
                : this with { Msg = Localization.GetText("Chat_Replace") };
        return this with
        {
            Msg = Util.RemoveRichTextChar(isKey ? Localization.GetText(content) : content),
            ExpressionId = expression,
            Type = expression == 0 ? MsgType.Common : MsgType.Expression,
        };
    }
}
