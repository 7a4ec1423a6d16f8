namespace Mirevo.Client.Config;

/// <summary>An item and its texts.</summary>
public struct EquipmentRes
{
    const uint OldIds = 6000;

    uint[]? _destEquipments;
    uint[]? _srcEquipemnts;

    /// <param name="id">0 for none.</param>
    public EquipmentRes(uint id)
    {
        SheetConfigure = id == 0 ? new() : EquipRows.GetEquipConfigure(id);
        SheetData = id == 0 ? default : EquipRows.GetEquipData(id);
    }

    /// <summary>All zero if there is no such item.</summary>
    public EquipmentData SheetData { get; }

    public EquipmentManagedData? SheetConfigure { get; }

    public readonly string LocalizationName => SheetConfigure is { } texts ? Localization.GetText(texts.Equipment_Name) : "";

    public readonly string LocalizationDes => BattleRows.GetSkillDesLocalization(SheetConfigure?.Equipment_Desc_Id, false) ?? "";

    /// <summary>What it is made of.</summary>
    public uint[] SrcEquipemnts => _srcEquipemnts ??= EquipRows.GetSrcEquipemnts((uint)SheetData.id);

    /// <summary>What can be made of it.</summary>
    public uint[] DestEquipments => _destEquipments ??= EquipRows.GetDestEquipments((uint)SheetData.id);

    /// <summary>Converts an old id to the id of its row.</summary>
    public static uint IdOld2New(uint id) => id + OldIds;

    public static uint IdNew2Old(uint id) => id - OldIds;

    public static EquipmentRes CreateFromOldId(uint id) => new(IdOld2New(id));

    public bool ContainsSrcEquipemnt(uint id) => SrcEquipemnts.Contains(id);

    public bool ContainsDestEquipment(uint id) => DestEquipments.Contains(id);
}
