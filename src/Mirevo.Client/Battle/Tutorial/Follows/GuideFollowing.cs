namespace Mirevo.Client.Battle;

/// <summary>Follows as long as it is active: put it below the tip of a step.</summary>
public class GuideFollowing : Component
{
    public List<IGuideFollow> Follows = [];

    protected override void HookEnable() => Follows.ForEach(static follow => follow.Start());

    protected override void HookDisable() => Follows.ForEach(static follow => follow.Cancel());
}
