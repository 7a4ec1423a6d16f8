using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>A way to play a match. Each computer player follows one.</summary>
public sealed class BotPlan(string name, JsonNode row)
{
    readonly int _weight = Int(row, "weight");
    readonly int _strongWeight = Int(row, "weight_of_strong");

    public string Name { get; } = name;

    /// <summary>Level to reach by each round.</summary>
    public Stages Levels { get; } = new(row["levels"]);

    /// <summary>Gold that it keeps for interest from each round on.</summary>
    public Stages Savings { get; } = new(row["savings"]);

    /// <summary>Gold beyond its savings with which it levels before the time.</summary>
    public int Spare { get; } = Int(row, "spare");

    /// <summary>Synergies that it sets its heart on, and how much more they are worth to it, in percent.</summary>
    public int Synergies { get; } = Int(row, "synergies");

    public int Devotion { get; } = Int(row, "devotion");

    /// <summary>From each round on: heroes up to this price are collected until they have three stars; 0 for none.</summary>
    public Stages Collects { get; } = new(row["collects"]);

    /// <summary>With so many pieces of three stars it goes on like the plainest plan.</summary>
    public int Stars { get; } = Int(row, "stars");

    /// <summary>How often it is chosen, against the other plans. Strong players know which ones forgive most.</summary>
    public int WeightFor(BotGrade grade) => grade == BotGrade.Strong ? _strongWeight : _weight;

    static int Int(JsonNode row, string name) => row[name]?.GetValue<int>() ?? 0;
}
