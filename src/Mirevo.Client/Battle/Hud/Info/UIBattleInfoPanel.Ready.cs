namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    const float HintTime = 3;

    /// <summary>In the first matches the player says when the fight may begin.</summary>
    public Button Button_FormationEnd;

    /// <summary>Points at the button when the board is full and nothing happens.</summary>
    public Node FormationGuid;

    float _totalTime;
    bool _hasSendFormationEnd;

    void OnClickFormationEnd()
    {
        if (BattleLogicHelper.HostPlayer is not { } host)
            return;
        BattleLogicHelper.HostController.send_buildFormationEnd((int)host.ID);
        AudioManager.PlayEffect("Sound/UI/General_Button_2");
        _hasSendFormationEnd = true;
        UpdateBtnFormationEndVisibleInfo();
    }

    void UpdateBtnFormationEndVisibleInfo()
    {
        var phase = BattleLogicHelper.Context.currentPhase;
        if (phase == ERoundPhase.RP_AFTER_BATTLE)
            _hasSendFormationEnd = false;
        var isShown = BattleLogicHelper.MayPlay && BattleLogicHelper.CreateInfo is { PvpMode: PVPMODE.NewPlayer }
            && phase == ERoundPhase.RP_BUILD_FORMATION && !_hasSendFormationEnd;
        Button_FormationEnd.Node.SetActive(isShown);
        var isIdle = isShown && !Input.AnythingHeld && Player!.GetBattleCardCount(false) == Player.playerCPPCore.current_level;
        _totalTime = isIdle ? _totalTime + Time.Delta : 0;
        FormationGuid.SetActive(_totalTime > HintTime);
    }
}
