namespace Mirevo.Client.Battle;

/// <summary>A round was announced.</summary>
public class RoundStartTipOver : BannerCheck
{
    public float DelayTime = 1.5f;

    protected override float Delay => DelayTime;

    protected override Action Listen() => UITopTipWindow.Instance.RoundStartEvent.Begin(OnBanner);
}
