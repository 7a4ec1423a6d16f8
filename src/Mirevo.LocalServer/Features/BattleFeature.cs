using System.Security.Cryptography;

namespace Mirevo.LocalServer.Features;

/// <summary>What passes between a player and a match: mostly bytes that only the rules understand.</summary>
sealed class BattleFeature(BattleList battles, AccountList accounts, GuildList guilds, CupCalendar cups, TimeProvider clock) : Feature
{
    const int SecondsBetweenLines = 2;

    readonly Pauses _pauses = new(clock, SecondsBetweenLines);

    public override void Register(Router router)
    {
        router.OnLink<CSReqPvpLogin, CSRspPvpLogin>(Login);
        router.OnAnySeat<CSReqPassThrough, CSRspPassThrough>((seat, request, _) =>
        {
            seat.Room.Receive(seat.Index, request.Data);
            return RESULT.Success;
        });
        router.OnSeat<CSReqLoadingProgress, CSRspLoadingProgress>(ShowLoading);
        router.OnSeat<Nothing, Nothing>(id: CSMsgID.ReqPvpPlayerReady, handle: (seat, _, _) =>
        {
            seat.Room.Notify(CSMsgID.NtfPvpPlayerReady, new CSNtfPvpPlayerReady { Id = seat.Account.Id });
            return RESULT.Success;
        });
        router.OnSeat<Nothing, Nothing>(id: CSMsgID.ReqPvpClientReady, handle: (_, _, _) => RESULT.Success);
        router.OnSeat<CSReqSetMessengerPos, CSRspSetMessengerPos>((seat, request, response) =>
        {
            response.Success = true;
            seat.Room.Walk(new CSNtfPvpUpdateMessengerPos { PlayerIndex = seat.Index, Pos = request.Pos, Type = request.Type });
            return RESULT.Success;
        });
        router.OnSeat<CSReqVisitPlayer, CSRspVisitPlayer>((seat, request, _) =>
        {
            seat.Room.Visit(new CSNtfVisitPlayer { SrcPlayerIndex = seat.Index, DestPlayerIndex = request.DestPlayerIndex });
            return RESULT.Success;
        });
        router.OnAnySeat<CSReqPvpChat, CSRspPvpChat>(Chat);
        router.OnSeat<CSReqAutoBattleOP, CSRspAutoBattleOP>((seat, request, response) =>
        {
            if (seat.Account.Room != seat.Room)
                return RESULT.Fail; // the match is over
            response.CrossData = seat.Room.Advise(seat.Index, request.CrossData);
            return RESULT.Success;
        });
        router.OnAnySeat<Nothing, CSRspBattleCampResult>(id: CSMsgID.ReqBattleCampresult, handle: (seat, _, response) =>
        {
            response.CampData.Add(seat.Room.Report().Camp);
            return RESULT.Success;
        });
        router.OnAnySeat<CSReqLeaveGameEarly, CSRspLeaveGameEarly>(Leave);
        router.OnSeat<CSReqPvpRoundEnd, CSRspPvpRoundEnd>((_, _, _) => RESULT.Success);
    }

