namespace Mirevo.LocalServer.Features;

/// <summary>Watching together. Friends of the cast come after a moment, unless they play.</summary>
sealed partial class SpectatorFeature
{
    static readonly TimeSpan _timeToCome = TimeSpan.FromSeconds(2), _moreTimeToCome = TimeSpan.FromSeconds(3);

    RESULT Invite(Account account, CSReqInviteObserve request, CSRspInviteObserve response)
    {
        var invitation = new CSNtfInviteObserve
        {
            Inviter = account.Id, PvpId = OwnMatch(account, request.PvpId)?.WatchId ?? request.PvpId, Mode = request.Mode,
            TNClassRound = request.TNClassRound, WSSetting = request.WSSetting,
        };
        var result = RESULT.Success;
        foreach (var id in request.Ids.Distinct())
            if (CastList.Find(id) is { } friend)
                thread.PostLater(() => Come(friend, account), _timeToCome + _moreTimeToCome * Random.Shared.NextDouble(), clock);
            else if (accounts.Find(id) is { } other && (result = invitations.Check(account, other)) == RESULT.Success)
                invitations.Send(account, other, account.Id, CSMsgID.NtfInviteObserve, invitation);
        return result;
    }

    RESULT Refuse(Account account, CSReqRejectJoinTeam request, CSRspRejectJoinTeam response)
    {
        invitations.Refuse(account, accounts.Find(request.Id), CSMsgID.NtfRejectObserve, request.NotReceive);
        response.Id = request.Id;
        return RESULT.Success;
    }

    void Come(CastMember friend, Account host)
    {
        if (host.Watched is not { } room || company.RoomOf(friend.Id) == room)
            return;
        if (shown.IsPlaying(friend.Id) || townsfolk.IsBusy(friend.Id))
        {
            host.Notify(CSMsgID.NtfRejectObserve, new CSNtfRejectJoinTeam { Id = friend.Id });
            return;
        }
        company.Bring(friend, room);
        var face = people.Describe(friend);
        room.Say(new CSNtfPvpChat
        {
            Id = friend.Id, UserName = friend.Name, HeadPic = face.HeadPic, Level = face.Level, Index = uint.MaxValue, IsWatcher = true,
            ChatType = CHATTYPE.Watcher, Content = CastLine.For("watch", friend).To(host), Timestamp = Calendar.Now(clock),
        });
    }
}
