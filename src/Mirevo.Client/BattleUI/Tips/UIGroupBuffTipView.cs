namespace Mirevo.Client.BattleUI;

/// <summary>A synergy with its icon, name and effect.</summary>
public class UIGroupBuffTipView : UILink
{
    /// <summary>Also shows itself.</summary>
    [Pending]
    public void FreshView(IdentityData data) => Node.SetActive(true);
}
