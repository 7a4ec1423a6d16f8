namespace Mirevo.LocalServer.Features;

/// <summary>Tells players when the game can't be saved. It goes on, and is saved once that is possible again.</summary>
sealed class StorageFeature(SaveWriter writer, AccountList accounts, ServerThread thread, ServerOptions options) : Feature
{
    string Text => Texts.Key("Server_CannotSave", options.DataFolder);

    public override void Register(Router router) => writer.TroubleBegan += () => thread.Post(() =>
    {
        foreach (var account in accounts.All)
            account.Notify(CSMsgID.NtfForbidInfo, new CSNtfForbidInfo { Title = "Common_Prompt", Content = Text });
    });

    public override void FillLogin(Account account, CSRspLogin login)
    {
        if (writer.HasTrouble)
            login.SysMsgs.Add(Text);
    }
}
