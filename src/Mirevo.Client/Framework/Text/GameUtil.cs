namespace Mirevo.Client.Framework;

public static partial class GameUtil
{
    /// <summary>What a server's refusal means, in the player's language. Unknown codes are named by their number.</summary>
    public static string GetErrorCodeMsg(uint erroCode)
    {
        DebugLogger.Log($"ErroroCode {erroCode}");
        return Localization.GetText($"ErrorCode_{erroCode}") is { Length: > 0 } text ? text : Localization.GetText("ErrorCode", [erroCode]);
    }

    /// <summary>The same, where a caller's own texts come first.</summary>
    public static string GetErrorCodeMsg(string prefix, uint erroCode) =>
        Localization.GetText($"{prefix}{erroCode}") is { Length: > 0 } text ? text : GetErrorCodeMsg(erroCode);
}
