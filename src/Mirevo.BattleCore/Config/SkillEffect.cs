using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>One of the things that a skill does, with a value for each number of stars.</summary>
public sealed class SkillEffect
{
    readonly int[] _values;
    readonly int[] _times;

    public SkillEffect(JsonNode source)
    {
        Kind = Parse<EffectKind>(source["op"]);
        Target = Parse<EffectTarget>(source["select"]);
        _values = Numbers(source["value"] ?? source["count"], 1);
        _times = Numbers(source["time"], 1000);
        Count = source["count"] is JsonValue count ? count.GetValue<int>() : 1;
        Radius = source["radius"]?.GetValue<int>() ?? 0;
        Distance = source["distance"]?.GetValue<int>() ?? 0;
        BuffId = source["buff"]?.GetValue<int>() ?? 0;
        CharacterId = source["character"]?.GetValue<int>() ?? 0;
        ShotId = source["object"]?.GetValue<int>() ?? 0;
        DamageType = source["type"]?.GetValue<string>() switch
        {
            "magic" => DamageType.Magic,
            "pure" => DamageType.Pure,
            _ => DamageType.Physical,
        };
    }

    public EffectKind Kind { get; }

    public EffectTarget Target { get; }

    public DamageType DamageType { get; }

    /// <summary>How many of <see cref="EffectTarget.RandomEnemies"/>.</summary>
    public int Count { get; }

    /// <summary>Cells around the caster or the target, diagonals counting as one.</summary>
    public int Radius { get; }

    /// <summary>Cells that a push moves its target.</summary>
    public int Distance { get; }

    public int BuffId { get; }

    public int CharacterId { get; }

    /// <summary>The shot that carries the effect to its target; 0 when it works at once.</summary>
    public int ShotId { get; }

    /// <summary>What arrives with the same shot.</summary>
    public SkillEffect? Next { get; private set; }

    /// <summary>The shot of the effect before brings it.</summary>
    public bool IsCarried { get; private set; }

    /// <summary>Effects in a row that name the same targets reach the same units, also when chance chose them.</summary>
    public bool ReachesSameAs(SkillEffect? before) =>
        before is not null && before.Target == Target && before.Count == Count && before.Radius == Radius;

    /// <summary>Without a shot of its own, it comes with that of the effect before, if both are meant for the same units.</summary>
    internal void Follow(SkillEffect before)
    {
        if (ShotId != 0 || before.ShotId == 0 && !before.IsCarried || !ReachesSameAs(before))
            return;
        IsCarried = true;
        before.Next = this;
    }

    public int Value(int star) => At(_values, star);

    /// <summary>How long a buff lasts.</summary>
    public int Milliseconds(int star) => At(_times, star);

    static int At(int[] list, int star) => list.Length == 0 ? 0 : list[Math.Clamp(star, 1, list.Length) - 1];

    static T Parse<T>(JsonNode? name) where T : struct, Enum
    {
        var text = name?.GetValue<string>() ?? "";
        if (Enum.TryParse<T>(text.Replace("_", ""), ignoreCase: true, out var value))
            return value;
        var known = string.Join(", ", Enum.GetNames<T>());
        throw new InvalidDataException($"A skill has the unknown {typeof(T).Name} \"{text}\"; known are {known}.");
    }

    static int[] Numbers(JsonNode? source, int scale) =>
        source is JsonArray list ? [.. list.Select(value => (int)(value!.GetValue<decimal>() * scale))]
        : source is null ? []
        : [(int)(source.GetValue<decimal>() * scale)];
}
