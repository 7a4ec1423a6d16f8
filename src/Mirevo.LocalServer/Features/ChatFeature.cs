namespace Mirevo.LocalServer.Features;

/// <summary>The chat outside of matches. Now and then somebody of the cast has something to say too.</summary>
sealed class ChatFeature(AccountList accounts, People people, ServerThread thread, TimeProvider clock, Addresses addresses) : Feature
{
    const int KeptLines = 50;
    const int SecondsBetweenLines = 3;
    static readonly TimeSpan timeToAnswer = TimeSpan.FromSeconds(4);

    readonly Pauses pauses = new(clock, SecondsBetweenLines);
    readonly Queue<CSDTWorldChat> world = [];
    readonly string[] smallTalk = CastList.SmallTalk;

    public override void Register(Router router)
    {
        router.On<CSReqApplyChat, CSRspApplyChat>(CSMsgID.ReqApplyChat, (account, _, response) =>
        {
            response.ChatTCPSvrAddr = addresses.Links;
            response.SessionId = account.SessionId;
            return RESULT.Success;
        });
        router.OnLink<CSReqChatLogin, CSRspChatLogin>(CSMsgID.ReqChatLogin, Login);
        router.On<CSReqWorldChat, CSRspWorldChat>(CSMsgID.ReqWorldChat, SayToAll);
        router.On<CSReqChat, CSRspChat>(CSMsgID.ReqChat, SayToOne);
        router.On<CSReqShieldChat, CSRspShieldChat>(CSMsgID.ReqShieldChat, (account, request, _) =>
        {
            account.Save.Extra.ChatShielding = request.Opening;
            return RESULT.Success;
        });
        router.On<CSReqPresetFastChat, CSRspPresetFastChat>(CSMsgID.ReqPresetFastChat, (account, request, response) =>
        {
            account.Save.FastChat.Clear();
            account.Save.FastChat.Add(request.ChatIds.Take(KeptLines));
            response.ChatIds.Add(account.Save.FastChat);
            return RESULT.Success;
        });
        router.On<CSReqHistoryChatMsg, CSRspHistoryChatMsg>(CSMsgID.ReqHistoryChatMsg, (_, request, response) =>
        {
            if (request.Ct is CHATTYPE.All or CHATTYPE.World)
                response.World.Add(world);
            return RESULT.Success;
        });
    }

    public override void FillLogin(Account account, CSRspLogin login)
    {
        login.WorldChatLimit = 1; // the account level from which one may speak
        login.FastChatList.Add(account.Save.FastChat);
    }

    RESULT Login(Link link, CSReqChatLogin request, CSRspChatLogin response)
    {
        if (accounts.Find(request.Id) is not { Lobby: not null } account || request.SessionId != account.SessionId)
            return RESULT.AuthenticFail;
        if (!link.TryOpen(LinkRole.Chat))
            return RESULT.Fail;
        account.Chat = link;
        return RESULT.Success;
    }

    RESULT SayToAll(Account account, CSReqWorldChat request, CSRspWorldChat response)
    {
        if (!Texts.IsLine(request.Content, request.Emotion) || !pauses.TryBegin(account.Id, CHATTYPE.World, out var next))
            return RESULT.Fail;
        Publish(People.Describe(account.Save), request.Content, request.Emotion, request.WorldChatType, request.SourceType);
        response.NextSendTime = next;
        response.SourceType = request.SourceType;
        if (Random.Shared.Next(2) == 0)
            Later(() => Publish(people.Describe(CastList.Pick(1, Random.Shared.Next()).First()), Random.Shared.GetItems(smallTalk, 1)[0]));
        return RESULT.Success;
    }

    RESULT SayToOne(Account account, CSReqChat request, CSRspChat response)
    {
        if (people.Find(request.ReceiverId) == null || !Texts.IsLine(request.Content, request.EmotionId))
            return RESULT.Fail;
        response.Content = request.Content;
        response.SourceType = request.SourceType;
        if (accounts.Find(request.ReceiverId) is { } other)
        {
            if (!other.Save.Blocked.ContainsKey(account.Id))
                other.NotifyChat(CSMsgID.NtfChat, Line(account.Id, other.Id, request.Content, request.EmotionId, request.SourceType));
        }
        else
            Later(() => account.NotifyChat(CSMsgID.NtfChat, Line(request.ReceiverId, account.Id, Random.Shared.GetItems(smallTalk, 1)[0])));
        return RESULT.Success;
    }

    void Publish(CSDTPlayerBaseInfo speaker, string text, uint emotion = 0, WORDCHAT channel = default, CHATSOURCETYPE source = default)
    {
        var line = new CSDTWorldChat
        {
            BaseInfo = People.Brief(speaker),
            Content = text,
            EmotionId = emotion,
            WorldChatType = channel,
            SourceType = source,
            Timestamp = Calendar.Now(clock),
        };
        world.Enqueue(line);
        if (world.Count > KeptLines)
            world.Dequeue();
        foreach (var account in accounts.All.Where(account => !account.Save.Blocked.ContainsKey(speaker.Id)))
            account.NotifyChat(CSMsgID.NtfWorldChat, new CSNtfWorldChat { WorldChat = line });
    }

    CSNtfChat Line(string sender, string receiver, string text, uint emotion = 0, CHATSOURCETYPE source = default) => new()
    {
        SenderId = sender,
        RecverId = receiver,
        Content = text,
        EmotionId = emotion,
        SourceType = source,
        Timestamp = Calendar.Now(clock),
    };

    void Later(Action action) => thread.PostLater(action, timeToAnswer, clock);
}
