namespace Mirevo.Client.Economy;

/// <summary>A question with what the player has answered.</summary>
public sealed class SurveyQuestion(uint id, IEnumerable<QuestionnaireContent> rows)
{
    const uint SingleChoice = 1, WordsOption = 3;

    /// <summary>By the number of the option, in the order in which they were chosen: its number again, or what was typed.</summary>
    readonly OrderedDictionary<uint, string> _answers = [];

    public uint Id => id;

    /// <summary>In their order. The first one carries what holds for the whole question.</summary>
    public IReadOnlyList<QuestionnaireContent> Options { get; } = [.. rows.Distinct().OrderBy(static row => row.OptionId)];

    public string Text => Localization.GetCfgText(Options[0].Content);

    public bool IsRequired => Options[0].Compulsive;

    public bool IsSingle => Options[0].QuestionType == SingleChoice;

    /// <summary>How many options can be chosen; 0 for all.</summary>
    public uint Limit => Options[0].MultipleLimit;

    public IEnumerable<string> Answers => Options.Select(AnswerTo).Where(static answer => answer != "");

    /// <summary>Without what the player has typed, which is nobody else's business.</summary>
    public IEnumerable<string> Choices =>
        Options.Where(static option => !TakesWords(option)).Select(AnswerTo).Where(static answer => answer != "");

    public bool IsAnswered => _answers.Count > 0;

    /// <summary>Where the first chosen answer that leads somewhere does; 0 for the next question.</summary>
    public uint Jump =>
        _answers.Keys.Select(id => Options.First(option => option.OptionId == id).QuestionJump).FirstOrDefault(static jump => jump != 0);

    public static bool TakesWords(QuestionnaireContent option) => option.OptionType == WordsOption;

    public string AnswerTo(QuestionnaireContent option) => _answers.GetValueOrDefault(option.OptionId, "");

    /// <param name="answer">Empty takes the choice back.</param>
    /// <returns>False if enough is chosen already.</returns>
    public bool Answer(QuestionnaireContent option, string answer)
    {
        if (answer != "" && IsSingle)
            _answers.Clear();
        else if (answer != "" && Limit > 0 && AnswerTo(option) == "" && _answers.Count >= Limit)
            return false;
        if (answer == "")
            _answers.Remove(option.OptionId);
        else
            _answers[option.OptionId] = answer;
        return true;
    }
}
