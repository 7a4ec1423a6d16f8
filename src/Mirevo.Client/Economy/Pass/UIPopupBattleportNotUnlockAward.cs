namespace Mirevo.Client.Economy;

/// <summary>Shows an award of the free pass beside what a bought one would have given.</summary>
public static class UIPopupBattleportNotUnlockAward
{
    /// <summary>Shows only the award.</summary>
    [Pending]
    public static void Show(IList<AwardConsumeHandler.AppendAward> awards) => UIPopupAward.Show(awards);
}
