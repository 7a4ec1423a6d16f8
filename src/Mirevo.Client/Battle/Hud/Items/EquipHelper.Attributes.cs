namespace Mirevo.Client.Battle;

public static partial class EquipHelper
{
    /// <summary>The values of a piece with what it wears. Yours: dispose of it.</summary>
    public static ChessAttributeWithEquip CalcChessAttributeWithEquip(ChessCharacter piece)
    {
        using var items = new int_vector(0);
        var worn = piece.equips;
        for (int i = 0, count = worn.Count; i < count; i++)
            if (worn[i].id != 0)
                items.Add((int)worn[i].id);
        return MVClientExporterModule.computeChessAttributeWithEquip(ConfigManagerProcessor.s_ResourceHandle, (int)piece.id, items);
    }
}
