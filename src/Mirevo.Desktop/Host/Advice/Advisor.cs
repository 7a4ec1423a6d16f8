namespace Mirevo.Desktop;

/// <summary>Answers questions in the game's own words.</summary>
sealed class Advisor
{
    const int Suggested = 3;

    /// <summary>So much of what was asked has to be understood.</summary>
    const double LeastShare = .4;

    /// <summary>Of words that stand in no question: most only join the others.</summary>
    const double Unknown = .2;

    readonly List<PreparedAnswer> _prepared = PreparedAnswers.Read();

    /// <summary>Common words say less.</summary>
    readonly Dictionary<string, double> _weights;

    public Advisor() => _weights = _prepared.SelectMany(static answer => answer.Words).CountBy(static word => word)
        .ToDictionary(static word => word.Key, static word => 1.0 / word.Value);

    /// <summary>To begin with.</summary>
    public IEnumerable<string> Suggestions =>
        Random.Shared.GetItems(_prepared.ToArray(), Suggested * 2).Select(static answer => answer.Question).Distinct().Take(Suggested);

    public Advice Ask(string question)
    {
        if (_prepared.Find(answer => answer.Question == question) is { } exact)
            return Of(exact);
        if (Lexicon.Find(question) is { } entry)
            return entry;
        var words = QuestionWords.Of(question).ToHashSet();
        var asked = words.Sum(word => _weights.GetValueOrDefault(word, Unknown));
        var best = _prepared.Select(
            answer => (Answer: answer, Share: answer.Words.Where(words.Contains).Sum(word => _weights[word]) / Math.Max(asked, .01)))
            .OrderByDescending(static match => match.Share).Take(Suggested).ToList();
        return best is [{ Share: >= LeastShare } first, ..] ? Of(first.Answer)
            : new(Localization.GetText("Helper_Unknown"), null, [.. best.Select(static match => match.Answer.Question)]);
    }

    static Advice Of(PreparedAnswer answer) =>
        new(answer.Answer, answer.Door is { } door ? () => FunctionSkip.OpenUI(door.Window, door.Page) : null, []);
}

/// <param name="ShowMe">Leads there; null if there is no such place.</param>
/// <param name="Nearest">Questions that can be answered, if this one can't.</param>
sealed record Advice(string Text, Action? ShowMe, string[] Nearest);
