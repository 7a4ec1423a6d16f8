namespace Mirevo.Desktop;

/// <summary>Questions about the game, answered at once.</summary>
sealed class HelperPage(Help help) : HostPage
{
    const int Suggestions = 3;

    readonly Advisor _advisor = new();
    InputField _question = null!;
    Action? _showMe;

    public override string Template => "HostHelper";
    public override string Title => "Helper_Title";
    public override string? MenuButton => "MenuHelper";

    protected override void Fill()
    {
        _question = Controls.Get<InputField>("Question");
        _question.OnSubmit.Add(_ => Ask(_question.Text));
        Controls.AddClickEvent("BtnAsk", () => Ask(_question.Text));
        Controls.AddClickEvent("BtnWrite", () => Panel.Open(new HelpPage(help)));
        Controls.AddClickEvent("BtnShow", () =>
        {
            Panel.Close();
            _showMe?.Invoke();
        });
        for (var i = 0; i < Suggestions; i++)
        {
            var text = Controls.Get<Engine.Text>($"Suggestion{i}")!;
            Controls.AddClickEvent($"BtnSuggestion{i}", () => Ask(text.Content));
        }
        SetVisible("Asked", false);
        Show(new(Localization.GetText("Helper_Hello"), null, [.. _advisor.Suggestions]));
    }

    void Ask(string asked)
    {
        if (asked.Trim() == "")
            return;
        SetVisible("Asked", true);
        SetText("AskedText", asked.Trim());
        _question.Text = "";
        Show(_advisor.Ask(asked.Trim()));
    }

    void Show(Advice advice)
    {
        _showMe = OnlineState.InLobby ? advice.ShowMe : null;
        SetText("Answer", advice.Text);
        SetVisible("BtnShow", _showMe != null);
        string[] next = advice.Nearest.Length > 0 ? advice.Nearest : [.. _advisor.Suggestions];
        for (var i = 0; i < Suggestions; i++)
        {
            SetVisible($"BtnSuggestion{i}", i < next.Length);
            SetText($"Suggestion{i}", next.ElementAtOrDefault(i) ?? "");
        }
    }
}
