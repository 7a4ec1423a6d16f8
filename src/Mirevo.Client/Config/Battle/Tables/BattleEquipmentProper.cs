/*
 * Turns each item's text of piece ids into a set after loading, so that later checks are lookups
 * by item and piece without parsing.
 */
namespace Mirevo.Client.Config;

/// <summary>Which pieces an item suits.</summary>
public class BattleEquipmentProper : ConfigManagerBase<BattleEquipmentProper, EquipmentProperData, EquipmentProperManagedData>
{
    public override void OnPostProcess()
    {
        foreach (var texts in modelConfigArray)
            texts.ProperChessIdArray = IdsOf(texts.ProperChessID);
    }

    /// <summary>
    /// False for an item without a row, as its index is -1.
    /// </summary>
    public bool CheckIsContains(uint equipId, int chessID) =>
        FindIndexById((ulong)equipId) is >= 0 and var index && modelConfigArray[index].ProperChessIdArray.Contains(chessID);

    /// <summary>
    /// "12|x|15" gives 12 and 15 and logs an error for x.
    /// </summary>
    static HashSet<int> IdsOf(string text)
    {
        var ids = new HashSet<int>();
        if (text.Length == 0)
            return ids;
        foreach (var part in text.Split('|'))
            if (int.TryParse(part, out var id))
                ids.Add(id);
            else
                Log.Error(text + " parse error");
        return ids;
    }
}
