namespace Mirevo.Client.UI;

/// <summary>
/// Base of windows that ask a question. The callback is called once with the answer, unless another question replaces this one first.
/// </summary>
public abstract class UIQuestionMenu<T> : UIMenu<T> where T : UIQuestionMenu<T>
{
    ButtonType _chooseButton;

    /// <summary>True while the answer is being reported. Asking a new question resets it.</summary>
    bool _isEnding;

    /// <summary>Receives the answer.</summary>
    protected Action<ButtonType>? Callback { get; private set; }

    public void OnClickButton(int btnId) => End((ButtonType)btnId);

    protected void Ask(Action<ButtonType>? callback) => (Callback, _chooseButton, _isEnding) = (callback, ButtonType.None, false);

    protected void End(ButtonType button)
    {
        (_chooseButton, _isEnding) = (button, true);
        try
        {
            Tell();
        }
        finally
        {
            if (_isEnding && !IsDestroyed)
                Close();
        }
    }

    /// <summary>Also answers if something else hides or destroys the window, because the caller is waiting.</summary>
    protected override void OnInvisable() => Tell();

    void Tell()
    {
        var told = Callback;
        Callback = null;
        told?.Invoke(_chooseButton);
    }
}
