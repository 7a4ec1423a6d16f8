namespace Mirevo.Client.Battle;

/// <summary>The way to the chat.</summary>
public class ChatButton : PanelView
{
    protected override Node? Shown => UIBattleInfoPanel.Instance?.Rect_ChatPoint;
}
