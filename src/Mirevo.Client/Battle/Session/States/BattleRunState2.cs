namespace Mirevo.Client.Battle;

/// <summary>The match is being played.</summary>
public class BattleRunState2 : BattleStateSingleton<BattleRunState2>
{
    public override void OnEnterState(object? arg) => StartGame((BattleCreateInfo)arg!);

    public override void OnLeaveState() => Time.Scale = 1;

    public void StartGame(BattleCreateInfo info)
    {
        var side = BattleLogicHelper.HostPlayer?.Team?.PlayerList.ConvertAll(static player => player.Data.UserId) ?? [];
        VoiceManager.Instance?.InitNVoice4Battle(info.CampVoiceId, info.PvpVoiceId, info.IsWatch ? null : side);
        UIBattleMirevoMode.Instance.StartGame();
        Curtain.Open();
    }
}
