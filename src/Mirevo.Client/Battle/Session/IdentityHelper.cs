namespace Mirevo.Client.Battle;

/// <summary>Which synergies pieces have together.</summary>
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
