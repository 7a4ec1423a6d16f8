namespace Mirevo.Desktop;

/// <summary>Asks for a text before changing or deleting an account.</summary>
sealed class QuestionPage : HostPage
{
    const float Unready = .45f;

    readonly string _question, _start, _verb;
    readonly bool _destroys;
    readonly Func<string, bool> _isRight;
    readonly Action<string> _act;
    readonly Func<HostPage> _back;

    QuestionPage(string question, string start, string verb, bool destroys, Func<string, bool> isRight,
        Action<string> act, Func<HostPage> back) =>
        (_question, _start, _verb, _destroys, _isRight, _act, _back) =
            (question, start, verb, destroys, isRight, act, back);

    public override string Template => "HostQuestion";
    public override string Title => "Host_Players";
    public override string? MenuButton => "MenuPlayers";

    public static QuestionPage Rename(LocalAccount account, Accounts accounts, Func<HostPage> back) =>
        new(Localization.GetText("Host_Rename"), account.Label, "Host_Save", false,
            name => name != "" && accounts.All.All(other => other == account || other.Label != name),
        name => accounts.Rename(account, name), back);

    /// <summary>The player has to type the name, so that an account can't be deleted by accident.</summary>
    public static QuestionPage Delete(LocalAccount account, Accounts accounts, Func<HostPage> back) =>
        new(Localization.GetText("Host_DeletePlayer", [account.Label]),
        "", "Host_Delete", true, name => name == account.Label, _ => accounts.Delete(account), back);

    protected override void Fill()
    {
        var (button, label) = _destroys ? ("BtnDestroy", "Destroy") : ("BtnDo", "Do");
        SetText("Question", _question);
        SetText(label, Localization.GetText(_verb));
        SetVisible("BtnDo", !_destroys);
        SetVisible("BtnDestroy", _destroys);
        var answer = Controls.Get<InputField>("Answer");
        answer.Text = _start;
        answer.OnChanged.Add(_ => Check());
        answer.Focus();
        Controls.AddClickEvent("BtnBack", () => Panel.Open(_back()));
        Controls.AddClickEvent(button, () =>
        {
            _act(answer.Text.Trim());
            Panel.Open(_back());
        });
        Check();

        void Check()
        {
            var ready = _isRight(answer.Text.Trim());
            Controls.Get<Button>(button).Interactable = ready;
            Controls.Get(button)!.GetOrAdd<CanvasGroup>().Alpha = ready ? 1 : Unready;
        }
    }
}
