namespace Mirevo.LocalServer.Features;

/// <summary>The chat outside of matches.</summary>
sealed class ChatFeature(AccountList accounts, People people, WorldChat world, Letters letters, TownsfolkFeature townsfolk,
    TimeProvider clock, Addresses addresses) : Feature
{
    const int KeptPhrases = 50;
    const int SecondsBetweenLines = 3;

    readonly Pauses _pauses = new(clock, SecondsBetweenLines), _privatePauses = Pauses.ForTalk(clock);

    public override void Register(Router router)
    {
        router.On<CSReqApplyChat, CSRspApplyChat>((account, _, response) =>
        {
            response.ChatTCPSvrAddr = addresses.Links;
            response.SessionId = account.SessionId;
            return RESULT.Success;
        });
        router.OnLink<CSReqChatLogin, CSRspChatLogin>(Login);
        router.On<CSReqWorldChat, CSRspWorldChat>(SayToAll);
        router.On<CSReqChat, CSRspChat>(SayToOne);
        router.On<CSReqShieldChat, CSRspShieldChat>((account, request, _) =>
        {
            account.Save.Extra.ChatShielding = request.Opening;
            return RESULT.Success;
        });
        router.On<CSReqPresetFastChat, CSRspPresetFastChat>((account, request, response) =>
        {
            account.Save.FastChat.Clear();
            account.Save.FastChat.Add(request.ChatIds.Take(KeptPhrases));
            response.ChatIds.Add(account.Save.FastChat);
            return RESULT.Success;
        });
        router.On<CSReqHistoryChatMsg, CSRspHistoryChatMsg>((account, request, response) =>
        {
            if (request.Ct is CHATTYPE.All or CHATTYPE.World)
                response.World.Add(world.For(account));
            return RESULT.Success;
        });
    }

    public override void FillLogin(Account account, CSRspLogin login)
    {
        login.WorldChatLimit = 1; // the account level from which one may speak
        login.FastChatList.Add(account.Save.FastChat);
    }

    public override void AfterLogin(Account account)
    {
        if (world.For(account).ToList() is { Count: > 0 } latest)
            account.Notify(CSMsgID.NtfHistoyChatMsg, new CSNtfHistoryChatMsg { World = { latest } });
        letters.Bring(account);
    }

    public override void Tick() => letters.Tick();

    RESULT Login(Link link, CSReqChatLogin request, CSRspChatLogin response)
    {
        if (accounts.Find(request.Id) is not { Lobby: not null } account || request.SessionId != account.SessionId)
            return RESULT.AuthenticFail;
        if (!link.TryOpen(LinkRole.Chat))
            return RESULT.Fail;
        (account.Chat, link.Account) = (link, account);
        return RESULT.Success;
    }

    RESULT SayToAll(Account account, CSReqWorldChat request, CSRspWorldChat response)
    {
        if (!Texts.IsLine(request.Content, request.Emotion, request.SourceType)
            || !_pauses.TryBegin(account.Id, CHATTYPE.World, out var next))
            return RESULT.Fail;
        world.Say(people.Find(account.Id)!, request);
        response.NextSendTime = next;
        response.SourceType = request.SourceType;
        if (request.SourceType == CHATSOURCETYPE.Player)
            townsfolk.HearInWorld(account, request.Content);
        return RESULT.Success;
    }

    RESULT SayToOne(Account account, CSReqChat request, CSRspChat response)
    {
        if (people.Find(request.ReceiverId) == null || !Texts.IsLine(request.Content, request.EmotionId, request.SourceType))
            return RESULT.Fail;
        if (!_privatePauses.TryBegin(account.Id, CHATTYPE.Personal, out _))
            return RESULT.WorldChatSilence;
        response.Content = request.Content;
        response.SourceType = request.SourceType;
        if (accounts.Find(request.ReceiverId) is { } other)
            letters.Send(account, other, request);
        else if (CastList.Find(request.ReceiverId) is { } member)
            townsfolk.HearInPrivate(account, member);
        return RESULT.Success;
    }
}
