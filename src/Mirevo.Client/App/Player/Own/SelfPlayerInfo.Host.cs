using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Sends player information to the host and its services.</summary>
public partial class SelfPlayerInfo
{
    const string UserIdKey = "__userId__", UserNameKey = "__userName__";

    /// <summary>Does nothing if the host already has the information or the player has no name yet.</summary>
    /// <param name="bMust">Sends it even if the host already has it.</param>
    public static void TryUploadPlatformUserInfo(UserInfoUploadScene scene, bool bMust = false)
    {
        if (!bMust && !PlatformBridge.Instance.CheckNeedUploadUserInfo(scene) || PlayerInfo is not { UserName.Length: > 0 } player)
            return;
        PlatformBridge.Instance.SetUserInfo(scene, new UserInfo
        {
            role_id = player.UserId,
            role_name = player.UserName,
            role_ctime = player.RegisterDateTime.ToString("yyyyMMddhhmmss"),
            role_lvl = $"{playerProperty.GetProperty(PropertyType.PROPERTY_LEVEL)}",
            power = $"{player.Cup}",
            world_id = "0",
            vip_lvl = "0",
            balance_name = "钻石",
            balance_num = "0",
            friend_list = [],
        });
    }

    /// <summary>Tells customer service who the player is. Empty texts mean the logged-in player.</summary>
    public static void UpdateAIhelpInfo(string userId, string userName)
    {
        if (userName == "")
            userName = PlayerInfo.UserName;
        if (userId == "")
            userId = PlayerInfo.UserId;
        ServiceChat.SetUser(userId, userName, ServiceName(), Localization.CurrentLanguageSimple);
    }

    static string ServiceName()
    {
        var key = AppUtil.GetBaseConfigValueByKey("aiHelpNameKey");
        return !string.IsNullOrEmpty(key) && Localization.GetText(key) is { Length: > 0 } name ? name : "Mirevo";
    }

    static void TellHost(CSRspLogin rsp)
    {
        var platform = PlatformBridge.Instance;
        if (!OrskParam.IsOrskChannel)
        {
            UpdateAIhelpInfo(rsp.Id, rsp.UsrName);
            Prefs.SetText(UserIdKey, rsp.Id);
            Prefs.SetText(UserNameKey, rsp.UsrName);
            Prefs.Save();
        }
        if (rsp.UsrName != "")
            platform.TrackEvent("OTHER_LOGIN_" + UserId);
        platform.SetToken(
            new JsonObject(rsp.MapLoginDatas.Select(pair => KeyValuePair.Create(pair.Key, (JsonNode?)pair.Value))).ToJsonString());
        platform.ShowOrHideSuspendBall(false);
    }
}
