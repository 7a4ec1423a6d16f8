namespace Mirevo.Desktop;

/// <summary>Lists and manages the accounts on this machine.</summary>
sealed class PlayersPage(Accounts accounts, PlayTime time) : HostPage
{
    const string UnknownHead = "headicon_113";

    public override string Template => "HostPlayers";
    public override string Title => "Host_Players";
    public override string? MenuButton => "MenuPlayers";

    protected override void Fill()
    {
        var pattern = Controls.Get<UILink>("Row");
        foreach (var account in accounts.All)
            FillRow(pattern.Clone(Controls.Get<ScrollView>("Rows").Content)!, account);
        Controls.AddClickEvent("BtnNew", () => Play(accounts.Add()));
        Controls.AddClickEvent("BtnLogout", () =>
        {
            Panel.Close();
            accounts.LogOutByPlayer();
        });
        SetVisible("BtnLogout", accounts.Current != null);
    }

    void FillRow(UILink row, LocalAccount account)
    {
        var isCurrent = account == accounts.Current;
        row.Get<Text>("Label").Content = account.Label;
        row.Get<Text>("About").Content = account.PlayerName == ""
            ? Localization.GetText("Host_NotPlayed")
            : Localization.GetText("Host_PlayerAbout", [account.PlayerName, time.Today(account)]);
        var picture = isCurrent ? SelfPlayerInfo.PlayerInfo.headIconId : account.Picture;
        row.Get<Image>("Head").SetSpriteDynamic(CfgDataMgr.Instance.GetItemBaseData(picture)?.Icon ?? UnknownHead);
        row.Get("Current")!.SetActive(isCurrent);
        row.Get("Playing")!.SetActive(isCurrent);
        row.Get("BtnPlay")!.SetActive(!isCurrent);
        row.Get("BtnDelete")!.SetActive(!isCurrent);
        row.AddClickEvent("BtnPlay", () => Play(account));
        row.AddClickEvent("BtnRename", () => Panel.Open(QuestionPage.Rename(account, accounts, Back)));
        row.AddClickEvent("BtnDelete", () => Panel.Open(QuestionPage.Delete(account, accounts, Back)));
    }

    HostPage Back() => new PlayersPage(accounts, time);

    void Play(LocalAccount account)
    {
        Panel.Close();
        accounts.Choose(account);
    }
}
