namespace Mirevo.Client.Battle;

/// <summary>Offers the way out.</summary>
public class OpenGuideLeaveButton : DateSet
{
    protected override void Apply() => GuidePanel.Instance?.EnterOverView();
}
