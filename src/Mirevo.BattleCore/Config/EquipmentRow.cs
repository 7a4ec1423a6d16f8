namespace Mirevo.BattleCore;

/// <summary>An item: to wear, to craft with or to consume.</summary>
public sealed class EquipmentRow(ConfigSection row)
{
    public int Id { get; } = row.Id;

    public string Name { get; } = row.Text("name");

    /// <summary>1 basic, 2 crafted, 3 great.</summary>
    public int Quality { get; } = row.Int("quality");

    public bool IsConsumable { get; } = row.Bool("isConsumable");

    /// <summary>Items that make this one; empty for a basic item.</summary>
    public int[] Materials { get; } = Filled(row, "material_", 4);

    /// <summary>Items that this one can become a part of.</summary>
    public int[] Results { get; } = Filled(row, "com", 6);

    public int[] BuffIds { get; } = [.. new[] { row.Int("buff1_id"), row.Int("buff2_id") }.Where(id => id != 0)];

    static int[] Filled(ConfigSection row, string name, int count) =>
        [.. Enumerable.Range(1, count).Select(i => row.Int($"{name}{i}")).Where(id => id != 0)];
}
