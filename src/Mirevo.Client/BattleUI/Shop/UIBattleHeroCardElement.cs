namespace Mirevo.Client.BattleUI;

/// <summary>A card with a hero that can be bought or moved.</summary>
public class UIBattleHeroCardElement : Component
{
    /// <summary>Eased back to its place while the card follows the finger.</summary>
    [Optional] public Node? CardPoint;

    /// <summary>Its slot in a row.</summary>
    [NotAuthored] public int Index;

    /// <summary>What keeps its place in a row.</summary>
    [NotAuthored] public Node? BindPoint;

    [Pending]
    public UIChessData Data { get; set; }

    public RectNode SelfRect => RectNode;
}
