namespace Mirevo.Client.Battle;

/// <summary>All tips of a match.</summary>
[ResourceConfig("UI/Templates/DynamicTips/TipsConfig")]
public class TipsConfig : TemplateInstance<TipsConfig>
{
    /// <summary>Between any two tips.</summary>
    public ICoolDown? TipsShowCoolDown;

    /// <summary>Rounds until a tip returns.</summary>
    public int SameTipsCoolDownRoundCount = 10;

    /// <summary>After so many tips that weren't opened, the player is asked whether they are wanted.</summary>
    public int ContinuousCloseTipsCountLimit = 15;

    /// <summary>Seconds to answer.</summary>
    public int ForeverCloseTimeLimit = 10;

    public List<Tips> TipsList = [];
}
