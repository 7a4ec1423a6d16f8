namespace Mirevo.Client.Lobby;

/// <summary>The results of a match in which everybody fought alone: a row for each player, and the best three on the podium.</summary>
[ResourceConfig(resKey)]
public class UICombatSettlementOne : UICombatSettlementRows
{
    public const string resKey = "UI/Templates/Hall/CombatSettlement/UICombatSettlementOne";

    public override uint param => AttachTab.UICombatSettlementOne;

    protected override ResultFigures Figures { get; }

    public UICombatSettlementOne() =>
        Figures = new(this,
            new("UI_Podium", "UIHallCombatSettlement_1_Plate", "UIHallCombatSettlement_2_Plate", "UIHallCombatSettlement_3_Plate"),
            new("UI_PodiumLow", "UIHallCombatSettlement_PveLow_Plate"));

    public static UICombatSettlementOne? OpenUI(Node parent) => Create(resKey, true, parent, false) as UICombatSettlementOne;
}
