namespace Mirevo.Client.Popups;

/// <summary>Notices of the server around a login, one after the other.</summary>
public static class UIPopupLoginNotice
{
    /// <param name="bQuit">Logs out after the last one.</param>
    [Pending]
    public static void Show(IReadOnlyList<CSDTNotice> datas, bool bQuit, RESULT resultCode, Action? login = null) =>
        UIPopupTips.Show(GameUtil.GetErrorCodeMsg((uint)resultCode));

    [Pending]
    public static void DestroyInstance() { }
}
