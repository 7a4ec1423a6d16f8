/*
 * Builds the JSON text of a card and hands cards to the host platform. Both JsonStr overloads
 * supply only their own fields and let Card wrap them in the common envelope. RecommendGame picks
 * the messenger from the login type; only its Parlo branch passes this JSON, while the other sends
 * separate arguments.
 */
using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Builds the JSON of cards for the first messenger.</summary>
public partial class ShareMgr
{
    static string MessengerApp => AppUtil.GetBaseConfigValueByKey("parloAppId") ?? "";

    /// <summary>
    /// The scene goes out as the enum's number in text, so a member with value 2 becomes "2".
    /// </summary>
    public string JsonStr(eVornScene scene) => Card("commonView", "shareData", new JsonObject
    {
        ["appid"] = MessengerApp, ["openId"] = OrskParam.OpenId, ["scene"] = $"{(int)scene}", ["url"] = "",
    });

    /// <summary>Invites to a team.</summary>
    public string JsonStr(string iArea, string iTeamId) => Card("teamView", "baseInfo", new JsonObject
    {
        ["from"] = "game", ["time"] = $"{Util.GetSvrUtcTime()}", ["sAppid"] = MessengerApp, ["iPlatId"] = "1",
        ["iArea"] = iArea, ["iPartition"] = "0", ["iTeamId"] = iTeamId, ["iTeamBusId"] = "1", ["sOpenId"] = OrskParam.OpenId,
        ["gamedata"] = $"TeamId_{iTeamId}_UserId_{SelfPlayerInfo.UserId}", ["teamLimit"] = new JsonArray(),
    });

    /// <summary>Sends a card that leads to the game's page in the messenger of the login.</summary>
    /// <param name="picture">One of the packaged pictures.</param>
    /// <returns>Whether there was a card to send.</returns>
    public bool RecommendGame(string picture, eVornScene scene)
    {
        var (title, text, host, pages) = (Localization.GetText("Share_Tip_Generalize"), Localization.GetText("Share_Tip_GState"),
            PlatformBridge.Instance, GlobalConfig.Instance);
        // Without a picture file, null or empty here, nothing is sent.
        if (OrskParam.GetHalvexCacheImage("splash", picture) is not { Length: > 0 } path)
        {
            UIPopupTips.ShowLocalized("Share_1");
            return false;
        }
        if ((CHANELTYPE)OrskParam.CurrentType == CHANELTYPE.Parlo)
            host.DoShareVORN(title, text, pages.GetURLConfig("GameCenter_Parlo", ""), path, JsonStr(scene));
        else
            host.DoShareStructure(PlatformType.Chirra, title, text, pages.GetURLConfig("GameCenter_Cr", ""), path, "RESOLVED_MESSAGE",
                "MSG_INVITE", "");
        // True means that the card was handed to the host, not that it was shared.
        return true;
    }

    /// <summary>
    /// The content sits under meta with the name given in part, so the scene card yields
    /// meta.shareData and the team card meta.baseInfo.
    /// </summary>
    static string Card(string view, string part, JsonObject content) => new JsonObject
    {
        ["app"] = "com.halvex.gamecenter.tobna", ["view"] = view, ["desc"] = "Mirevo", ["prompt"] = "Mirevo", ["ver"] = "1.0.0.3",
        ["config"] = new JsonObject { ["forward"] = 0, ["type"] = "normal" }, ["meta"] = new JsonObject { [part] = content },
    }.ToJsonString();
}
