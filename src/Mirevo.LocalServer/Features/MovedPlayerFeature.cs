namespace Mirevo.LocalServer.Features;

/// <summary>A newcomer can go on with another player of this server, whose ID and invite code prove that it is the same person.</summary>
sealed class MovedPlayerFeature(ServerOptions options, AccountList accounts, RoleFeature roles) : Feature
{
    /// <summary>The player whom each newcomer has found.</summary>
    readonly Dictionary<Account, Account> _found = [];

    public override void Register(Router router)
    {
        router.On<CSReqGetHxPlayer, CSRspGetHxPlayer>(Find);
        router.On<CSReqChooseHxPlayer, Nothing>(Choose);
    }

    public override void FillLogin(Account account, CSRspLogin login)
    {
        _found.Remove(account);
        account.Save.Extra.NtfBindHxPlayer = login.OpenBindOssPlayer = options.CanTakeOver;
    }

    RESULT Find(Account account, CSReqGetHxPlayer request, CSRspGetHxPlayer response)
    {
        if (!options.CanTakeOver)
            return RESULT.HxPlayerBindClose;
        if (account.Save.Extra.BindHxPlayerId != "")
            return RESULT.HxPlayerHaveBind;
        if (accounts.Find(request.HxPlayerId) is not { } other || other == account)
            return RESULT.HxPlayerNotFind;
        if (request.VoravuduInviteCode == "" || request.VoravuduInviteCode != other.Save.Extra.VoravuduInviteCode)
            return RESULT.HxPlayerInviteErr;
        if (other.Save.Extra.BindHxPlayerId != "")
            return RESULT.HxPlayerHaveBebind;
        _found[account] = other;
        response.Players.Add([Describe(account, isOther: false), Describe(other, isOther: true)]);
        return RESULT.Success;
    }

    /// <summary>Holds from the next login on, and can't be changed any more.</summary>
    RESULT Choose(Account account, CSReqChooseHxPlayer request, Nothing response)
    {
        if (!_found.Remove(account, out var other))
            return RESULT.HxPlayerNotFind;
        if (other.Save.Extra.BindHxPlayerId != "")
            return RESULT.HxPlayerHaveBebind; // somebody else was faster
        account.Save.Extra.BindHxPlayerId = other.Id;
        if (!request.IsHxPlayer)
            return RESULT.Success;
        roles.Move(account.Name, other.Name);
        return other.Change(() =>
        {
            other.Save.Extra.BindHxPlayerId = other.Id;
            return RESULT.Success;
        });
    }

    static HxPlayerInfo Describe(Account account, bool isOther)
    {
        var role = RoleFeature.Describe(account);
        return new()
        {
            Id = role.Id, Name = role.Name, HeadPic = role.HeadPic, HeadPicFrame = role.HeadPicFrame, Level = role.Level, MMR = role.MMR,
            Diamond = role.Diamond, Money = role.Money, PassportLevel = role.PassportLevel, IsHxPlayer = isOther,
        };
    }
}
