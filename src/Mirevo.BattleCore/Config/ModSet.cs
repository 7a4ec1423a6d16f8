using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>Changes to a unit in hundredths: 1 % is 100, one hit point is 100. Sets add up.</summary>
public sealed class ModSet
{
    /// <summary>Source names in the order of <see cref="Mod"/>.</summary>
    static readonly string[] _names =
    [
        "hp", "atk", "armour", "mr", "hp_pct", "atk_pct", "as_pct", "skill_pct", "heal_pct", "crit", "dodge", "vamp", "reduce_pct",
        "mana_gain_pct", "burn", "regen_pct", "shield_pct", "mana_start",
    ];

    readonly int[] _values = new int[_names.Length];

    public int this[Mod mod] => _values[(int)mod];

    /// <exception cref="InvalidDataException">A name is not known.</exception>
    public static ModSet Parse(string json)
    {
        var set = new ModSet();
        if (json.Length == 0)
            return set;
        foreach (var (name, value) in JsonNode.Parse(json)!.AsObject())
        {
            var index = Array.IndexOf(_names, name);
            if (index < 0)
                throw new InvalidDataException($"Unknown change \"{name}\"; known are {string.Join(", ", _names)}.");
            set._values[index] = (int)(value!.GetValue<decimal>() * 100);
        }
        return set;
    }

    public void Clear() => Array.Clear(_values);

    /// <param name="value">In hundredths.</param>
    public void Add(Mod mod, int value) => _values[(int)mod] += value;

    public void Add(ModSet other, int times = 1)
    {
        for (var i = 0; i < _values.Length; i++)
            _values[i] += other._values[i] * times;
    }
}
