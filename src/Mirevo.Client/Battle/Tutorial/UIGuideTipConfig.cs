namespace Mirevo.Client.Battle;

/// <summary>A button that asks new players before it acts.</summary>
public class UIGuideTipConfig : Component
{
    public SecondaryPopupViewData GuideData = new();
}