    RESULT Login(Link link, CSReqPvpLogin request, CSRspPvpLogin response)
    {
        var account = accounts.Find(request.Id);
        var room = account?.Room;
        if (account == null || (room == null ? !battles.IsInterrupted(account) : room.NumberOf(account.Id) != request.PvpId))
            return RESULT.PvpNotExist;
        if (room == null || account.Lobby == null)
        {
            // Both links dropped and this one is back first. A refusal would end the match; without an answer the client tries again.
            link.Close("the player has yet to come back to the lobby");
            return RESULT.Fail;
        }
        if (!link.TryOpen(LinkRole.Battle))
            return RESULT.Fail;

        var self = room.Players.Concat(room.Onlookers).First(person => person.Id == account.Id);
        var key = RandomNumberGenerator.GetBytes(CsMsgCryptor.KeyLength);
        response.PvpId = request.PvpId;
        response.TcpKey = ByteString.CopyFrom(key);
        response.Mode = room.Mode;
        response.MeleeRule = room.Kind.MeleeRule;
        response.CustomSubMode = room.Kind.SubMode;
        response.ExtData = new() { MapID = (uint)room.Kind.Map, SubMapID = (uint)room.Kind.Variant };
        response.TeamGroup = self.TeamGroup;
        response.PlayerIndex = self.Index;
        (response.PvpVoiceId, response.CampVoiceId) = (VoiceFeature.RoomOf(room), VoiceFeature.RoomOf(room, self.Camp));
        response.CreateTime = room.Created.ToUnixTimeSeconds();
        (response.TournamentId, response.IsTournamentRoom) = (room.Kind.Cup, cups.HasRoom(room.Kind));
        response.GameStartTime = room.HasBegun ? room.Created.ToUnixTimeSeconds() : 0;
        response.Players.Add(room.Players);
        response.Players.Add(room.Onlookers);
        link.ChangeKey(key);
        link.AfterResponse += () =>
        {
            account.Battle = link;
            link.Seat = new BattleSeat(room, room.Enter(self, link), account);
        };
        return RESULT.Success;
    }

    static RESULT Leave(BattleSeat seat, CSReqLeaveGameEarly request, CSRspLeaveGameEarly response)
    {
        if (seat.Account.Room != seat.Room)
            return RESULT.Success; // it has ended, or was left before
        // The client waits for the match's result on the lobby link from here on.
        seat.Account.Battle = null;
        BattleList.Release(seat.Account, seat.Room);
        seat.Room.Forget(seat.Account.Id);
        if (!seat.Plays)
            return RESULT.Success;
        seat.Room.Notify(CSMsgID.NtfLeaveGameEarly, new CSNtfLeaveGameEarly { PlayerIndex = (uint)seat.Index });
        seat.Room.GiveUp(seat.Index);
        return RESULT.Success;
    }

    /// <summary>Of computer players the clients tell something themselves.</summary>
    static RESULT ShowLoading(BattleSeat seat, CSReqLoadingProgress request, CSRspLoadingProgress response)
    {
        seat.Room.Notify(CSMsgID.NtfLoadingProgress,
            new CSNtfLoadingProgress { Id = seat.Account.Id, Index = (uint)seat.Index, Progress = request.Progress });
        return RESULT.Success;
    }

    /// <summary>Each channel has a pause of its own, so nobody may make up new ones.</summary>
    static bool IsOpenTo(BattleSeat seat, CHATTYPE channel) => channel switch
    {
        CHATTYPE.Camp => seat.Plays,
        CHATTYPE.Battle or CHATTYPE.BattleCompetotpr or CHATTYPE.Watcher or CHATTYPE.BattleObserver => true,
        _ => false,
    };

    RESULT Chat(BattleSeat seat, CSReqPvpChat request, CSRspPvpChat response)
    {
        if (!Texts.IsLine(request.Content, request.Emotion))
            return RESULT.Fail;
        if (!IsOpenTo(seat, request.ChatType))
            return RESULT.Fail;
        var save = seat.Account.Save;
        if (!_pauses.TryBegin(save.Id, request.ChatType, out var next))
            return RESULT.Fail;
        response.ChatType = request.ChatType;
        response.NextSendTime = (uint)next;
        var guild = guilds.Describe(save.Id);
        var line = new CSNtfPvpChat
        {
            Id = save.Id,
            UserName = save.UsrName,
            HeadPic = save.Base.HeadPic,
            Level = save.Base.Level,
            Country = save.Base.Country,
            Province = save.Base.Province,
            Index = (uint)seat.Index,
            Content = request.Content,
            Emotion = request.Emotion,
            QuickChat = request.QuickChat,
            ChatType = request.ChatType,
            IsWatcher = !seat.Plays,
            ShowItems = { save.Base.CurShowItems },
            Platform = PLATFORMTYPE.Pc,
            PassportTypeIds = { save.Passport?.TypeIds ?? [] },
            GuildName = guild?.Name ?? "",
            GuildSign = guild?.Sign ?? 0,
            Timestamp = Calendar.Now(clock),
        };
        seat.Room.Say(line);
        return RESULT.Success;
    }
}
