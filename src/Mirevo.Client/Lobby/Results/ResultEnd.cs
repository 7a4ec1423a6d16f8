namespace Mirevo.Client.Lobby;

/// <summary>Tidies up after the player has seen a result.</summary>
static class ResultEnd
{
    public static void Finish(PvpCombatSettlement? result)
    {
        // The candy was counted up beside the experience.
        var isCounted = PvpStatusManager.HasInstance && PvpStatusManager.Instance.ShowLevelUp();
        if (result?.listAward.FindAll(award => !isCounted || !PvpStatusManager.IsMoney(award)) is { Count: > 0 } awards)
            UIPopupAward.OnlyShow(awards, Localization.GetText("Result_Awards"));
        result?.listAward.Clear(); // the player may come back to the results
        BattleChessCardResManager.Instance.UnInstall(); // the results were the last to show pieces of the match
        UIPopupTipsExt.Hide();
        UIPopupChessTips.DestroyInstance();
        UIPopupBuffTipView.Hide();
        if (PvpStatusManager.HasInstance)
            PvpStatusManager.Instance.ClearPvpStatusData();
        if (CityRoleCamera.HasInstance)
            CityRoleCamera.Instance.SetCameraStatByName("UIHallCombatSettlement", false);
    }
}
