using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Builds the JSON of cards for the first messenger.</summary>
public partial class ShareMgr
{
    static string MessengerApp => AppUtil.GetBaseConfigValueByKey("parloAppId") ?? "";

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

    static string Card(string view, string part, JsonObject content) => new JsonObject
    {
        ["app"] = "com.halvex.gamecenter.tobna", ["view"] = view, ["desc"] = "Mirevo", ["prompt"] = "Mirevo", ["ver"] = "1.0.0.3",
        ["config"] = new JsonObject { ["forward"] = 0, ["type"] = "normal" }, ["meta"] = new JsonObject { [part] = content },
    }.ToJsonString();
}
