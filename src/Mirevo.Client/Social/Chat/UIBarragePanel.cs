namespace Mirevo.Client.Social;

/// <summary>Lines that fly over the table of a match.</summary>
[Pending]
public class UIBarragePanel : UIMenu<UIBarragePanel>
{
    /// <summary>What happens in the match.</summary>
    /// <param name="contents">Texts, sprites and lists of sprites, from left to right.</param>
    public void SendSystemText(object?[] contents) { }
}
