namespace Mirevo.Client.Battle;

/// <summary>A hero card that can be bought or moved.</summary>
public class UIBattleHeroCardElement : Component
{
    /// <summary>Glides back into place while the card is dragged.</summary>
    [Optional] public Node? CardPoint;

    /// <summary>Its slot in a row.</summary>
    [NotAuthored] public int Index;

    /// <summary>The part that stays in place in a row.</summary>
    [NotAuthored] public Node? BindPoint;

    [Pending]
    public UIChessData Data { get; set; }

    public RectNode SelfRect => RectNode;
}
