namespace Mirevo.Client.Battle;

/// <summary>Waits for a banner of a certain round, and until it has been read.</summary>
public abstract class BannerCheck : NewsCheck
{
    /// <summary>-1 for any.</summary>
    public int RoundCount = -1;

    protected void OnBanner()
    {
        if (RoundCount == -1 || RoundCount == BattleLogicHelper.Context.currentRound)
            Trigger();
    }
}
