namespace Mirevo.Client.Battle;

/// <summary>The match was announced.</summary>
public class GameStartTipOver : BannerCheck
{
    protected override float Delay
    {
        get
        {
            var milliseconds = BattleLogicHelper.ModeCfg.Common.FirstRoundStartDelayTimeMs;
            DebugLogger.LogStep($"FirstRoundStartDelayTimeMs {milliseconds}");
            return milliseconds / 1000f;
        }
    }

    protected override Action Listen() => UITopTipWindow.Instance.GameStartEvent.Begin(OnStart);

    void OnStart()
    {
        if (RoundCount != -1 && BattleLogicHelper.Context is var match)
            DebugLogger.LogStep($"Guide:: currentRound {match.currentRound} currentPhase: {match.currentPhase} {RoundCount}");
        OnBanner();
    }
}
