/*
 * Lists penalties in a popup, the unseen ones if there are any and else those that still run. It
 * opens in the lobby alone, redraws on PunishmentChangeDlg, and forgets the unseen ones when it is
 * hidden. Confirm closes it and logs out a player whose account or device is frozen.
 */
namespace Mirevo.Client.Economy;

/// <summary>Tells the player about penalties.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupPunishment")]
[Until(Stay.Screen)]
public class UIPopupPunishment : UIClosableMenu<UIPopupPunishment>
{
    public Node Content;
    public Text textShow;

    readonly List<Text> _rows = [];

    static CPunishment? Activity => ActivityManager.Instance.GetFromAT(ActivityType.Punishment) as CPunishment;

    public static void OpenUI(object? arg = null)
    {
        if (!OnlineState.InLobby || Activity == null)
            return;
        UIPopupDialog.DestroyInstance();
        IsVisable = true;
    }

    /// <summary>Opens only if there is something new.</summary>
    public static void OpenUI2(object? arg = null)
    {
        if (ActivityManager.Instance.CheckActByTypeByShow2(ActivityType.Punishment))
            OpenUI();
    }

    /// <summary>Whoever is locked out has to leave.</summary>
    public void Confirm()
    {
        Close();
        if (CPunishment.IsLockedOut)
            OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: false, needSdkLogout: false, autoRelogin: false);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(HallConnector.LinkLost, Close);
    }

    protected override void OnVisable() => Follow(ActivityManager.Instance.PunishmentChangeDlg, Refresh);

    /// <summary>
    /// Empties the unseen list, so that OpenUI2 doesn't open the popup again for the same
    /// penalties.
    /// </summary>
    protected override void OnInvisable() => Activity?.Clear();

    void Refresh()
    {
        var news = Activity?.GetNewPunishment ?? [];
        // Building a text also marks its penalty as seen. The query runs once, when the rows are
        // filled below. Without an activity the list is empty, so the lambda doesn't run and
        // Activity! can't fail.
        var texts = (news.Count > 0 ? news : Activity?.GetPunishments ?? []).Select(each => Activity!.GetPunishmentComment(each))
            .Where(static text => text != "");
        _rows.ShowFor([.. texts], textShow, Content, static (row, text) => row.Content = text);
    }
}
