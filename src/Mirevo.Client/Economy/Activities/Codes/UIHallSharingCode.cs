/*
 * Takes a creator's code from the player and sends it through the activity. OnClickBind answers
 * locally when the activity is not shown, the code is blank or it is already confirmed; otherwise
 * the server decides and ShowResult displays its answer. The result is kept in _isConfirmed, on
 * which the next click depends.
 */
namespace Mirevo.Client.Economy;

/// <summary>Asks for the code of whom the player wants to support.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallSharingCode")]
public class UIHallSharingCode : EventPage<CSharingCode>
{
    public InputField InputField;
    public Text txtDes2, txtUrl;
    public UIUrlItem goURL;

    /// <summary>The server has agreed since the page exists. An older code may have become invalid.</summary>
    bool _isConfirmed;

    public void OnClickBind()
    {
        var code = InputField.Text.Trim();
        if (Activity is not { IsShow: true } activity)
            UIPopupTips.ShowLocalized("SupportCreator_3");
        else if (code == "")
            UIPopupTips.ShowLocalized("SupportCreator_9");
        else if (_isConfirmed && code == activity.SupportShareCode)
            UIPopupTips.ShowLocalized("SupportCreator_6");
        else
            activity.ReqBindSupportCreatorCode(code, answer =>
            {
                // Without an answer, or once the page is destroyed, nothing is touched, so
                // _isConfirmed keeps its last value.
                if (answer != null && !IsDestroyed)
                    ShowResult(answer.Rsp.ErrCode);
            });
    }

    protected override void Begin(CSharingCode activity)
    {
        InputField.Text = activity.SupportShareCode;
        txtDes2.Content = "";
    }

    protected override void Show(CSharingCode activity)
    {
        var text =
            Utility.GetUrl(Localization.GetText("Activity_SupportCreator_UIContent_Link"), out var address, out var label, remove: true);
        txtUrl.Content = text ?? "";
        goURL.Node.SetActive(address != "");
        goURL.InitUI($"{address}|{label}");
    }

    void ShowResult(RESULT result)
    {
        // A refusal clears the flag, so the next click sends even the code that the activity
        // already holds.
        _isConfirmed = result == RESULT.Success;
        txtDes2.Content = result switch
        {
            RESULT.Success => "",
            RESULT.ShareInvalid => Localization.GetText("SupportCreator_3"),
            _ => Localization.GetText("SupportCreator_2"),
        };
    }
}
