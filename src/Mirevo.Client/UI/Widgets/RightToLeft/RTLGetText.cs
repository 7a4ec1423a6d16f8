namespace Mirevo.Client.UI;

/// <summary>Copies the text of another control to one that supports right-to-left texts.</summary>
public class RTLGetText : Component
{
    public TextGraphic text;
    public SdfText rtlText;

    protected override void HookStart() => Copy();

    protected override void HookUpdate() => Copy();

    /// <summary>Does nothing if the text is the same.</summary>
    void Copy() => rtlText.Content = text.Content;
}
