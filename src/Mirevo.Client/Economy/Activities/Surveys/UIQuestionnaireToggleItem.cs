namespace Mirevo.Client.Economy;

/// <summary>An answer that can be chosen, perhaps with words of the player's own. Or a picture.</summary>
public class UIQuestionnaireToggleItem : Component
{
    const uint ChoiceOption = 1, PictureOption = 2;
    const int MostLetters = 200;

    /// <summary>Seconds from the press that leaves the text field to its release on the box beside it.</summary>
    const float LongestClick = .7f;

    public Node Choice, On, PnlInputField;
    public Image Picture;
    public Text Label;
    public InputField InputField;

    Action<string>? _answer;
    QuestionnaireContent? _option;
    string _chosen = "";
    double _typed;

    /// <summary>The question itself is a row, too, but offers nothing.</summary>
    public static bool IsShown(QuestionnaireContent option) =>
        option.OptionType is ChoiceOption or PictureOption || SurveyQuestion.TakesWords(option);

    /// <param name="answer">Gets the answer, or an empty text if it is taken back.</param>
    public void Show(QuestionnaireContent option, string current, Action<string> answer)
    {
        var isOther = _option != option;
        (_answer, _option, _chosen) = (answer, option, current);
        var (isPicture, takesWords) = (option.OptionType == PictureOption, SurveyQuestion.TakesWords(option));
        Choice.SetActive(!isPicture);
        Picture.Node.SetActive(isPicture);
        PnlInputField.SetActive(takesWords);
        if (isPicture)
        {
            Picture.SetSpriteDynamic(option.Content);
            return;
        }
        Label.Content = Localization.GetCfgText(option.Content);
        On.SetActive(current != "");
        if (takesWords && InputField.Text != current && (isOther || current != "")) // else they stay, to be chosen again
            InputField.Text = current;
    }

    /// <summary>Words are chosen by writing them.</summary>
    public void Toggle()
    {
        if (_option is not { } option || _chosen != "" && Time.Real - _typed < LongestClick)
            return; // the same click has just chosen them
        var own = SurveyQuestion.TakesWords(option) ? InputField.Text.Trim() : $"{option.OptionId}";
        if (_chosen != "" || own != "")
            _answer?.Invoke(_chosen == "" ? own : "");
        else
            InputField.Focus();
    }

    protected override void HookWake()
    {
        InputField.CharacterLimit = MostLetters;
        InputField.Placeholder!.Content = Localization.GetText("Activity_Questionnaire_Tips_11", MostLetters);
        InputField.OnEndEdit.Add(words =>
        {
            if (_chosen == "")
                _typed = Time.Real;
            _answer?.Invoke(words.Trim());
        });
    }
}
