/*
 * Connects one input field to a callback, either through its button or on each change. DebugPanel
 * copies the template row and calls Install once per copy, since a second call would add a second
 * handler.
 */
namespace Mirevo.Client.Debug;

/// <summary>A row of a <see cref="DebugPanel"/>: a value, and what it is for.</summary>
public class DebugDataSetElement : Component
{
    static readonly Color _wrong = new(1, .45f, .4f);

    public Text m_KeyName;
    public InputField m_Input;
    public Button m_Button;

    Action<string> _callback;

    public enum InputType
    {
        /// <summary>Each change counts.</summary>
        Text = 0,

        /// <summary>The value counts when the button is pressed.</summary>
        Button = 1,
    }

    public void Install(string name, string value, InputType inputType, Action<string> callback)
    {
        _callback = callback;
        m_KeyName.Content = name;
        m_Input.Text = value;
        m_Button.Node.SetActive(inputType == InputType.Button);
        if (inputType == InputType.Button)
            m_Button.OnClick.Add(Apply);
        else
            m_Input.OnChanged.Add(_ => ApplyTyped());
    }

    /// <summary>
    /// A field being emptied while typing is ignored, whereas a button passes empty text on.
    /// </summary>
    void ApplyTyped()
    {
        if (m_Input.Text != "")
            Apply();
    }

    void Apply()
    {
        // Only a DebugFault turns the text red and shows its message; other exceptions pass
        // through. The next success makes it white again.
        try
        {
            _callback(m_Input.Text);
            m_Input.TextControl!.Color = Color.White;
        }
        catch (DebugFault fault)
        {
            m_Input.TextControl!.Color = _wrong;
            UIPopupTips.Show(fault.Message);
        }
    }
}
