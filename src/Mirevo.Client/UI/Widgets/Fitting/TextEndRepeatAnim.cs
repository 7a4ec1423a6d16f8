namespace Mirevo.Client.UI;

/// <summary>Animates the dots at the end of a text, such as "Loading...".</summary>
public class TextEndRepeatAnim : Component
{
    public char EndChar = '.';
    public int MinDotCnt = 1, MaxDotCnt = 3;

    /// <summary>Seconds between two steps.</summary>
    public float AnimRate = .5f;

    TextGraphic? _text;

    protected override void HookWake() => _text = Get<TextGraphic>();

    protected override void HookEnable() => Repeat(Step, AnimRate, AnimRate);

    void Step()
    {
        if (_text == null)
            return;
        var words = _text.Content.TrimEnd(EndChar);
        var dots = _text.Content.Length - words.Length;
        _text.Content = words + new string(EndChar, dots < MaxDotCnt ? dots + 1 : MinDotCnt);
    }
}
