namespace Mirevo.Client.Economy;

/// <summary>What the player sees of awards of the pass. Whoever hasn't bought it sees what that would have given.</summary>
sealed class PassWindows : Singleton<PassWindows>, IPlayerData
{
    public override void Initialize() => When(BattlePassportMgr.Instance.LvAwardTakenDlg, ShowAwards);

    static void ShowAwards(List<AwardConsumeHandler.AppendAward> awards, string presentation)
    {
        var pass = BattlePassportMgr.Instance;
        var isSpecial = pass is { IsValid: true, IsCharge: false } && presentation is not ("" or UIPopupPassportLvAward.Common)
            && HallBattlePassportState.IsInstanceActive
            && UIPopupPassportLvAward.OpenUI(presentation, awards.Select(static entry => entry.award));
        if (!isSpecial && awards.Count > 0)
            UIPopupAward.Show(awards, bPassport: pass.IsValid);
    }
}
