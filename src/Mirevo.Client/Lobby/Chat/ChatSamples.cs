/*
 * Fills the chat windows with made-up content, so that they can be looked at without other
 * players. Each entry of All is named after a window, with a suffix for a special state. Most
 * entries hand notifications to the network through Tell, as if they had come in, and then open
 * the window, whose view reads the stored messages when it is entered. Person makes the senders
 * for the world and invitation channels.
 */
using Google.Protobuf;

namespace Mirevo.Client.Lobby;

sealed class ChatSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIChat)] = static () =>
        {
            // One line of each sort: a short one from somebody else, one from the player, a long
            // one, and an emote without words.
            foreach (var (speaker, words, emote) in new[] { ("1", Text("ShortCutChat1"), 0u),
                (SelfPlayerInfo.UserId, Text("ShortCutChat2"), 0u), ("2", LongText, 0u), ("3", "", 14001u) })
                Tell(CSMsgID.NtfWorldChat,
                    new CSNtfWorldChat { WorldChat = new() { BaseInfo = Person(speaker), Content = words, EmotionId = emote,
                        Timestamp = Util.GetSvrUtcTime() } });
            UIChat.OpenUI(EChatType.WORLD_CHAT);
        },
        [nameof(UIChat) + "-menu"] = static () =>
        {
            for (var i = 1; i <= 3; i++)
                Tell(CSMsgID.NtfWorldChat, new CSNtfWorldChat { WorldChat = new() { BaseInfo = Person($"{i}"), Content = LongText } });
            UIChat.OpenUI(EChatType.WORLD_CHAT);
            // Rows exist only once the window is open. Freed ones stay in the tree but inactive,
            // so the last active one is taken; Last throws if there is none.
            UIChat.Instance.Page.ScrollViewFiller.Node.GetAllBelow<WorldChatItem>().Last(static row => row.Node.ActiveInTree)
                .Others.OpenMenu();
        },
        [nameof(UIChat) + "-invite"] = static () =>
        {
            // InviteDes is left out, so ChatActions takes the words from "Team_29". Without a map,
            // RoomType 5 is named by "Mode_Type_5".
            foreach (var kind in new[] { INVITETYPE.InviteTeam, INVITETYPE.InviteObserve })
                Tell(CSMsgID.NtfWorldInvite, new CSNtfWorldInvite
                {
                    Type = kind,
                    WorldInvite = new() { BaseInfo = Person("2"),
                        Content = new InviteInfo { RoomId = 5, RoomType = 5, MemberCount = 1, Key = "Team_29" }.Write(),
                        Timestamp = Util.GetSvrUtcTime() },
                });
            UIChat.OpenUI(EChatType.INVITE_CHAT);
        },
        [nameof(UIChat) + "-private"] = static () =>
        {
            GameSettings.Instance.ShieldPrivate = false;
            for (var i = 1; i <= 4; i++)
            {
                // A private line carries only the sender's id. Without this info ChatPlayerItem
                // would show its text for a missing name.
                PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = $"{i}", UsrName = People[i], Level = 12,
                    HeadPic = 12000u + (uint)i, MMR = 1200 });
                Tell(CSMsgID.NtfChat,
                    new CSNtfChat { SenderId = $"{i}", Content = Text($"ShortCutChat{i}"), Timestamp = Util.GetSvrUtcTime() });
            }
            UIChat.OpenUI("2");
        },
        [nameof(UIChat) + "-long"] = static () =>
        {
            // Every fifth line is long, so rows of different heights have to be placed and reused
            // while scrolling through 1000 of them.
            for (var line = 1; line <= 1000; line++)
                Tell(CSMsgID.NtfTeamMsg,
                    new CSNtfTeamMsg { Id = "1", Msg = $"{line}. {(line % 5 == 0 ? LongText : Text("ShortCutChat1"))}",
                        Timestamp = Util.GetSvrUtcTime() + line });
            UIChat.OpenUI(EChatType.TEAM_CHAT);
        },
        [nameof(UIChat) + "-match"] = static () =>
        {
            // These lines go straight to MatchChat, not through Tell. The speaker serves as both
            // id and name.
            foreach (var (speaker, words) in new[] { ("Bramblewick", Text("ShortCutChat1")), (SelfPlayerInfo.UserId, Text("ShortCutChat2")),
                ("Pearlgrumble", LongText), ("Pearlgrumble", NamesInAllQualities) })
                MatchChat.Instance.Add(new CSNtfPvpChat { Id = speaker, UserName = speaker, Content = words,
                    Index = ChatMgr.NoPlayer, HeadPic = 1 });
            // Set before the window opens, so that whatever asks for Place.Match while it opens is
            // told yes.
            OnlineState.IsAt[(int)Place.Match] = static () => true;
            UIChat.OpenUI(EChatType.BATTLE_CHAT);
        },
        [nameof(UIPopupWorldInvite)] = static () => UIPopupWorldInvite.OpenUI(UIPopupWorldInvite.ShowType.BattleInvite),
    };

    /// <summary>
    /// One line with six parts, "Name0" to "Name5", each in the colour of its quality.
    /// </summary>
    static string NamesInAllQualities => CampLine.Write(Enumerable.Range(0, 6).Select(static quality =>
        new BattleChatCampInfo(CampMsgType.Text, $"Name{quality}", UIBattleHelper.GetQualityHexColorRichText((uint)quality))));

    /// <summary>
    /// Other ids than the player's have to be numbers and valid indexes of People. Id "2" gives
    /// level 14, MMR 1500 and picture 12002.
    /// </summary>
    static CSDTPlayerSimpleInfo Person(string id) => SelfPlayerInfo.IsSelf(id) ? new() { Id = id }
        : new() { Id = id, UsrName = People[int.Parse(id)], Level = 7 * uint.Parse(id), MMR = 900 + 300 * uint.Parse(id), Country = "SE",
            HeadPic = 12000 + uint.Parse(id), PlatFormType = id == "1" ? PLATFORMTYPE.Android : PLATFORMTYPE.Pc,
            PassportTypeIds = { uint.Parse(id) }, GuildInfo = new() { Name = "The Night Owls", Sign = 1001 } };

    static void Tell(CSMsgID id, IMessage news)
    {
        _ = ChatMgr.Instance; // it has to exist to hear it
        HallConnector.Instance.Network.Pretend(id, news);
    }
}
