namespace Mirevo.Client.Battle;

/// <summary>The tutorial counts as done.</summary>
public class ForceGuideOver : InstantSet
{
    protected override void Apply() => GuideManager.SetGuideProgress(GuideManager.GuideProgressState.Over);
}
