namespace Mirevo.Client.Battle;

/// <summary>In the first matches the player says when the fight may begin.</summary>
sealed class ReadyButton(UIBattleInfoPanel hud)
{
    const float HintTime = 3;

    float _idleTime;
    bool _isSaid;

    public void OnClick()
    {
        if (BattleLogicHelper.HostPlayer is not { } host)
            return;
        BattleLogicHelper.HostController.send_buildFormationEnd((int)host.ID);
        AudioManager.PlayEffect("Sound/UI/General_Button_2");
        _isSaid = true;
        Update();
    }

    public void Update()
    {
        var phase = BattleLogicHelper.Context.currentPhase;
        if (phase == ERoundPhase.RP_AFTER_BATTLE)
            _isSaid = false;
        var isShown = BattleLogicHelper.MayPlay && BattleLogicHelper.CreateInfo is { PvpMode: PVPMODE.NewPlayer }
            && phase == ERoundPhase.RP_BUILD_FORMATION && !_isSaid;
        hud.Button_FormationEnd.Node.SetActive(isShown);
        var isIdle = isShown && !Input.AnythingHeld && BattleLogicHelper.LockPlayer is { } player
            && player.GetBattleCardCount(false) == player.playerCPPCore.current_level;
        _idleTime = isIdle ? _idleTime + Time.Delta : 0;
        hud.FormationGuid.SetActive(_idleTime > HintTime);
    }
}
