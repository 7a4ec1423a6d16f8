namespace Mirevo.Client.Battle;

/// <summary>Speech bubbles next to what the player presses. There is one of each kind.</summary>
public static class UIBubbleTips
{
    [Pending]
    public static void OpenBubbleTip(BubbleTipType tp, BubbleTipViewData viewData) { }

    [Pending]
    public static void CloseBubbleTip(BubbleTipType tp) { }
}
