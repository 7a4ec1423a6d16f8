namespace Mirevo.Client.Economy;

/// <summary>A question with what the player has answered.</summary>
public sealed class SurveyQuestion(uint id, IEnumerable<QuestionnaireContent> rows)
{
    const uint SingleChoice = 1;

    /// <summary>By the number of the option. Chosen ones have their number or what was typed, others nothing.</summary>
    readonly Dictionary<uint, string> _answers = [];

    public uint Id => id;

    /// <summary>In their order. The first one carries what holds for the whole question.</summary>
    public IReadOnlyList<QuestionnaireContent> Options { get; } = [.. rows.OrderBy(static row => row.OptionId)];

    public string Text => Localization.GetCfgText(Options[0].Content);

    public bool IsRequired => Options[0].Compulsive;

    public bool IsSingle => Options[0].QuestionType == SingleChoice;

    /// <summary>How many options can be chosen; 0 for all.</summary>
    public uint Limit => Options[0].MultipleLimit;

    public IEnumerable<string> Answers => Options.Select(option => AnswerTo(option)).Where(static answer => answer != "");

    public bool IsAnswered => Answers.Any();

    /// <summary>Where a chosen answer leads; 0 for the next question.</summary>
    public uint Jump => Options.FirstOrDefault(option => option.QuestionJump != 0 && AnswerTo(option) != "")?.QuestionJump ?? 0;

    public string AnswerTo(QuestionnaireContent option) => _answers.GetValueOrDefault(option.OptionId, "");

    /// <param name="answer">Empty takes the choice back.</param>
    /// <returns>False if enough is chosen already.</returns>
    public bool Answer(QuestionnaireContent option, string answer)
    {
        if (answer != "" && IsSingle)
            _answers.Clear();
        else if (answer != "" && Limit > 0 && AnswerTo(option) == "" && Answers.Count() >= Limit)
            return false;
        _answers[option.OptionId] = answer;
        return true;
    }
}
