namespace Mirevo.Client.UI;

/// <summary>
/// A modal question with one or two buttons. Only one can be open: a new question replaces the current one, whose callback is then never
/// called.
/// </summary>
[ResourceConfig("UI/Templates/Common/UIPopupDialog"), AutoCreateSingleton]
public class UIPopupDialog : UIQuestionMenu<UIPopupDialog>
{
    /// <summary>Minimum height of the message alone, and above a second one.</summary>
    const float AloneHeight = 200, SharedHeight = 56;

    const string CommonType = "Common";

    public Text Title, Msg, Msg2, Btn1Text, Btn2Text, LossText;

    /// <summary>Contains the second message; hidden if there is none.</summary>
    public Node goMsg2;

    /// <summary>Behind the first button, and its red look.</summary>
    public Node Glow, Loss;

    public Button Btn1, Btn2;

    PopupStyle _style;
    string _popupType = CommonType;

    public enum PopupStyle
    {
        Done = 0,
        YesNo = 1,
    }

    /// <summary>Shows a message with a single button.</summary>
    /// <param name="title">Empty means "Notice".</param>
    /// <param name="btnTxt">Null means "Yes".</param>
    /// <param name="callback">Called once with the button that closed the dialog.</param>
    /// <param name="popupType">Identifies the dialog for <see cref="EqualType"/>.</param>
    public static void Open1(string? title, string? msg, string? btnTxt, Action<ButtonType>? callback, string? msg2 = null,
        string popupType = CommonType) =>
        Open(PopupStyle.Done, title, msg, btnTxt, "", callback, msg2, popupType);

    /// <param name="yes">Null means "Yes".</param>
    /// <param name="no">Null means "No".</param>
    /// <inheritdoc cref="Open1"/>
    public static void Open2(string? title, string? msg, string? yes, string? no, Action<ButtonType>? callback, string? msg2 = null,
        string popupType = CommonType) =>
        Open(PopupStyle.YesNo, title, msg, yes, no, callback, msg2, popupType);

    /// <inheritdoc cref="Open1"/>
    public static void OpenYesNo(string? title, string? msg, Action<ButtonType>? callback, string? msg2 = null) =>
        Open2(title, msg, null, null, callback, msg2);

    /// <summary>Asks whether to do something, which is only done if the player agrees.</summary>
    /// <param name="question">The text itself. The others are keys.</param>
    public static void Confirm(string question, Action agreed, string title = "Common_Prompt", string yes = "Common_Yes",
        string no = "Common_No") =>
        Open2(Localization.GetText(title), question, Localization.GetText(yes), Localization.GetText(no), button =>
        {
            if (button == ButtonType.Yes)
                agreed();
        });

    /// <summary>Asks before something is lost. The button is red and says what it does.</summary>
    /// <param name="question">The text itself. The others are keys.</param>
    /// <param name="title">Null means the same as on the button.</param>
    public static void ConfirmLoss(string question, string deed, Action agreed, string? title = null)
    {
        Confirm(question, agreed, title ?? deed, deed, "Common_Cancel");
        if (HasInstance)
            Instance.ShowLoss(true);
    }

    /// <summary>Closes the dialog as if this button had been pressed.</summary>
    public static void Close(ButtonType btn)
    {
        if (IsVisable)
            Instance.End(btn);
    }

    /// <summary>Whether the open dialog has this callback.</summary>
    public static bool IsWaitingCallback(Action<ButtonType>? callback) => IsVisable && Instance.Callback == callback;

    /// <summary>Closes the dialog with this callback, because its question no longer matters.</summary>
    public static void Withdraw(Action<ButtonType> callback)
    {
        if (IsWaitingCallback(callback))
            Close(ButtonType.None);
    }

    public static bool EqualType(string popupType) => IsVisable && Instance._popupType == popupType;

    /// <summary>Aligns the current message. The next dialog is centred again.</summary>
    public static void SetAlignment(Align align)
    {
        if (HasInstance)
            Instance.Msg.Align = align;
    }

    protected override void OnInitialize() => When(BackKey.Pressed, OnEscape);

    static void Open(PopupStyle style, string? title, string? msg, string? yes, string? no, Action<ButtonType>? callback,
        string? msg2, string popupType)
    {
        if (Instance is not { } dialog)
        {
            Log.Error($"The dialog can't be opened, so nobody was asked: {msg}");
            return;
        }
        dialog.Ask(callback);
        (dialog._style, dialog._popupType) = (style, popupType);
        dialog.Fill(title, msg ?? "", yes ?? Localization.GetText("Common_Yes", true), no ?? Localization.GetText("Common_No", true), msg2);
        dialog.Node.SetActive(true);
    }

    void Fill(string? title, string msg, string yes, string no, string? msg2)
    {
        var hasSecond = !string.IsNullOrEmpty(msg2);
        Title.Content = string.IsNullOrEmpty(title) ? Localization.GetText("Prompt", true) : title;
        SetHeight(Msg, Math.Max(MathF.Ceiling(Utility.GetTextHeight(msg, Msg)), hasSecond ? SharedHeight : AloneHeight));
        (Msg.Content, Msg.Align) = (msg, Align.Center);
        goMsg2.SetActive(hasSecond);
        if (hasSecond)
            Msg2.Content = msg2!;
        (Btn1Text.Content, LossText.Content, Btn2Text.Content) = (yes, yes, no);
        Btn2.Node.SetActive(_style == PopupStyle.YesNo);
        ShowLoss(false);
    }

    void ShowLoss(bool isLoss)
    {
        Loss.SetActive(isLoss);
        Btn1Text.Node.SetActive(!isLoss);
        Glow.SetActive(!isLoss);
        if (Btn1.Get<ClickAudio>() is { } sound)
            sound.AudioName = isLoss ? "Sound/UI:redbtn" : "Sound/UI:goldbtn";
    }

    void OnEscape() => End(ButtonType.None);
}
