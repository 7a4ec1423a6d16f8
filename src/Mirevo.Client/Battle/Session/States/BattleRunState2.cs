namespace Mirevo.Client.Battle;

/// <summary>The match is being played.</summary>
public class BattleRunState2 : BattleStateSingleton<BattleRunState2>
{
    public override void OnEnterState(object? arg) => StartGame((BattleCreateInfo)arg!);

    public override void OnLeaveState() => Time.Scale = 1;

    public void StartGame(BattleCreateInfo info)
    {
        VoiceManager.Instance?.InitNVoice4Battle(info.CampVoiceId, info.PvpVoiceId);
        UIBattleMirevoMode.Instance.StartGame();
        Curtain.Open();
    }
}
