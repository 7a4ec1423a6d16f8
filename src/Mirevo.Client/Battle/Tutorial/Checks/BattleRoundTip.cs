namespace Mirevo.Client.Battle;

/// <summary>A fight was announced.</summary>
public class BattleRoundTip : BannerCheck
{
    protected override float Delay => .8f;

    protected override void Listen() => UITopTipWindow.Instance.BattleStartEvent += OnBanner;

    protected override void Unlisten()
    {
        if (UITopTipWindow.HasInstance)
            UITopTipWindow.Instance.BattleStartEvent -= OnBanner;
    }
}
