/*
 * Has two faces: an input for the id of the player's recruiter, or, after a successful invitation,
 * the player's own id to copy and pass on. ShowUI creates the popup and picks the face. Confirm
 * sends the id through the activity.
 */
namespace Mirevo.Client.Economy;

/// <summary>Asks who has recruited the player, or says how somebody can name the player.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupFiendsRecruit")]
[Until(Stay.Page)]
public class UIPopupFiendsRecruit : UIClosableMenu<UIPopupFiendsRecruit>
{
    public Text txtTitle, TxtSucceedTips, TxtPlayerId;
    public InputField InputField;
    public Node PnlInput, PnlSucceed;

    CFriendsRecruit? _activity;

    public static void ShowUI(CFriendsRecruit? act, bool isSucceed)
    {
        if (act == null)
            return;
        ShowPopup();
        Instance.Show(act, isSucceed);
    }

    public void Confirm()
    {
        // An empty input brings a hint and leaves the popup open. Otherwise DestroyInstance is
        // passed as the final step, so the popup closes even if the server refuses the id.
        if (InputField.Text == "")
            UIPopupTips.ShowLocalized("Activity_Recruit_Tips_3");
        else
            _activity?.ReqRecruitBindIn(InputField.Text, DestroyInstance);
    }

    public void Copy()
    {
        Utility.CopyStringToClipboard(SelfPlayerInfo.UserId);
        UIPopupTips.ShowLocalized("MainPlayer_6");
    }

    void Show(CFriendsRecruit activity, bool isSucceed)
    {
        _activity = activity;
        PnlInput.SetActive(!isSucceed);
        PnlSucceed.SetActive(isSucceed);
        txtTitle.Content = Localization.GetText(isSucceed ? "Activity_Recruit_Title_1" : "Activity_Recruit_Title_2");
        TxtSucceedTips.Content = Localization.GetText("Activity_Recruit_des_7");
        TxtPlayerId.Content = Localization.GetText("Activity_Recruit_des_8", SelfPlayerInfo.UserId);
    }
}
