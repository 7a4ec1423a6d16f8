namespace Mirevo.Client.Battle;

/// <summary>The match was announced.</summary>
public class GameStartTipOver : BannerCheck
{
    protected override float Delay => BattleLogicHelper.ModeCfg.Common.FirstRoundStartDelayTimeMs / 1000f;

    protected override void Listen() => UITopTipWindow.Instance.GameStartEvent += OnBanner;

    protected override void Unlisten()
    {
        if (UITopTipWindow.HasInstance)
            UITopTipWindow.Instance.GameStartEvent -= OnBanner;
    }
}
