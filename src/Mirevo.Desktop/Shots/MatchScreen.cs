namespace Mirevo.Desktop;

/// <summary>Shows a match that has no loading screen: its camera and its windows, as soon as the players are known.</summary>
sealed class MatchScreen : Component
{
    bool isReady;

    protected override void HookWake() => BattleWorld.loadInfoProgressEvent = (_, isComplete, _) => isReady |= isComplete;

    protected override void HookUpdate()
    {
        if (!isReady || BattleLogicHelper.LockPlayer is null) return;
        Enabled = false;
        BattleCamera.CreateInstance();
        BattleCamera.Instance.Install();
        SceneTemplatesArea.CreateInstance();
        BattleWorld.instance!.cppCoreDefine!.SetAreaVisible((int)BattleLogicHelper.LockPlayer.ID, true, true);
        UIBattle.Instance.InitializeBattle();
        if (UIBattleMirevoMode.HasInstance) UIBattleMirevoMode.Instance.StartGame();
    }
}
