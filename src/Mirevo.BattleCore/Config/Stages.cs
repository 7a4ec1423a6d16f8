using System.Globalization;
using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>Values that hold from a number on, until the next one: "from round 8: 4, from round 12: 6".</summary>
public sealed class Stages
{
    readonly SortedList<int, int> _values = [];

    public Stages(IEnumerable<(int From, int Value)> stages)
    {
        foreach (var (from, value) in stages)
            _values[from] = value;
    }

    public Stages(JsonNode? source)
        : this((source?.AsObject() ?? []).Select(Parse))
    {
    }

    static (int From, int Value) Parse(KeyValuePair<string, JsonNode?> stage) =>
        (int.Parse(stage.Key, CultureInfo.InvariantCulture), stage.Value!.GetValue<int>());

    /// <summary>The value that holds at a number; <paramref name="before"/> below the first stage.</summary>
    public int At(int number, int before = 0)
    {
        var result = before;
        for (var i = 0; i < _values.Count && _values.GetKeyAtIndex(i) <= number; i++)
            result = _values.GetValueAtIndex(i);
        return result;
    }

    /// <summary>The value that stands at exactly this number.</summary>
    public bool TryGet(int number, out int value) => _values.TryGetValue(number, out value);

    public IReadOnlyDictionary<int, int> Entries => _values;
}
