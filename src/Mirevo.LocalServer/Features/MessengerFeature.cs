using System.Text.Json;
using Mirevo.LocalServer.Events;

namespace Mirevo.LocalServer.Features;

/// <summary>Friends of a messenger who don't play yet. Here they are beginners of the cast, and answer as apprentices do.</summary>
sealed class MessengerFeature(EventState events, Apprentices friends, EventFeature tasks) : Feature
{
    /// <summary>What the client calls the card that asks all friends to play.</summary>
    const long PlayTogether = 16;

    public override void Register(Router router)
    {
        router.OnLink<CSReqQuorrEvent, CSRspQuorrEvent>((link, report, _) =>
            link.Account is { } account && report is { QuorrType: QUORRTYPE.Share, QuorrParamList: [PlayTogether, ..] }
                ? account.Change(() => InviteAnybody(account)) : RESULT.Success);
        router.On<CSReqGetRelationStarCR, CSRspGetRelationStarCR>((account, _, response) =>
        {
            var known = Of(account).Select(each => new { openid = each.Member.Id, sopenid = each.Member.Id, nick_name = each.Member.Name });
            response.Data = ByteString.CopyFrom(JsonSerializer.SerializeToUtf8Bytes(new { friends = known }));
            return RESULT.Success;
        });
        router.On<CSReqGetRealationStar, CSRspGetRealationStar>((account, _, response) =>
        {
            response.Openids.Add(Of(account).Where(each => each.State.Status != PlayerRecruitStatus.RecruitInit)
                .Select(each => each.Member.Id));
            return RESULT.Success;
        });
        router.On<CSReqGetRealationStarInviteSucc, CSRspGetRealationStarInviteSucc>((account, _, response) =>
            {
                response.Openids.Add(Of(account).Where(each => each.State.Status == PlayerRecruitStatus.RecruitSuccess)
                    .Select(each => each.Member.Id));
                return RESULT.Success;
            });
        router.On<CSReqRealationStar, CSRspRealationStar>(Invite);
    }

    RESULT Invite(Account account, CSReqRealationStar request, CSRspRealationStar response)
    {
        if (Find(account) is not { } own)
            return RESULT.Fail;
        var result = friends.Invite(own, request.Openid);
        tasks.Look(account);
        return result;
    }

    /// <summary>One of those who get the card comes.</summary>
    RESULT InviteAnybody(Account account)
    {
        if (Find(account, ACTIVITYTYPE.ActivityFriendsIngame) is { } own && friends.OfCast(own)
            .FirstOrDefault(static each => each.State.Status == PlayerRecruitStatus.RecruitInit).Member is { } friend)
            friends.Invite(own, friend.Id);
        return RESULT.Success;
    }

    IEnumerable<(CastMember Member, CSDTRecruitPlayer State)> Of(Account account) => Find(account) is { } own ? friends.OfCast(own) : [];

    CSDTActivityGroup? Find(Account account, ACTIVITYTYPE type = ACTIVITYTYPE.ActivityRealationshipStar) =>
        events.Of(account).FirstOrDefault(each => each.Event.Row.Type == type).Own;
}
