namespace Mirevo.Client.Battle;

/// <summary>Over which piece something floats: one on the board, or one on a place of a bench.</summary>
public class RoleMountData
{
    public UIChessData BattleCard;
    public HeroCardElement? HandCard;

    public bool IsBattleCard => BattleCard.IsNotNull;

    /// <summary>The piece stands on the board.</summary>
    public bool IsVailBattle =>
        BattleCard.IsNotNull && BattleCard.CheckBoardCharacter(out var shown) && !BattleCard.IsDead && shown != default;

    public bool IsVailHand => HandCard is { Data.IsNotNull: true };

    public bool IsVail => IsVailBattle || IsVailHand;

    /// <summary>Null as long as there is no figure.</summary>
    public Node? MountPoint => IsVailBattle ? BattleCard.ModelRoot : IsVailHand && HandCard!.Data.IsVailModel ? HandCard.Node : null;

    /// <summary>The figure comes to the board or leaves it.</summary>
    public bool IsTravelling => GetCardData().ModelRoot is { } figure && TravelLight.Hides(figure);

    public void FreshData(UIChessData battleCard) => (BattleCard, HandCard) = (battleCard, null);

    public void FreshData(HeroCardElement handCard) => (BattleCard, HandCard) = (default, handCard);

    public void Clear() => (BattleCard, HandCard) = (default, null);

    public bool Equal(RoleMountData? other) =>
        other is not null && ReferenceEquals(HandCard, other.HandCard) && BattleCard == other.BattleCard;

    /// <summary>Empty if the piece is gone.</summary>
    public UIChessData GetCardData() => IsVailBattle ? BattleCard : IsVailHand ? HandCard!.Data : default;
}
