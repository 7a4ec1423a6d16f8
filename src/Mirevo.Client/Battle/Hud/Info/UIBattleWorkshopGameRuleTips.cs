namespace Mirevo.Client.Battle;

/// <summary>In matches on a player's map: a button, and the map's rules behind it.</summary>
public class UIBattleWorkshopGameRuleTips : UILink
{
    public Node Window;
    public MapRuleView View;

    public override void Initialize() => Hide();

    public void Show()
    {
        if (BattleLogicHelper.CreateInfo?.Workshop is not { } map)
            return;
        Window.SetActive(true);
        View.Init(map.MapId, map.SubMapId);
    }

    public void Hide() => Window.SetActive(false);

    protected override void HookStart() => Node.SetActive(BattleLogicHelper.CreateInfo?.Workshop != null);
}
