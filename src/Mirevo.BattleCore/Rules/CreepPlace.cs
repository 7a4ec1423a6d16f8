using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>A creep of a creep round, in its own half of the board.</summary>
public readonly record struct CreepPlace(int Id, int X, int Y)
{
    internal static CreepPlace Parse(JsonNode source) =>
        new(source["id"]!.GetValue<int>(), source["x"]!.GetValue<int>(), source["y"]!.GetValue<int>());
}
