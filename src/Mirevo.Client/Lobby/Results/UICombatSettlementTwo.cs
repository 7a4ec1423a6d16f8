namespace Mirevo.Client.Lobby;

/// <summary>The results of teams of two. Partners stand one below the other, and the winners share the podium.</summary>
[ResourceConfig(resKey)]
public class UICombatSettlementTwo : UICombatSettlementRows
{
    public const string resKey = "UI/Templates/Hall/CombatSettlement/UICombatSettlementTwo";

    public override uint param => AttachTab.UICombatSettlementTwo;

    protected override ResultFigures Figures { get; }

    public UICombatSettlementTwo() =>
        Figures = new(this,
            new("UI_PodiumPair", "UIHallCombatSettlement_Dou1_Plate", "UIHallCombatSettlement_Dou2_Plate"),
            new("UI_PodiumPairLow", "UIHallCombatSettlement_PveLow_Plate", "UIHallCombatSettlement_DouLow_Plate"));

    public static UICombatSettlementTwo? OpenUI(Node parent) => Create(resKey, true, parent, false) as UICombatSettlementTwo;
}
