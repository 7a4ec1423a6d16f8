/*
 * Lets the player pick a reason, add words and send a report about one map. OpenUI fills the
 * reasons, Send locks the screen and passes the report to WorkshopMgr, and ResReport unlocks it
 * and tells the result. LoginDlg closes the window as well.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Tells the catalogue that something is wrong with a map.</summary>
[ResourceConfig("UI/Templates/Hall/Workshop/UIMapsReport")]
public class UIMapsReport : UIClosableMenu<UIMapsReport>
{
    const float LongestWait = 10;

    public DropDown DropdownReportType;
    public InputField InputField;

    int _curMapId;
    List<SteamRoportData> _reportList = [];

    public static void OpenUI(int id)
    {
        if (id < 1)
            return;
        ShowPopup();
        if (HasInstance)
            Instance._InitUI(id);
    }

    public void Send()
    {
        // The dropdown's index is used on _reportList, so both must keep the same order. An index
        // outside the list sends nothing.
        if (_reportList.ElementAtOrDefault(DropdownReportType.Value) is not { } reason)
            return;
        // ResReport removes this lock by the same name, so the two must agree.
        UIScreenLock.Add(nameof(UIMapsReport), LongestWait, bShow: true);
        WorkshopMgr.Instance.Report(_curMapId, reason.Reporttype, SelfPlayerInfo.UserId, Localization.GetText(reason.Reporttypekey),
            InputField.Text, ResReport);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(BagDataMgr.Instance.LoginDlg, Close);
    }

    void _InitUI(int id)
    {
        _curMapId = id;
        _reportList = CfgDataMgr.Instance.GetAllSteamRoportData;
        DropdownReportType.Options =
            [.. _reportList.Select(reason => new DropDownOption { Text = Localization.GetText(reason.Reporttypekey) })];
        DropdownReportType.ShowValue();
    }

    /// <summary>After a failure the player can try again with the same words.</summary>
    void ResReport(bool succeed)
    {
        UIScreenLock.Remove(nameof(UIMapsReport));
        UIPopupTips.ShowLocalized(succeed ? "Chat_ExposeSucsess" : "Chat_ExposeFail");
        // The window may have been closed while the answer was on its way; the lock and the
        // message are dealt with all the same.
        if (succeed && !IsDestroyed)
            Close();
    }
}
