/*
 * Answers whether an item suits a card by searching pairs of an item and its cards.
 */
namespace Mirevo.Client.Config;

/// <summary>Which items suit which pieces.</summary>
public class EquipRecommend
{
    public EquipRecommendElement[] EquipRecommends = [];

    /// <summary>
    /// An item may have several rows; one that lists the card is enough.
    /// </summary>
    public bool CheckEquipIsFitChessman(uint equipId, uint cardId) =>
        Array.Exists(EquipRecommends, pair => pair.EquipId == equipId && pair.CardIds.Contains(cardId));
}
