namespace Mirevo.Client.Battle;

/// <summary>The computer plays for the player, until it is told to stop.</summary>
sealed class TrustButtons(UIBattleInfoPanel hud)
{
    public void Register()
    {
        hud.Button_OpenTrust.OnClick.Add(static () => OnClick(!BattleLogicHelper.LockPlayer!.IsTrust));
        hud.Button_CancelTrust.OnClick.Add(static () => OnClick(false));
    }

    public static void Ask(bool isActive)
    {
        if (BattleLogicHelper.MayAct)
            BattleLogicHelper.LockController.req_TrustShip(isActive);
    }

    /// <param name="isNew">The player is told.</param>
    public void Show(bool isActive, bool isNew)
    {
        if (BattleLogicHelper.CreateInfo is not { IsWatch: false, TeamGroup: not TEAMGROUP.TypeObserver })
            return;
        if (isNew)
            UIBattleHelper.ShowErrorPopTips(isActive ? "Battle_Error_16" : "Battle_Error_17");
        var isAllowed = BattleLogicHelper.MayPlay;
        hud.Button_OpenTrust.Node.SetActive(isAllowed);
        hud.Button_CancelTrust.Node.SetActive(
            isAllowed && isActive && BattleLogicHelper.LockPlayer == BattleLogicHelper.HostPlayer); // elsewhere one leads home
        hud.ImageSwitch_OpenTrust.SetImage(isActive ? 1 : 0);
    }

    static void OnClick(bool isActive)
    {
        Ask(isActive);
        AudioManager.PlayEffect("Sound/UI/commontab");
        if (BattleState2.IsInstanceActive)
            BattleState2.Instance.SendBattleQuorrInfo(QUORRTYPE.AutoBattle, [isActive ? 1 : 0]);
    }
}
