using System.Globalization;

namespace Mirevo.BattleCore;

/// <summary>
/// A named set of values. Every value is kept as text and read as whatever is asked for; an absent one is 0, false or empty.
/// </summary>
public sealed class ConfigSection(string name)
{
    readonly OrderedDictionary<string, string> _values = [];

    public string Name { get; } = name;

    /// <summary>The name as a number; 0 when it is none.</summary>
    public int Id { get; } = int.TryParse(name, CultureInfo.InvariantCulture, out var id) ? id : 0;

    public IList<string> Keys => _values.Keys;

    public bool Has(string key) => _values.ContainsKey(key);

    public void Set(string key, string value) => _values[key] = value;

    public string Text(string key) => _values.GetValueOrDefault(key, "");

    public int Int(string key) => (int)Math.Clamp(Number(key), int.MinValue, int.MaxValue);

    public float Float(string key) => (float)Number(key);

    public bool Bool(string key) => Number(key) != 0;

    /// <summary>The value times a power of ten, for sums without fractions.</summary>
    public int Scaled(string key, int scale) => (int)Math.Round(Number(key) * scale);

    decimal Number(string key) =>
        decimal.TryParse(Text(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
