namespace Mirevo.LocalServer.Features;

/// <summary>Several ways of logging in can lead to the same player.</summary>
sealed class LinkedLoginFeature(LoginProof proof, RoleFeature roles) : Feature
{
    public override void Register(Router router) =>
        router.On<CSReqBindAccount, CSRspBindAccount>((account, request, _) =>
        {
            if (request.ChannelType == CHANELTYPE.Guest || proof.NameIn(request.AuthSDKCode) is not { } login)
                return RESULT.AuthenticFail;
            if (!roles.TryLink(login, account))
                return RESULT.BindAccountUsed;
            Note(account.Save, request.ChannelType);
            return RESULT.Success;
        });

    public override void AfterLogin(Account account) =>
        account.Notify(CSMsgID.NtfBindAccounts, new CSNtfBindAccounts { Channels = { account.Save.Logins } });

    /// <summary>Guests log in through nothing that could be linked.</summary>
    public static void Note(LocalSave save, CHANELTYPE channel)
    {
        if (channel != CHANELTYPE.Guest && !save.Logins.Contains(channel))
            save.Logins.Add(channel);
    }
}
