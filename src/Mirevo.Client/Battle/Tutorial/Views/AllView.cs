namespace Mirevo.Client.Battle;

/// <summary>Everything around the table.</summary>
public class AllView : PanelView
{
    protected override Node? Shown => UIBattleMirevoMode.Instance?.BattleUIPoint;

    protected override void Apply()
    {
        base.Apply();
        GuidePanel.Instance?.Content.SetActive(IsActive);
    }
}
