namespace Mirevo.Client.Economy;

/// <summary>Takes a gift code and gives what it is worth.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupCodeAward")]
public class UIPopupCodeAward : UIMenu<UIPopupCodeAward>
{
    const float LongestWait = 5;

    public InputField InputField;

    /// <param name="arg">What links of banners and mails bring along. Not needed here.</param>
    public static void OpenUI(object? arg = null) => CreateInstance();

    public void OnFirst() => Close();

    public void OnClose() => Close();

    public void OnSecond()
    {
        var request = new CSReqGetCodeAward { Code = InputField.Text };
        UIScreenLock.Add(CSMsgID.ReqGetCodeAward, LongestWait, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqGetCodeAward, request), OnAnswer, autoDiscernError: false);
    }

    /// <param name="answer">Null if none came.</param>
    static void OnAnswer(CSTcpMsg? answer)
    {
        UIScreenLock.Remove(CSMsgID.ReqGetCodeAward);
        if (answer == null)
            return;
        if (answer.Rsp.ErrCode != RESULT.Success)
        {
            UIPopupTips.ShowLocalized("Get_Code_Award_Fail");
            return;
        }
        UIPopupAward.Show(AwardConsumeHandler.AddAward(answer.Rsp.GetCodeAward.Awards), Localization.GetText("Get_Code_Award_Title"));
        DestroyInstance();
    }
}
