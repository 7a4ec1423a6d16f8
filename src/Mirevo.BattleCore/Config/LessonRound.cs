using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>What the lesson deals to its pupil when a round begins.</summary>
public sealed class LessonRound(JsonNode source)
{
    public int Round { get; } = source["round"]!.GetValue<int>();

    /// <summary>Hero ids of the first shop, slot by slot.</summary>
    public int[] Shop { get; } = [.. source["shop"]?.AsArray().Select(id => id!.GetValue<int>()) ?? []];

    /// <summary>Items that the pupil finds in the warehouse.</summary>
    public int[] Items { get; } = [.. source["items"]?.AsArray().Select(id => id!.GetValue<int>()) ?? []];

    /// <summary>Whether creeps of this round leave anything behind.</summary>
    public bool HasDrops { get; } = source["drops"]?.GetValue<bool>() ?? true;
}
