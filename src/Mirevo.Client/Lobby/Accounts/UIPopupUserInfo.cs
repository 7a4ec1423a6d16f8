/*
 * Collects five contact fields and posts them, with a signature, to the address from the base
 * config. OnClickConfirm trims the input, has FaultOf check it and starts the coroutine
 * ReqReportUserInfo. That one checks the address, waits for the answer and closes the popup on
 * code "0"; otherwise it shows a tip and leaves the popup open. Both use _isSending, which makes
 * further clicks do nothing while a request is on its way.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Mirevo.Client.Lobby;

/// <summary>Contact details that some publishers ask for once. They go to the service that the edition names, and nowhere else.</summary>
[ResourceConfig("UI/Templates/Login/UIPopupUserInfo"), Until(Stay.Screen)]
public partial class UIPopupUserInfo : UIClosableMenu<UIPopupUserInfo>
{
    /// <summary>Keys of the host's base config.</summary>
    const string AddressSetting = "profileService", KeySetting = "profileKey";

    const string AppId = "mirevo";
    const float Patience = 30;

    public InputField NameInput, IDInput, EmailInput, PhoneInput, AddrInput;

    bool _isSending;

    /// <summary>Opens only if there is something to ask.</summary>
    public static void OpenUI(object? arg = null)
    {
        if (SelfPlayerInfo.CheckShowUserInfo())
            ShowPopup();
    }

    public void OnClickConfirm()
    {
        if (_isSending)
            return;
        var (name, id, email, phone, address) =
            (NameInput.Text.Trim(), IDInput.Text.Trim(), EmailInput.Text.Trim(), PhoneInput.Text.Trim(), AddrInput.Text.Trim());
        // FaultOf goes through name, id, email, phone and address and gives the first fault only:
        // an empty id gives "UserInfo_7", one of 7 characters "UserInfo_11". It compares with "",
        // so the fields have to be trimmed before.
        if (FaultOf(name, id, email, phone, address) is { } fault)
        {
            UIPopupTips.ShowLocalized(fault);
            return;
        }
        // Taken once, because the signature has to contain the very string that goes out as the
        // timestamp.
        var time = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture);
        StartRoutine(ReqReportUserInfo(new()
        {
            ["appID"] = AppId, ["userID"] = SelfPlayerInfo.UserId, ["timestamp"] = time,
            ["sig"] = Utility.GetMd5(AppUtil.GetBaseConfigValueByKey(KeySetting) + AppId + time + SelfPlayerInfo.UserId),
            ["name"] = name, ["ppID"] = id, ["email"] = email, ["phone"] = phone, ["address"] = address,
        }));
    }

    /// <returns>Key of a text; null if everything can be sent.</returns>
    internal static string? FaultOf(string name, string id, string email, string phone, string address) =>
        name == "" ? "UserInfo_6"
        : id == "" ? "UserInfo_7"
        : id.Length is < 8 or > 15 ? "UserInfo_11"
        : email == "" ? "UserInfo_8"
        : !Mail().IsMatch(email) ? "UserInfo_13"
        : phone == "" ? "UserInfo_9"
        : !Phone().IsMatch(phone) ? "UserInfo_12"
        : address == "" ? "UserInfo_10" : null;

    /// <summary>Nobody on the way may read it.</summary>
    static bool IsSafe(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.IsLoopback);

    IEnumerator ReqReportUserInfo(Dictionary<string, string> form)
    {
        var service = AppUtil.GetBaseConfigValueByKey(AddressSetting);
        // A missing address, or one that is neither HTTPS nor loopback, ends the routine before
        // _isSending is set, so a later click still gets through.
        if (!IsSafe(service))
        {
            UIPopupTips.ShowLocalized("Login_11");
            yield break;
        }
        _isSending = true;
        using var request = WebRequest.Post(service + "/profile/extinfo/submit", form);
        request.Timeout = Patience;
        yield return request.Send();
        // Cleared before the answer is read, so that the player can confirm again after a refusal
        // or a failure.
        _isSending = false;
        // A failed request and an answer that is no JSON object both become "", which lands in the
        // default case.
        switch (request.Failure == WebFailure.None && WebNotices.Parse(request.Text) is JsonObject answer
            ? WebNotices.Text(answer, "returnCode") : "")
        {
            case "0":
                // Not a recursion: this is the method of SelfPlayerInfo with the same name.
                SelfPlayerInfo.ReqReportUserInfo();
                Close();
                break;
            case "2":
                UIPopupTips.ShowLocalized("UserInfo_Refused");
                break;
            default:
                UIPopupTips.ShowLocalized("Login_11");
                break;
        }
    }

    /// <summary>
    /// The last part has 2 to 6 letters: "museum" fits, "company" is one too long.
    /// </summary>
    [GeneratedRegex(@"^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,6}$")]
    private static partial Regex Mail();

    /// <summary>
    /// 0 or 84, then 9 or 10 digits: 0123456789 passes, +84123456789 fails at the plus sign.
    /// </summary>
    [GeneratedRegex(@"^(0|84)\d{9,10}$")]
    private static partial Regex Phone();
}
