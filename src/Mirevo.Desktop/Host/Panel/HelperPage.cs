namespace Mirevo.Desktop;

/// <summary>Questions about the game, answered at once.</summary>
sealed class HelperPage(Help help) : HostPage
{
    const int Suggestions = 3;

    readonly Advisor advisor = new();
    InputField question = null!;
    Action? showMe;

    public override string Template => "HostHelper";
    public override string Title => "Helper_Title";
    public override string? MenuButton => "MenuHelper";

    protected override void Fill()
    {
        question = Controls.Get<InputField>("Question");
        question.OnSubmit.Add(_ => Ask(question.Text));
        Controls.AddClickEvent("BtnAsk", () => Ask(question.Text));
        Controls.AddClickEvent("BtnWrite", () => Panel.Open(new HelpPage(help)));
        Controls.AddClickEvent("BtnShow", () =>
        {
            Panel.Close();
            showMe?.Invoke();
        });
        for (var i = 0; i < Suggestions; i++)
        {
            var text = Controls.Get<Engine.Text>($"Suggestion{i}")!;
            Controls.AddClickEvent($"BtnSuggestion{i}", () => Ask(text.Content));
        }
        SetVisible("Asked", false);
        Show(new(Localization.GetText("Helper_Hello"), null, [.. advisor.Suggestions]));
    }

    void Ask(string asked)
    {
        if (asked.Trim() == "")
            return;
        SetVisible("Asked", true);
        SetText("AskedText", asked.Trim());
        question.Text = "";
        Show(advisor.Ask(asked.Trim()));
    }

    void Show(Advice advice)
    {
        showMe = OnlineState.InLobby ? advice.ShowMe : null;
        SetText("Answer", advice.Text);
        SetVisible("BtnShow", showMe != null);
        string[] next = advice.Nearest.Length > 0 ? advice.Nearest : [.. advisor.Suggestions];
        for (var i = 0; i < Suggestions; i++)
        {
            SetVisible($"BtnSuggestion{i}", i < next.Length);
            SetText($"Suggestion{i}", next.ElementAtOrDefault(i) ?? "");
        }
    }
}
