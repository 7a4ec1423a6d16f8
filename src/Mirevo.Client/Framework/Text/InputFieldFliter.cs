/*
 * Cuts the text of an InputField to a weighted length while it is edited. HookWake subscribes to
 * the field's change and end events, and both handlers go through Limit, which writes the cut text
 * back before the handler raises its own event. Listeners therefore receive the limited text.
 */
using System.Text;

namespace Mirevo.Client.Framework;

/// <summary>Limits the length of an input field. Wide characters count twice.</summary>
public class InputFieldFliter : Component
{
    public int BYTE_LIMIT = 16;
    public CodingType codingType = CodingType.UTF8;

    InputField? _inputField;

    public delegate void CallBackInputContent(string content);

    public event CallBackInputContent? onChangeValueCallBack;
    public event CallBackInputContent? onEndEditCallBack;

    /// <summary>
    /// The text is read from the field itself, not from the value parameter.
    /// </summary>
    public void OnChangedValue(string value)
    {
        var content = Limit();
        onChangeValueCallBack?.Invoke(content);
    }

    public void OnEndEdit(string value)
    {
        var content = Limit();
        onEndEditCallBack?.Invoke(content);
    }

    /// <summary>Returns the part of the text that is allowed.</summary>
    public string GetCodingResult(CodingType checkType) => Cut(_inputField?.Text ?? "", checkType, BYTE_LIMIT);

    internal static string Cut(string text, CodingType checkType, int limit)
    {
        // An undefined type allows no text, so Limit would empty the field.
        if (!Enum.IsDefined(checkType))
            return "";
        var length = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            // With UTF8 and a limit of 3, "a中b" costs 1, then 2, and "b" brings the rest to -1, so
            // "a中" stays.
            limit -= Weight(rune, checkType);
            if (limit < 0)
                break;
            // Counts UTF-16 units for the slice below, so a surrogate pair is kept or dropped
            // whole.
            length += rune.Utf16SequenceLength;
        }
        return text[..length];
    }

    protected override void HookWake()
    {
        _inputField = Get<InputField>();
        _inputField?.OnEndEdit.Add(OnEndEdit);
        _inputField?.OnChanged.Add(OnChangedValue);
    }

    string Limit()
    {
        var content = GetCodingResult(codingType);
        if (_inputField != null)
            _inputField.Text = content;
        return content;
    }

    /// <summary>Characters outside the basic plane are two units of 2.</summary>
    static int Weight(Rune rune, CodingType type) => rune.Utf16SequenceLength * (type switch
    {
        CodingType.ASCII => !rune.IsAscii || rune.Value == '?',
        CodingType.Unicode => rune.Value > 0xFF,
        _ => !rune.IsAscii,
    } ? 2 : 1);
}
