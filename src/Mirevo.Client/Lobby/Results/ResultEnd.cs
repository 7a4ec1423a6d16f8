namespace Mirevo.Client.Lobby;

/// <summary>Tidies up after the player has seen a result.</summary>
static class ResultEnd
{
    public static void Finish(PvpCombatSettlement? result)
    {
        if (result is { listAward.Count: > 0 })
            UIPopupAward.OnlyShow(result.listAward);
        UIPopupTipsExt.Hide();
        UIPopupChessTips.DestroyInstance();
        UIPopupBuffTipView.Hide();
        if (PvpStatusManager.HasInstance)
            PvpStatusManager.Instance.ClearPvpStatusData();
        if (CityRoleCamera.HasInstance)
            CityRoleCamera.Instance.SetCameraStatByName("UIHallCombatSettlement", false);
    }
}
