namespace Mirevo.Client.Battle;

/// <summary>The match is over and shows how it ended, then the lobby comes back.</summary>
public class BattleEndState2 : BattleStateSingleton<BattleEndState2>
{
    Scenario? _scenario;

    public BattleEndState2() => OnlineState.IsAt[(int)Place.MatchEnd] = static () => IsInstanceActive;

    /// <param name="arg">The result, or what is to be shown in place of the mode's own end.</param>
    public override void OnEnterState(object? arg)
    {
        if (arg is BattleResultData result)
        {
            var end = BattleEndScenario.Create(BattleLogicHelper.CreateInfo!.Mode);
            end.ResultData = result;
            _scenario = end;
        }
        else if (arg is Scenario scenario)
            _scenario = scenario;
        if (_scenario is null)
            BattleState2.Instance.ProcessLeaveBattle();
        else
            _scenario.Start(BattleState2.Instance.ProcessLeaveBattle);
    }

    public override void OnLeaveState()
    {
        _scenario?.Cancel();
        _scenario = null;
    }
}
