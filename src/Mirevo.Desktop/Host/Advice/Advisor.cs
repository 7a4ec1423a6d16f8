namespace Mirevo.Desktop;

/// <summary>Answers questions in the game's own words.</summary>
sealed class Advisor
{
    const int Suggested = 3;

    /// <summary>A word that more than three answers have isn't enough to choose one of them.</summary>
    const double Enough = .3;

    readonly List<PreparedAnswer> _prepared = PreparedAnswers.Read();

    /// <summary>The more answers have a word, the less it tells.</summary>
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
        var asked = new QuestionWords(question, _weights.ContainsKey);
        var found = _prepared.Select(answer => (Answer: answer, Weight: WeightOf(answer, asked)))
            .Where(static match => match.Weight > 0).OrderByDescending(static match => match.Weight).Take(Suggested).ToList();
        return found is [{ Weight: >= Enough } best, ..] ? Of(best.Answer)
            : new(Localization.GetText("Helper_Unknown"), null, [.. found.Select(static match => match.Answer.Question)]);
    }

    /// <summary>An answer's first word is its subject, and counts twice: who asks how to win a cup asks about cups.</summary>
    double WeightOf(PreparedAnswer answer, QuestionWords asked) =>
        answer.Words.Where(asked.Has).Sum(word => word == answer.Words[0] ? 2 * _weights[word] : _weights[word]);

    static Advice Of(PreparedAnswer answer) =>
        new(answer.Answer, answer.Door is { } door ? () => FunctionSkip.OpenUI(door.Window, door.Page) : null, []);
}

/// <param name="ShowMe">Leads there; null if there is no such place.</param>
/// <param name="Nearest">Questions with an answer that this one may have meant.</param>
sealed record Advice(string Text, Action? ShowMe, string[] Nearest);
