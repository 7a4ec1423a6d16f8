namespace Mirevo.Client.Battle;

/// <summary>What the tutorial sees of the match's panels.</summary>
static class GuideSight
{
    /// <summary>A panel fills the middle of the screen, such as the shop.</summary>
    public static bool IsCenterCovered =>
        UISwitchViewControl.HasInstance && UISwitchViewControl.Instance.CheckIsExitActiveView(BattleSwitchConfig.CenterArea);

    /// <summary>A piece on the bench shows the star that combines it.</summary>
    public static bool IsStarUpOffered
    {
        get
        {
            if (UIChessmanPresenterPanel.Instance is not { } bench)
                return false;
            foreach (var card in bench.HandCards)
                if (card is { Data.IsNotNull: true, MountView.IsPresenterStarUp: true })
                    return true;
            return false;
        }
    }

    /// <summary>The first one in the open list of items. Null if none is shown.</summary>
    public static UIEquipElement? FirstItem =>
        UIBattleEquipPanel.Instance?.FirstRow is { EquipViews: { Count: > 0 } items } && items[0].Node.ActiveInTree ? items[0] : null;
}
