/*
 * Opens the feedback pages, first fetching a key from the feedback service if the stored one has
 * expired. ReqFeedBack starts the Register routine, which posts the signed form and hands the
 * answer to TakeFeedbackKey. That stores the key and addresses in SelfPlayerInfo, where
 * DoReqFeedBack reads them, so it may only run once they are filled.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>The maker's feedback service: hands out a key that the host needs to open its pages.</summary>
public partial class PlatformBridge
{
    const string FeedbackLock = "_req_get_fb_token_";
    const int Accepted = 200;

    public void ReqFeedBack()
    {
        // A key that is still valid is used again without a request or screen lock.
        if (!SelfPlayerInfo.IsFBExpired)
        {
            DoReqFeedBack();
            return;
        }
        // The answer contains a key, so the connection must be encrypted.
        if (AppUtil.GetBaseConfigValueByKey("feedbackService") is not { } service || !service.StartsWith("https://"))
        {
            Log.Warning("Feedback is not available: set feedbackService in the host's base config to an https address.");
            return;
        }
        // Locks the screen only after the address was accepted, so the early return above leaves
        // no lock behind. Register removes it under the same name.
        UIScreenLock.Add(FeedbackLock, 30, true);
        Scheduler.Instance.StartRoutine(Register($"{service}/Auth/register"));
    }

    static string FeedbackLanguage => Localization.IsCurrentLanguageTypeIsChines ? "zh-cn" : "en";

    static IEnumerator Register(string address)
    {
        using var request = WebRequest.Post(address, RegistrationForm());
        yield return request.Send();
        // Comes before the check for failure, so that a failed request unlocks the screen too.
        UIScreenLock.Remove(FeedbackLock);
        if (request.Failure == WebFailure.None)
            TakeFeedbackKey(request.Text);
    }

    /// <summary>The service's secret is only used for the signature and never sent.</summary>
    internal static List<KeyValuePair<string, string>> RegistrationForm()
    {
        var (app, secret) = (SelfPlayerInfo.SvServiceAppId, SelfPlayerInfo.SvServiceAppKey);
        var (channel, user, game) = (GetDownloadChannelId(), SelfPlayerInfo.UserId, AppUtil.GetCustomerGameId());
        // A null or empty AuthId falls back to the user id, so channelUserId and playerid are then
        // equal.
        var account = HallConnector.Instance.AuthId is { Length: > 0 } id ? id : user;
        var time = Util.Clock.GetUtcNow().ToUnixTimeSeconds();
        // Names, order and values must match what the service signs. The values are the same
        // variables as in the form below, with the time read once; a null game id becomes empty in
        // both. Fields such as level, nick and device are sent but not signed.
        var signed =
            $"appid={app}&appkey={secret}&channel={channel}&channelUserId={account}&gameid={game}&playerid={user}&serverid=0&timeStamp={time}";
        return
        [
            new("appid", app), new("channel", channel), new("channelUserId", account), new("gameid", game ?? ""), new("level", "1"),
            new("nick", SelfPlayerInfo.PlayerInfo.UserName), new("playerid", user), new("serverid", "0"), new("timeStamp", $"{time}"),
            new("sign", Utility.GetMd5(signed)), new("device", Instance.GetDeviceID()), new("system", "android"),
            new("language", FeedbackLanguage), new("version", "1.1.1.20170526_alpha"),
        ];
    }

    internal static void TakeFeedbackKey(string answer)
    {
        try
        {
            var json = JsonNode.Parse(answer);
            // A missing code gives null, which differs from 200 and so counts as a refusal.
            if ((int?)json?["code"] != Accepted)
            {
                UIPopupTips.Show($"{json?["msg"]}");
                return;
            }
            if (json["data"] is not JsonObject data)
                return;
            SelfPlayerInfo.FBToken = $"{data["token"]}";
            SelfPlayerInfo.FBExpiredTime = (int?)data["expired"] ?? 0;
            SelfPlayerInfo.FBGotTime = Util.GetSvrUtcTime();
            (SelfPlayerInfo.FBApiUrl, SelfPlayerInfo.FBImUrl) = ($"{data["api_url"]}", $"{data["im_url"]}");
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or FormatException)
        {
            // JSON of the wrong shape ends here too: a code sent as the text "200" makes the cast
            // to int throw.
            Log.Warning("The feedback service sent an unreadable answer. The player can try again.");
            return;
        }
        // Stands outside the try, so an error while opening the pages isn't mistaken for an
        // unreadable answer.
        DoReqFeedBack();
    }

    static void DoReqFeedBack() =>
        AppUtil.ShowFeedBack(SelfPlayerInfo.FBToken, SelfPlayerInfo.UserId, SelfPlayerInfo.FBApiUrl,
            SelfPlayerInfo.FBImUrl, FeedbackLanguage);
}
