namespace Mirevo.Client.Framework;

/// <summary>Shows the text of another control in one that can be written from the right.</summary>
public class RTLGetText : Component
{
    public TextGraphic text;
    public SdfText rtlText;

    protected override void HookStart() => Copy();

    protected override void HookUpdate() => Copy();

    /// <summary>Equal texts cost nothing.</summary>
    void Copy() => rtlText.Content = text.Content;
}
