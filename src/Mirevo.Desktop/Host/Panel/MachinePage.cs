namespace Mirevo.Desktop;

/// <summary>Information about this machine, stored files, and the choice of edition.</summary>
sealed class MachinePage(HostFolders folders, StoredFile<HostSettings> settings, UsageRecord usage, SystemOpener opener) : HostPage
{
    public override string Template => "HostMachine";
    public override string Title => "Host_Machine";
    public override string? MenuButton => "MenuMachine";

    protected override void Fill()
    {
        var keeps = Controls.Get<SwitchButton>("Usage");
        keeps.CurState = usage.IsOn ? 1 : 0;
        keeps.StateChangeCallback = state => usage.IsOn = state == 1;
        Controls.AddClickEvent("BtnUsage", () => opener.Open(usage.Folder));
        Controls.AddClickEvent("BtnForget", () =>
        {
            usage.Delete();
            UIPopupTips.ShowLocalized("Host_RecordDeleted");
        });
        foreach (var name in Edition.Names)
            Controls.AddClickEvent(name, () => Choose(name));
        MarkEdition();
        SetText("Facts", Localization.GetText("Host_Facts", [Device.GraphicsName, Device.Memory, folders.Root]));
        Controls.AddClickEvent("BtnData", () => opener.Open(folders.Root));
    }

    void Choose(string edition)
    {
        settings.Value.Edition = edition;
        settings.Save();
        MarkEdition();
    }

    void MarkEdition()
    {
        var chosen = settings.Value.Edition is { Length: > 0 } name ? name : Edition.Usual;
        foreach (var edition in Edition.Names)
            SetVisible(edition + "On", edition == chosen);
    }
}
