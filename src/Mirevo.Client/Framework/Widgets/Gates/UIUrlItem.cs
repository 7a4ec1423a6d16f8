namespace Mirevo.Client.Framework;

/// <summary>A text that opens a page.</summary>
[Pending]
public class UIUrlItem : UILink
{
    /// <param name="urlAndlabel">With a bar between them.</param>
    public void InitUI(string urlAndlabel) { }
}
