using Mirevo.Client.Assets;

namespace Mirevo.ContentBuilder;

/// <summary>A name under which the game opens an effect.</summary>
/// <param name="Folder">Below "Effect/Templates/".</param>
/// <param name="IsLight">The form for the lowest graphics quality.</param>
sealed record EffectTemplate(string Name, string Folder, string Effect, string Tone, bool IsInWindow, bool IsLight = false)
{
    const int FirstStreak = 3, LastStreak = 10;
    const string ClassTone = "lanternfolk";

    /// <summary>Endings of the names, each with the tone it is played in, for an effect that exists once for each of something.</summary>
    public static IEnumerable<(string Ending, string Tone)> FormsOf(string each, IReadOnlyCollection<string> tones,
        IReadOnlyCollection<Kinship> kinships) => each switch
        {
            "race" => tones.Where(tone => !IsRank(tone)).Select(tone => ("_" + tone, tone)),
            "rank" => tones.Where(IsRank).Select(tone => ("_" + tone["rank".Length..], tone)),
            "streak" => Enumerable.Range(FirstStreak, LastStreak - FirstStreak + 1).Select(streak => (streak.ToString(), "")),
            "synergy" =>
                kinships.Select(
                    kinship =>
                        ($"_{kinship.IconNumber}",
                            tones.Contains(kinship.Name.ToLowerInvariant()) ? kinship.Name.ToLowerInvariant() : ClassTone)),
            _ => [("", "")],
        };

    public string ResourceKey => IsLight ? LightEffects.KeyOf(PlainKey) : PlainKey;

    /// <summary>What one avatar throws at another. Its own way of flying is for skills.</summary>
    public bool IsThrown => Folder == "PlayerHit" && Name.EndsWith("_t", StringComparison.Ordinal);

    string PlainKey => $"Effect/Templates/{Folder}:{Name}";

    static bool IsRank(string tone) => tone.StartsWith("rank", StringComparison.Ordinal);
}
