namespace Mirevo.Client.Economy;

/// <summary>Shows an award of the free pass. As long as no pass can be bought, there is nothing to compare it with.</summary>
public static class UIPopupBattleportNotUnlockAward
{
    public static void Show(IList<AwardConsumeHandler.AppendAward> awards) => UIPopupAward.Show(awards);
}
