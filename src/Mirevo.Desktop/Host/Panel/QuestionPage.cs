namespace Mirevo.Desktop;

/// <summary>Asks for a text before changing or deleting an account.</summary>
sealed class QuestionPage : HostPage
{
    const float Unready = .45f;

    readonly string question, start, verb;
    readonly bool destroys;
    readonly Func<string, bool> isRight;
    readonly Action<string> act;
    readonly Func<HostPage> back;

    QuestionPage(string question, string start, string verb, bool destroys, Func<string, bool> isRight,
        Action<string> act, Func<HostPage> back) =>
        (this.question, this.start, this.verb, this.destroys, this.isRight, this.act, this.back) =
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
        var (button, label) = destroys ? ("BtnDestroy", "Destroy") : ("BtnDo", "Do");
        SetText("Question", question);
        SetText(label, Localization.GetText(verb));
        SetVisible("BtnDo", !destroys);
        SetVisible("BtnDestroy", destroys);
        var answer = Controls.Get<InputField>("Answer");
        answer.Text = start;
        answer.OnChanged.Add(_ => Check());
        answer.Focus();
        Controls.AddClickEvent("BtnBack", () => Panel.Open(back()));
        Controls.AddClickEvent(button, () =>
        {
            act(answer.Text.Trim());
            Panel.Open(back());
        });
        Check();

        void Check()
        {
            var ready = isRight(answer.Text.Trim());
            Controls.Get<Button>(button).Interactable = ready;
            Controls.Get(button)!.GetOrAdd<CanvasGroup>().Alpha = ready ? 1 : Unready;
        }
    }
}
