/*
 * Finds friends who don't play yet, lets the player invite them and counts who has accepted.
 * RequestUnRegFriends gets the friends as JSON, from a web service if one is configured and else
 * through the game server. Both ways end in HandleJson, which stores the list and then asks who
 * was invited and who accepted. Each answer announces the change, so views can fill in step by
 * step.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.Economy;

/// <summary>Gifts for bringing friends of a messenger into the game.</summary>
public class CRealationshipStar : TaskActivity
{
    const int MostFriends = 18;
    /// <summary>
    /// Longest wait for the web service, given to the request as its timeout.
    /// </summary>
    const float Patience = 15;

    /// <summary>Friends who don't play yet.</summary>
    public IReadOnlyList<RealationshipStarFriendInfo> UnRegFriendsList { get; private set; } = [];

    /// <summary>Who has accepted.</summary>
    public int InviteSuccessCount { get; private set; }

    public bool IsRequesting { get; private set; }

    public override int ATType => ActivityType.RealationshipStar;
    public override uint AttachType => AttachTab.UIHallRealationshipStar;

    static bool IsFirstMessenger => (CHANELTYPE)OrskParam.CurrentType == CHANELTYPE.Parlo;

    /// <summary>The first messenger can have a service of its own for this. Else the server asks, as it does for the second one.</summary>
    static string Service => IsFirstMessenger ? GlobalConfig.Instance.GetURLConfig("RelationStar", "") : "";

    public override bool InitCustom() => OrskParam.IsParloOrCRChannel && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ActivityStar);

    /// <summary>Asks for friends, and then who of them was invited already.</summary>
    public void RequestUnRegFriends()
    {
        if (IsRequesting)
            return;
        // Set before the request starts, so a second click is ignored while it runs. Both ways
        // reset it at their end, or no later request would get through.
        IsRequesting = true;
        if (Service != "")
            Scheduler.Instance.StartRoutine(AskService());
        else
            Hall.Ask(new CSReqGetRelationStarCR(), (CSRspGetRelationStarCR answer) => HandleJson(answer.Data.ToStringUtf8()),
                ended: _ => IsRequesting = false);
    }

    public void Invite(RealationshipStarFriendInfo friend) =>
        Hall.Ask(new CSReqRealationStar { Openid = IsFirstMessenger ? friend.OpenID : friend.SOpenID }, (CSRspRealationStar _) =>
        {
            // Marked after the server has agreed, so a refused invitation can be tried again.
            friend.HasInvited = true;
            ActivityManager.Instance.UpdateDataChgDlg();
        });

    internal void HandleJson(string text)
    {
        try
        {
            var json = JsonNode.Parse(text) as JsonObject;
            // The list can come under either of two names. Elements that aren't objects are
            // skipped, and a missing value becomes an empty text.
            if ((json?["friend_list"] ?? json?["friends"]) is JsonArray friends) // else those who are known stay
                UnRegFriendsList = [.. friends.OfType<JsonObject>().Select(static friend => new RealationshipStarFriendInfo(
                    $"{friend["openid"]}", $"{friend["sopenid"]}", $"{friend["head_img_url"]}", $"{friend["nick_name"]}"))];
        }
        catch (JsonException fault)
        {
            // After this no further questions are sent, and the friends known before stay.
            Log.Error($"The friends who could be invited can't be read: {fault.Message}");
            return;
        }
        Hall.Ask(new CSReqGetRealationStar(), (CSRspGetRealationStar invited) =>
        {
            // The new entries start as not invited. Or-ing keeps an invitation that the player
            // made while this answer was on its way, which a plain assignment could undo.
            foreach (var friend in UnRegFriendsList)
                friend.HasInvited |= invited.Openids.Contains(friend.OpenID);
            ActivityManager.Instance.UpdateDataChgDlg();
        }, quiet: true);
        Hall.Ask(new CSReqGetRealationStarInviteSucc(), (CSRspGetRealationStarInviteSucc accepted) =>
        {
            InviteSuccessCount = accepted.Openids.Count;
            ActivityManager.Instance.UpdateDataChgDlg();
        }, quiet: true);
        // Runs without waiting for the two answers above, so the friends can appear before their
        // marks and the count.
        ActivityManager.Instance.UpdateDataChgDlg();
    }

    /// <summary>The request carries the player's token, so it only leaves encrypted, and nobody logs it.</summary>
    System.Collections.IEnumerator AskService()
    {
        // The time is taken once, because the signature and the query must carry the same value.
        var (service, time) = (Service, OrskParam.GetTimeStamp(true));
        var signature = OrskParam.GetSig("2", $"{time}").ToLowerInvariant();
        if (service.StartsWith("https://", StringComparison.OrdinalIgnoreCase) && signature != "")
        {
            var query = $"timestamp={time}&appid={OrskParam.AppId}&sig={signature}&openid={OrskParam.OpenId}&encode=2";
            using var request = WebRequest.Post($"{service}/relation/parlo_unreg_friends?{query}",
                new JsonObject { ["accessToken"] = OrskParam.AccessToken, ["count"] = MostFriends }.ToJsonString());
            request.Timeout = Patience;
            yield return request.Send();
            // A failed request leaves the list as it was and sends no follow-up questions.
            if (request.Failure == WebFailure.None)
                HandleJson(request.Text);
        }
        // Reached as well if nothing was sent or the request failed, so the player can try again.
        IsRequesting = false;
    }
}

/// <param name="SOpenID">What the second messenger wants to know.</param>
public sealed record RealationshipStarFriendInfo(string OpenID, string SOpenID, string HeadIconUrl, string NickName)
{
    /// <summary>
    /// Changes after creation: Invite sets it, and HandleJson adds what the server knows.
    /// </summary>
    public bool HasInvited { get; set; }
}
