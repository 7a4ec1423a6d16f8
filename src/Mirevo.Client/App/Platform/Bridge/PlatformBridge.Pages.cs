using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Mirevo.Client.App;

/// <summary>Web pages and other programs that the host opens.</summary>
public partial class PlatformBridge
{
    Action? _skipResult;
    Action? _failResult;

    public Action<bool>? OpenURLCallback { get; set; }

    public Action<bool>? CloseURLCallback { get; set; }

    /// <param name="platID">1 for the second messenger, 2 for the first one.</param>
    public bool GetPlatformIsInstalled(int platID) => HostApi.Flag(HostCalls.callZQIsPlatformInstalled, platID);

    public void OpenCRDeepLink(string link) => HostApi.Do(HostCalls.callZQOpenChirraDeeplink, link);

    /// <summary>Opens a page on which players confirm their identity.</summary>
    public void CallZQOpenFullScreenWebViewWithJson(string jsonStr) => HostApi.Do(HostCalls.callZQOpenFullScreenWebViewWithJson, jsonStr);

    /// <summary>Opens the program that handles an address.</summary>
    public void SkipAppByScheme(string scheme, Action? action, Action? failAction)
    {
        (_skipResult, _failResult) = (action, failAction);
        HostApi.Do(HostCalls.SkipAppByScheme, scheme);
    }

    /// <summary>Returns to the program that started the game.</summary>
    public void SkipPlatform()
    {
        if (CommonPlatformManager.Instance.GetPlatformScheme() is { Length: > 0 } scheme)
            SkipAppByScheme(scheme, null, null);
    }

    /// <summary>Writes every byte as "%" and two lower-case digits, even letters, as the publisher's pages expect.</summary>
    public static string? UrlEncode(string? str) =>
        str == null ? null : string.Concat(Encoding.UTF8.GetBytes(str).Select(code => $"%{code:x2}"));

    /// <summary>Converts characters written as "\u4e2d".</summary>
    public static string Unicode2String(string source) =>
        EscapedCharacter().Replace(source, match => $"{(char)ushort.Parse(match.Groups[1].ValueSpan, NumberStyles.HexNumber)}");

    void SkipResult(string skipRet)
    {
        if (int.TryParse(skipRet, out var result) && result == 0)
            Take(ref _skipResult)?.Invoke();
        else
            Take(ref _failResult)?.Invoke();
    }

    void onOpenURLResult(string result)
    {
        if (result == "")
            return;
        OpenURLCallback?.Invoke(result == "0");
        CloseURLCallback?.Invoke(result == "1");
    }

    [GeneratedRegex(@"\\u([0-9a-f]{4})", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex EscapedCharacter();
}
