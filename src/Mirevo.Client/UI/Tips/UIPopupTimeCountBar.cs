namespace Mirevo.Client.UI;

/// <summary>A question at the edge of the screen, which counts as "no" when the time runs out.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupTimeCountBar"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIPopupTimeCountBar : UIMenu<UIPopupTimeCountBar>
{
    /// <summary>Contains the remaining time, placed after the text.</summary>
    public RectNode TimeBar;

    public Text ContentText, CurWaitTimeText;
    public Button ConfirmButton, CancelButton;

    Action? _cancelCallback;
    int _secondsLeft;

    /// <summary>Replaces the current question.</summary>
    public static void Open(string content, int secondCount, Action confirmCallback, Action cancelCallback) =>
        Instance?.Ask(content, secondCount, confirmCallback, cancelCallback);

    void Ask(string content, int secondCount, Action confirmCallback, Action cancelCallback)
    {
        Log.Info("打开倒计时框");
        ContentText.Content = content;
        _cancelCallback = cancelCallback;
        Answer(ConfirmButton, confirmCallback);
        Answer(CancelButton, cancelCallback);
        ShowTime(secondCount);
        TimeBar.AnchoredPosition = TimeBar.AnchoredPosition with { X = ContentText.PreferredWidth / 2 };
        CancelCalls(CountDown);
        CallRepeating(CountDown, 1, 1);
        Node.SetActive(true);
    }

    void Answer(Button button, Action callback)
    {
        button.OnClick.RemoveAll();
        button.OnClick.Add(() =>
        {
            callback();
            Close();
        });
    }

    void CountDown()
    {
        if (_secondsLeft >= 1)
        {
            ShowTime(_secondsLeft - 1);
            return;
        }
        _cancelCallback?.Invoke();
        Close();
    }

    void ShowTime(int seconds)
    {
        _secondsLeft = Math.Max(0, seconds);
        CurWaitTimeText.Content = $"{_secondsLeft / 60:00}:{_secondsLeft % 60:00}";
    }
}
