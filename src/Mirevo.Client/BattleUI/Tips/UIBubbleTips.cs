namespace Mirevo.Client.BattleUI;

/// <summary>Bubbles beside what the player presses, one of each kind.</summary>
public static class UIBubbleTips
{
    [Pending]
    public static void OpenBubbleTip(BubbleTipType tp, BubbleTipViewData viewData) { }

    [Pending]
    public static void CloseBubbleTip(BubbleTipType tp) { }
}
