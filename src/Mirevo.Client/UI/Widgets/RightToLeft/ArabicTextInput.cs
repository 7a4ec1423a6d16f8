namespace Mirevo.Client.UI;

/// <summary>
/// Converts typed Arabic into a form that all clients can display. Earlier text isn't changed;
/// new words are added to its left.
/// </summary>
public class ArabicTextInput : Component
{
    InputField? _myText;

    /// <summary>The whole text when the field last lost focus.</summary>
    string _str = "";

    public void InputTextSubmit(string txt)
    {
        if (_myText == null)
            return;
        var typed = _myText.Text;
        if (typed.Length > _str.Length)
        {
            var old = _str == "" ? -1 : typed.LastIndexOf(_str, StringComparison.Ordinal);
            _myText.Text = old < 0 ? Convert(typed) : Convert(typed.Remove(old, _str.Length)) + _str;
        }
        _str = _myText.Text;
        _myText.Caret = 0;
    }

    protected override void HookStart()
    {
        _myText = Get<InputField>();
        if (_myText == null || Localization.CurrentLanguageType != LanguageType.Arabic)
            return;
        if (_myText.TextControl is { } text)
            text.Align = Align.Center;
        if (_myText.Placeholder is { } hint)
            hint.Align = Align.Center;
        _myText.OnEndEdit.Add(InputTextSubmit);
    }

    static string Convert(string text) => TextFixer.getInstance.GetArabicStr(text);
}
