namespace Mirevo.Client.App;

/// <summary>Sends feedback to the developers. Some editions have a help page instead.</summary>
[ResourceConfig("UI/Templates/Hall/Feedback/UIPopupFeedback")]
public class UIPopupFeedback : UIClosableMenu<UIPopupFeedback>
{
    /// <summary>Seconds between two messages.</summary>
    const long FEED_BACK_COOL_TIME = 180;

    const int Limit = 300;
    const string SentKey = "orskFeedBack";

    public Toggle TogSuggest, TogBug, TogOther;
    public InputField inputContent;
    public Button btnConfirm, btnCancel;

    public static void OpenUI()
    {
        if (OrskParam.IsOrskChannel)
            ShowPopup();
        else
            PlatformBridge.Instance.ShowFAQ();
    }

    public void OnClickConfirm()
    {
        if (WhyNot() is { } reason)
        {
            UIPopupTips.ShowLocalized(reason);
            return;
        }
        var type = Localization.GetText(TogSuggest.IsOn ? "Feedback_Suggest" : TogBug.IsOn ? "Feedback_Error" : "Feedback_Other");
        PlatformBridge.Instance.DoFeedBack(type, string.Concat(inputContent.Text.Where(character => !char.IsWhiteSpace(character))));
        UIPopupTips.ShowLocalized("Feedback_UploadSuccess");
        Close();
        Prefs.SetText(SentKey, $"{Util.GetSvrUtcTime()}");
        Prefs.Save();
    }

    public void OnClickClose() => Close();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (inputContent.CharacterLimit, inputContent.LineMode) = (Limit, LineMode.NewLine);
        inputContent.OnChanged.Add(OnInputContentChange);
        btnConfirm.OnClick.Add(OnClickConfirm);
        btnCancel.OnClick.Add(OnClickClose);
    }

    static void OnInputContentChange(string text)
    {
        if (text.Length >= Limit)
            UIPopupTips.ShowLocalized("Feedback_ContentReachUpperLimit");
    }

    /// <summary>Key of the text that explains why the message can't be sent; null if it can.</summary>
    string? WhyNot()
    {
        if (!TogSuggest.IsOn && !TogBug.IsOn && !TogOther.IsOn)
            return "Feedback_ChooseType";
        if (inputContent.Text == "")
            return "Feedback_ContentIsEmpty";
        if (!OrskParam.IsOrskChannel && Util.IsExistBadWords(inputContent.Text))
            return "Feedback_ContentIsBadWord";
        return long.TryParse(Prefs.GetText(SentKey, ""), out var sent) && Util.GetSvrUtcTime() - sent < FEED_BACK_COOL_TIME
            ? "Feedback_UploadTimeLimite" : null;
    }
}
