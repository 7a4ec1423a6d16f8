namespace Mirevo.Desktop;

/// <summary>Help, and a form to report problems.</summary>
sealed class HelpPage(Help help) : HostPage
{
    public override string Template => "HostHelp";
    public override string Title => "Host_Help";
    public override string? MenuButton => "MenuHelp";
    public override bool IsInUse => Controls.Get<InputField>("Letter").Text.Trim() != "";

    protected override void Fill()
    {
        SetText("PlayerId", Localization.GetText("Host_PlayerId", [help.PlayerId == "" ? "–" : help.PlayerId]));
        SetText("Version", Localization.GetText("Host_Version", [AppUtil.GetAppVersionFull(), Device.SystemVersion]));
        SetVisible("BtnPage", help.HasPage);
        Controls.AddClickEvent("BtnCopy", () =>
        {
            Clipboard.Text = help.PlayerId;
            UIPopupTips.ShowLocalized("Host_Copied");
        });
        Controls.AddClickEvent("BtnPage", help.OpenPage);
        Controls.AddClickEvent("BtnLogs", help.OpenLogs);
        Controls.AddClickEvent("BtnSend", Send);
    }

    void Send()
    {
        var letter = Controls.Get<InputField>("Letter");
        if (letter.Text.Trim() == "")
        {
            UIPopupTips.ShowLocalized("Host_LetterEmpty");
            return;
        }
        try
        {
            help.Keep(letter.Text);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"A message couldn't be saved: {fault.Message}");
            UIPopupTips.ShowLocalized("Host_LetterLost");
            return;
        }
        letter.Text = "";
        UIPopupTips.ShowLocalized("Host_LetterKept");
    }
}
