namespace Mirevo.Client.UI;

/// <summary>A dialog with a countdown. Stays open when it reaches 0.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupTimeDialog"), AutoCreateSingleton]
public class UIPopupTimeDialog : UIQuestionMenu<UIPopupTimeDialog>
{
    const float LeastHeight = 250, Interval = .2f;

    public Text Title, Msg, Btn1Text, Btn2Text;
    public Button Btn1, Btn2;

    string _message = "";
    long _endTime, _shownLeft;

    public enum PopupStyle
    {
        Done = 0,
        YesNo = 1,
    }

    /// <param name="msg">"{0}" is replaced with the time left.</param>
    /// <param name="endTime">Server time in seconds.</param>
    /// <param name="callback">Called once with the button that closed the dialog.</param>
    public static void Open(string? title, string msg, long endTime, string yes, Action<ButtonType>? callback) =>
        Instance?.Init(PopupStyle.Done, title, msg, endTime, yes, "", callback);

    public static void SetAlignment(Align align)
    {
        if (HasInstance)
            Instance.Msg.Align = align;
    }

    /// <summary>Replaces the current message.</summary>
    /// <inheritdoc cref="Open"/>
    public void Init(PopupStyle style, string? title, string msg, long endTime, string btn1, string btn2, Action<ButtonType>? callback)
    {
        Ask(callback);
        (_message, _endTime, _shownLeft) = (msg, endTime, long.MinValue);
        Title.Content = string.IsNullOrEmpty(title) ? Localization.GetText("Prompt") : title;
        ShowTime();
        SetHeight(Msg, Math.Max(LeastHeight, MathF.Ceiling(Utility.GetTextHeight(Msg.Content, Msg))));
        Msg.Align = Align.Center;
        (Btn1Text.Content, Btn2Text.Content) = (btn1, btn2);
        Btn2.Node.SetActive(style == PopupStyle.YesNo);
        Node.SetActive(true);
        CancelCalls(ShowTime);
        CallRepeating(ShowTime, Interval, Interval);
    }

    void ShowTime()
    {
        var left = _endTime - Util.GetSvrUtcTime();
        if (left == _shownLeft)
            return;
        _shownLeft = left;
        Msg.Content = string.Format(_message, TextOf(TimeSpan.FromSeconds(left)));
    }

    /// <summary>Shows the two largest units, but only the days if there are any.</summary>
    static string TextOf(TimeSpan left) => left switch
    {
        { TotalDays: >= 1 } => left.Days + Unit("Day"),
        { TotalHours: >= 1 } => left.Hours + Unit("Hour") + left.Minutes + Unit("Minute"),
        { TotalMinutes: >= 1 } => left.Minutes + Unit("Minute") + left.Seconds + Unit("Second"),
        _ => Math.Max(0, left.Seconds) + Unit("Second"),
    };

    static string Unit(string name) => Localization.GetText("Common_" + name);
}
