namespace Mirevo.Client.Social;

public class HallRankState : THallState<HallRankState>
{
    public override void OnEnterState(object? arg) => UIRanking.ShowUI(arg);

    public override void OnLeaveState() => UIRanking.IsVisable = false;

    public override void Preprocess() => UIRanking.PreLoadRes();
}
