namespace Mirevo.Client.Economy;

/// <summary>An answer that can be chosen, perhaps with words of the player's own. Or a picture.</summary>
public class UIQuestionnaireToggleItem : Component
{
    const uint PictureOption = 2, WordsOption = 3;
    const int MostLetters = 200;

    public Node Choice, On, PnlInputField;
    public Image Picture;
    public Text Label;
    public InputField InputField;

    Action<string>? _answer;
    string _chosen = "", _own = "";

    /// <summary>The question itself is a row, too, but offers nothing.</summary>
    public static bool IsShown(QuestionnaireContent option) => option.OptionType is 1 or PictureOption or WordsOption;

    /// <param name="answer">Gets the answer, or an empty text if it is taken back.</param>
    public void Show(QuestionnaireContent option, string current, Action<string> answer)
    {
        (_answer, _chosen, _own) = (answer, current, $"{option.OptionId}");
        var (isPicture, hasWords) = (option.OptionType == PictureOption, option.OptionType == WordsOption);
        Choice.SetActive(!isPicture);
        Picture.Node.SetActive(isPicture);
        PnlInputField.SetActive(hasWords);
        if (isPicture)
        {
            Picture.SetSpriteDynamic(option.Content);
            return;
        }
        Label.Content = Localization.GetCfgText(option.Content);
        On.SetActive(current != "");
        if (!hasWords)
            return;
        _own = "";
        if (InputField.Text != current)
            InputField.Text = current;
    }

    /// <summary>Words are chosen by writing them.</summary>
    public void Toggle()
    {
        if (_chosen != "" || _own != "")
            _answer?.Invoke(_chosen == "" ? _own : "");
        else
            InputField.Focus();
    }

    protected override void HookWake()
    {
        InputField.CharacterLimit = MostLetters;
        InputField.Placeholder!.Content = Localization.GetText("Activity_Questionnaire_Tips_11", MostLetters);
        InputField.OnEndEdit.Add(words => _answer?.Invoke(words.Trim()));
    }
}
