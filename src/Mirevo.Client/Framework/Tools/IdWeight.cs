/*
 * Draws an id at random in proportion to its weight: both GetRandId overloads lead to Pick, which
 * sums the weights and then walks the array again.
 */
namespace Mirevo.Client.Framework;

/// <summary>An id for random draws. Higher weights are drawn more often.</summary>
public class IdWeight
{
    public uint Id;
    public int Weight = 100;

    public static uint GetRandId(IdWeight[] idWeights, IRandom rand) => Pick(idWeights, null, rand);

    public static uint GetRandId(IdWeight[] idWeights, uint ignoreId, IRandom rand) => Pick(idWeights, ignoreId, rand);

    static uint Pick(IdWeight[] idWeights, uint? ignoreId, IRandom rand)
    {
        var total = 0;
        foreach (var entry in idWeights)
            if (entry.Id != ignoreId)
                total += entry.Weight;

        var drawn = rand.NextInt(total);
        // With weights 100 and 50, a draw of 120 leaves 20, then -30: the second id.
        foreach (var entry in idWeights)
            if (entry.Id != ignoreId && (drawn -= entry.Weight) < 0)
                return entry.Id;
        throw new ArgumentException("No entry has a weight.", nameof(idWeights));
    }
}
