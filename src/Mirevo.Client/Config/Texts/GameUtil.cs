namespace Mirevo.Client.Config;

public static class GameUtil
{
    /// <summary>Returns the message for the player for a server result.</summary>
    public static string GetErrorCodeMsg(uint erroCode)
    {
        DebugLogger.Log("ErroroCode " + erroCode);
        return Specific("ErrorCode_", erroCode) ?? Localization.GetText("ErrorCode", erroCode);
    }

    /// <param name="prefix">Text keys with this prefix are tried first.</param>
    public static string GetErrorCodeMsg(string prefix, uint erroCode) =>
        Specific(prefix, erroCode) ?? Specific("ErrorCode_", erroCode) ?? Localization.GetText("ErrorCode", erroCode);

    public static void ClearChildren(Node root)
    {
        foreach (var child in root.Children)
            child.Destroy();
    }

    static string? Specific(string prefix, uint erroCode) =>
        Localization.GetText(prefix + erroCode, true) is { Length: > 0 } text ? text : null;
}
