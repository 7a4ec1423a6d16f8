/*
 * Empties the given list, or makes one for null, and returns it without reading the cards.
 */
namespace Mirevo.Client.Battle;

/// <summary>Finds the synergies of pieces.</summary>
public static class IdentityHelper
{
    [Pending]
    public static List<IdentityData> GetActiveIdentityGroupEffects(List<ChessCardRes> cards, List<IdentityData>? destList)
    {
        destList ??= [];
        destList.Clear();
        return destList;
    }
}
