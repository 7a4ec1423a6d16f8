using System.Security.Cryptography;

namespace Mirevo.LocalServer.Features;

/// <summary>Lets a player in, with all that the client must know to begin.</summary>
sealed class LoginFeature(TimeProvider clock, AccountList accounts, Newcomers newcomers, LoginProof proof, DayChange day,
    RoleFeature roles, IReadOnlyList<Feature> features) : Feature
{
    const int LongestLanguage = 40;

    public override void Register(Router router)
    {
        router.OnLink<CSReqLogin, CSRspLogin>(Login);
        router.On<CSReqChangeLanguage, CSRspChangeLanguage>((account, request, _) =>
        {
            account.Save.Language = request.Language;
            return request.Language.Length <= LongestLanguage ? RESULT.Success : RESULT.Fail;
        });
    }

    RESULT Login(Link link, CSReqLogin request, CSRspLogin response)
    {
        if (link.Role != LinkRole.Lobby)
            return RESULT.Fail;
        if (proof.NameIn(request.AuthSDKCode, request.Id) is not { } name)
            return RESULT.AuthenticFail;

        if (roles.AccountOf(link, name, response) is not { } kept)
            return RESULT.MultiPlayer;
        if (request.GameLanguage.Length > LongestLanguage)
            return RESULT.Fail;
        if (!accounts.Has(kept) && !newcomers.TryLetIn(link))
            return RESULT.CloseRegister;
        var account = accounts.Enter(kept, request.Country, out var message);
        if (message != null)
            response.SysMsgs.Add(message);
        TakeOver(account, link);
        account.OpenId = request.AuthSDKCode.GetValueOrDefault("openid", "");
        day.Begin(account);
        // Some features begin their records now.
        account.Change(() =>
        {
            (account.Save.Language, account.Save.LastLogin) = (request.GameLanguage, Calendar.Now(clock));
            LinkedLoginFeature.Note(account.Save, request.ChannelType);
            Fill(account, response);
            return RESULT.Success;
        });
        link.AfterResponse += () =>
        {
            foreach (var feature in features)
            {
                feature.AfterLogin(account);
                feature.TellDay(account, isNewWeek: false);
            }
        };
        return RESULT.Success;
    }

    /// <summary>A player is in one place. The older client is told why it ends, else it would come back and end this one.</summary>
    static void TakeOver(Account account, Link link)
    {
        if (account.Lobby != null && account.Lobby != link)
        {
            account.Lobby.Account = null;
            account.Lobby.Notify(CSMsgID.NtfKickoff, new CSNtfKickOff { Reason = REASON.Relogin });
            account.Lobby.Close("the player logged in again");
        }
        account.Chat?.Close("the player logged in again");
        account.Chat = null;
        if (link.Account != null && link.Account != account)
            link.Account.Lobby = null;
        account.Lobby = link;
        account.SessionId = RandomNumberGenerator.GetHexString(32);
        link.Account = account;
    }

    /// <summary>The client reads most messages of the reply without asking whether they are there.</summary>
    void Fill(Account account, CSRspLogin login)
    {
        var save = account.Save;
        login.Id = login.UniqueId = save.Id;
        login.UsrName = save.UsrName;
        login.SessionId = account.SessionId;
        login.MapLoginDatas.Add("id", save.Id);
        login.ServerTime = Calendar.Now(clock);
        login.RefreshTimeDaily = Calendar.MidnightInUtc(clock).ToString(@"hh\:mm\:ss");
        login.RefreshTimeWeekly = Calendar.MondayInUtc(clock);
        login.Base = save.Base;
        login.Stat = save.Stat;
        login.Extra = save.Extra;
        login.EvalWeekMoneyLimit = save.Extra.EvalWeekMoneyLimit = NewPlayer.WeeklyCandyLimit; // also in older saves
        login.Items.Add(save.Items);
        login.ChessPlayers.Add(save.ChessPlayers);
        login.Settings.Add(save.Settings);
        login.Permission = save.Permission;
        login.Ads = new();
        login.ChannelFunction = new();
        login.CrVVVip = new();
        login.Addiction = new();
        login.RecruitData = new();
        login.Tasks = new();
        login.GuildInfo = new();
        foreach (var feature in features)
            feature.FillLogin(account, login);
        day.Fill(account, login);
    }
}
