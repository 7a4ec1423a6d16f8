namespace Mirevo.Client.UI;

/// <summary>
/// Base of windows that ask a question. The callback is called once with the answer, unless another question replaces this one first.
/// </summary>
public abstract class UIQuestionMenu<T> : UIMenu<T> where T : UIQuestionMenu<T>
{
    /// <summary>Taller messages scroll, so that the buttons stay on the screen.</summary>
    const float MostHeight = 360;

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

    protected static void SetHeight(Text message, float height)
    {
        if (message.Get<LayoutElement>() is { } element)
            element.MinHeight = height;
        message.RectNode.SetSize(Axis.Vertical, height);
        if (message.GetAbove<ScrollView>() is not { } view || view.Get<LayoutElement>() is not { } frame)
            return;
        frame.MinHeight = Math.Min(height, MostHeight);
        view.VerticalPosition = 1;
    }

    void Tell()
    {
        var told = Callback;
        Callback = null;
        told?.Invoke(_chooseButton);
    }
}
