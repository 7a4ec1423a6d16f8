namespace Mirevo.Client.Battle;

/// <summary>Shows a synergy with its icon, name and effect.</summary>
public class UIGroupBuffTipView : UILink
{
    /// <summary>Also makes the view visible.</summary>
    [Pending]
    public void FreshView(IdentityData data) => Node.SetActive(true);
}
