using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>What the lesson deals to its pupil when a round begins.</summary>
public sealed class LessonRound(JsonNode source)
{
    public int Round { get; } = source["round"]!.GetValue<int>();

    /// <summary>Hero ids of the first shop, slot by slot.</summary>
    public int[] Shop { get; } = [.. source["shop"]?.AsArray().Select(id => id!.GetValue<int>()) ?? []];
}
