namespace Mirevo.Client.Battle;

/// <summary>A fight was announced.</summary>
public class BattleRoundTip : BannerCheck
{
    protected override float Delay => .8f;

    protected override Action Listen() => UITopTipWindow.Instance.BattleStartEvent.Begin(OnBanner);
}
