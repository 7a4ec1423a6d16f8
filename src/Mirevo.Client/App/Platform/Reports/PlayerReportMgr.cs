using System.Collections;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Mirevo.Client.App;

/// <summary>
/// Reports names and messages of other players to the service that looks at them. Only the service can read a report: it is encrypted with
/// the key that the lobby server hands out.
/// </summary>
public class PlayerReportMgr : Singleton<PlayerReportMgr>, IPlayerData
{
    /// <summary>Keys of the host's base config. Without an address reports go to the service that the lobby server names.</summary>
    const string AddressSetting = "reportAddress", TokenSetting = "reportToken";

    const string Page = "v1/report", DialogType = "Common";
    const int LeastKeySize = 2048, LongestPart = 110;
    const float Patience = 15;

    /// <summary>Server time of the last report, by who, about whom and for what.</summary>
    readonly Dictionary<(string, string, EContextType), long> _reportPlayerTime = [];

    public static EContextType GetEReportedTypeToEContextType(EReportedType eReportedType) => eReportedType switch
    {
        EReportedType.NameIllegal => EContextType.NicknameType,
        EReportedType.VerbalAbuse or EReportedType.WrongSpeech => EContextType.ChatType,
        _ => EContextType.None,
    };

    public static EGeneralType GetEReportedTypeToEGeneralType(EContextType eContextType) =>
        eContextType == EContextType.None ? EGeneralType.None : EGeneralType.ContextType;

    /// <param name="sendTime">When the message was sent.</param>
    public void PlayerChatReport(string userId, string msg, string name, long sendTime) =>
        Ask("Chat_Report11", userId, name, EReportedType.WrongSpeech, msg, sendTime);

    public void PlayerNameReport(string userId, string name)
    {
        if (!PlayerInfoManager.Instance.CheckIsPS4Only(userId, true, "Chat_ReportSucsess"))
            Ask("Chat_Report10", userId, name, EReportedType.NameIllegal, "", 0);
    }

    /// <param name="isCombatSettlement">From the results of a match, which take only names.</param>
    public void SendUrl(PlayerReportData playerReportData, bool isCombatSettlement) =>
        Scheduler.Instance.StartRoutine(SendReportPlayerUrl(playerReportData, isCombatSettlement));

    /// <summary>Not the same player for the same thing again and again.</summary>
    public bool GetIsCanPrportPlayer(string id, EContextType eContextType, long sendTime) =>
        !_reportPlayerTime.TryGetValue((SelfPlayerInfo.UserId, id, eContextType), out var last)
        || sendTime - last >= Math.Max(1, CfgDataMgr.Instance.CommonCfgInfo?.ReportIntervalTime ?? 0);

    void Ask(string question, string userId, string name, EReportedType type, string content, long sentAt) =>
        UIPopupDialog.Open2(Localization.GetText("Chat_ExposePlayer"), Localization.GetText(question, name),
            Localization.GetText("Chat_Expose"), Localization.GetText("Common_Cancel"), button =>
            {
                if (button != ButtonType.Yes)
                    return;
                if (PlayerInfoManager.Instance.GetPlayerInfo(userId) is not { } player)
                {
                    UIPopupTips.ShowLocalized("Chat_ExposeFail");
                    return;
                }
                var context = GetEReportedTypeToEContextType(type);
                SendUrl(new(GetEReportedTypeToEGeneralType(context), context, type, sentAt, content, "",
                    new() { Id = userId, UsrName = name, ChannelType = player.ChannelType }), isCombatSettlement: false);
            }, popupType: DialogType);

    IEnumerator SendReportPlayerUrl(PlayerReportData report, bool isCombatSettlement)
    {
        var (about, now) = (report.playerInfo, Util.GetSvrUtcTime());
        if (!GetIsCanPrportPlayer(about.Id, report.eContextType, now))
        {
            UIPopupTips.ShowLocalized("Chat_Report7");
            yield break;
        }
        var isName = report.eContextType == EContextType.NicknameType;
        if (!about.IsRobot && (isName ? about.ChannelType != CHANELTYPE.Ps4 : !isCombatSettlement))
        {
            var (address, token) = GetUrl();
            if (Wrap(report, now, token) is not { } letter || !IsSafe(address))
            {
                UIPopupTips.ShowLocalized("Chat_ExposeFail");
                yield break;
            }
            using var request = WebRequest.Post(address, letter, "application/json;charset=utf-8");
            request.Timeout = Patience;
            yield return request.Send();
            if (request.Failure != WebFailure.None)
            {
                Log.Warning($"A report about a player wasn't taken by {address}: {request.Error}");
                UIPopupTips.ShowLocalized("Chat_ExposeFail");
                yield break;
            }
        }
        _reportPlayerTime[(SelfPlayerInfo.UserId, about.Id, report.eContextType)] = now;
        UIPopupTips.ShowLocalized("Chat_ReportSucsess");
    }

    static (string Address, string Token) GetUrl() => AppUtil.GetBaseConfigValueByKey(AddressSetting) is { Length: > 0 } address
        ? (address, AppUtil.GetBaseConfigValueByKey(TokenSetting) ?? "")
        : (CommonPlatformManager.PlatUrl + Page, CommonPlatformManager.AppId);

    /// <summary>Who reported whom isn't for everybody on the way.</summary>
    static bool IsSafe(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback);

    /// <returns>Null without a key that is good enough.</returns>
    static string? Wrap(PlayerReportData report, long now, string token)
    {
        var text = JsonSerializer.Serialize(new Dictionary<string, string?>
        {
            ["context_type"] = Number((int)report.eContextType),
            ["general_type"] = Number((int)report.eGeneralType),
            ["report_timestamp"] = Number(report.report_timestamp),
            ["timestamp"] = Number(now),
            ["reporterID"] = SelfPlayerInfo.UserId,
            ["playerID"] = report.playerInfo.Id,
            ["player_nick"] = report.playerInfo.UsrName,
            ["reported_type"] = Number((int)report.eReportedType),
            ["reported_content"] = report.reported_content,
            ["reason"] = report.reason,
            ["server"] = SelfPlayerInfo.ReportCallbackUrl,
            ["token"] = token,
        });
        return RSAEncrypt2(text) is { } cipher ? JsonSerializer.Serialize(new { appToken = token, cipherText = cipher }) : null;

        static string Number(long value) => value.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Part by part, because a key can't take more at once.</summary>
    static string? RSAEncrypt2(string content)
    {
        using var key = RSA.Create();
        try
        {
            key.FromXmlString(SelfPlayerInfo.PlayerReportPublicKey);
            if (key.KeySize >= LeastKeySize)
                return Convert.ToBase64String(
                    [.. Encoding.UTF8.GetBytes(content).Chunk(LongestPart)
                        .SelectMany(part => key.Encrypt(part, RSAEncryptionPadding.Pkcs1))]);
            Log.Error($"Players can't be reported: the server's key has {key.KeySize} bits, {LeastKeySize} are needed.");
        }
        catch (Exception error) when (error is CryptographicException or FormatException or System.Xml.XmlException)
        {
            Log.Error($"Players can't be reported: the server's key can't be read. {error.Message}");
        }
        return null;
    }
}
