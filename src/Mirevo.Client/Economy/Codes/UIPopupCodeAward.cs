namespace Mirevo.Client.Economy;

/// <summary>Takes a gift code and gives what it is worth.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupCodeAward")]
public class UIPopupCodeAward : UIClosableMenu<UIPopupCodeAward>
{
    public InputField InputField;

    /// <param name="arg">What links of banners and mails bring along. Not needed here.</param>
    public static void OpenUI(object? arg = null) => CreateInstance();

    public void OnFirst() => Close();

    public void OnClose() => Close();

    public void OnSecond() => Hall.Ask(new CSReqGetCodeAward { Code = InputField.Text }, static (CSRspGetCodeAward gift) =>
    {
        AwardConsumeHandler.Give(gift.Awards, Localization.GetText("Get_Code_Award_Title"));
        DestroyInstance();
    }, refused: static _ => UIPopupTips.ShowLocalized("Get_Code_Award_Fail"), once: true);

    protected override void OnVisable() => InputField.Focus();
}
