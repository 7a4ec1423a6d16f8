/*
 * Checks account linking, phone numbers, ages and contact details against a server started with
 * the "ages" and "phone" options. xUnit creates the class anew for each test, so the server and
 * the list of codes are never shared between tests. A code that the server sends lands in that
 * list instead of on a phone, and the tests take the latest entry to answer with. The clock is
 * moved by hand wherever a waiting time or a daily limit has to run out.
 */
using Msg;

namespace Mirevo.LocalServer.Tests;

/// <summary>What only some editions ask of their players.</summary>
public sealed class EditionTests : IDisposable
{
    const string Number = "13812345678";

    readonly ServerFixture _server;
    /// <summary>
    /// Codes in the order they were sent. The last entry belongs to the latest successful request,
    /// so it has to be read after that request.
    /// </summary>
    readonly List<string> _codes = [];

    public EditionTests() => _server = new(withConfig: true, change: options => options.With("ages,phone") with
    {
        SendCode = (number, code) => _codes.Add(code),
    });

    public void Dispose() => _server.Dispose();

    [Fact]
    public void AnotherLoginLeadsToThePlayerUnlessSomebodyElseHasIt()
    {
        string id;
        _server.Connect("ben", out _).Dispose();
        // The file is replaced while the server is down, so that the running one neither holds it
        // nor writes over it.
        _server.Stop();
        File.WriteAllBytes(Path.Combine(_server.Options.DataFolder, "ben.save"), []); // the player will hear of it
        _server.Start();
        using (var anna = _server.Connect("anna", out var login))
        {
            id = login.Id;
            // Ben's save is now empty, yet his login still counts as taken; otherwise anna could
            // take over a player whose file was damaged.
            Assert.Equal(RESULT.BindAccountUsed, Link(anna, "ben"));
            Assert.Equal(RESULT.AuthenticFail, Link(anna, "anna-elsewhere", token: "wrong"));
            Assert.Equal(RESULT.Success, Link(anna, "anna-elsewhere"));
            Assert.Equal(RESULT.Success, Link(anna, "anna-elsewhere")); // the answer may have been lost
        }
        // The link has to outlive the process: after the restart the new login must lead to the
        // same id.
        _server.Restart();
        using var again = _server.Connect("anna-elsewhere", out var later);
        Assert.Equal(id, later.Id);
        Assert.Equal([CHANELTYPE.Facebook], PlayedMatches.WaitFor(again, CSMsgID.NtfBindAccounts).BindAccounts.Channels);
        using var ben = _server.Connect("ben", out _);
        // A linked login is as taken as one that a player began with.
        Assert.Equal(RESULT.BindAccountUsed, Link(ben, "anna-elsewhere"));

        // Asks to link a login to the client's player. The token is read at the time of the call,
        // so after a restart it is that of the current host.
        RESULT Link(BareClient client, string login, string? token = null) => client.Ask(CSMsgID.ReqBindAccount, new()
        {
            BindAccount = new()
            {
                ChannelType = CHANELTYPE.Facebook,
                AuthSDKCode = { ["openid"] = login, ["local_token"] = token ?? _server.Host.RunToken },
            },
        }).ErrCode;
    }

    [Fact]
    public void ANumberBelongsToOnePlayerAndEarnsOneAward()
    {
        using (var anna = _server.Connect("anna", out _))
        {
            Assert.Equal(BINDSWITCHTYPE.Tips,
                PlayedMatches.WaitFor(anna, CSMsgID.NtfBindPhoneNumberSwitch).BindPhoneNumberSwitch.BindSwitchType);
            // The elements run from left to right: text that is no number is refused without
            // starting the waiting time, and the same number twice in a row meets it.
            Assert.Equal([RESULT.PhoneNumberIllegal, RESULT.Success, RESULT.VerificationCodeSendCooling],
                [SendCode(anna, "call me now"), SendCode(anna, Number), SendCode(anna, Number)]);
            // A wrong try leaves the code valid, while a successful one uses it up, so the same
            // code fails the second time.
            Assert.Equal([RESULT.VerificationCodeNotMatch, RESULT.Success, RESULT.VerificationCodeNotMatch],
                [Keep(anna, "no"), Keep(anna, _codes[^1]), Keep(anna, _codes[^1])]);
            // Right after binding, a change to another number has to wait; a day later, below, it
            // is allowed.
            Assert.Equal(RESULT.BindPhoneCooling, SendCode(anna, "13812345679"));
        }
        _server.Clock.Advance(86400);
        // One leading plus is dropped before numbers are compared, so it does not make a second
        // number of the first; two are no number at all.
        using (var ben = _server.Connect("ben", out _))
            Assert.Equal([RESULT.PhoneNumberHadBinded, RESULT.PhoneNumberHadBinded, RESULT.PhoneNumberIllegal],
                [SendCode(ben, Number), SendCode(ben, "+" + Number), SendCode(ben, "++" + Number)]);
        using var again = _server.Connect("anna", out _);
        Assert.Equal(Number, PlayedMatches.WaitFor(again, CSMsgID.NtfPhoneNumber).PhoneNumber.Tel);
        // The code is looked up after the sending to its left has run, so it is the one for the
        // new number.
        Assert.Equal([RESULT.Success, RESULT.Success], [SendCode(again, "13812345679"), Keep(again, _codes[^1], "13812345679")]);
        _server.Connect("anna", out _).Dispose();
        // Two numbers were bound, but just one mail with an award may exist.
        _server.Change("anna", save => Assert.Single(save.Mails, mail => mail.Title == "Mail_Phone" && mail.Awards.Count > 0));
    }

    [Fact]
    public void WhoeverHasTheNumberGoesOnWithItsPlayer()
    {
        string old;
        using (var anna = _server.Connect("anna", out var login))
        {
            old = login.Id;
            SendCode(anna, Number);
            Keep(anna, _codes[^1]);
        }
        // Lets the waiting time after anna's code run out; it would hold up ben too, since he asks
        // for the same number.
        _server.Clock.Advance(61);
        using (var ben = _server.Connect("ben", out _))
        {
            SendCode(ben, Number, VERIFICATIONCODETYPE.GetOldPlayer);
            Assert.Equal(RESULT.VerificationCodeNotMatch, Keep(ben, _codes[^1])); // it is for something else
            // The same code serves three requests in a row: neither the look-up nor the wrong id
            // uses it up, so the player can be shown before being taken over.
            Assert.Equal(old, Find(ben, _codes[^1]).GetOldPlayer.Id);
            Assert.Equal(RESULT.OldPlayerNotFound, GoOn(ben, "somebody", _codes[^1]));
            Assert.Equal(RESULT.Success, GoOn(ben, old, _codes[^1]));
        }
        // Ben's own login now opens anna's player, without anything more to enter.
        using (_server.Connect("ben", out var later))
            Assert.Equal(old, later.Id);

        _server.Clock.Advance(61);
        using var cleo = _server.Connect("cleo", out _);
        SendCode(cleo, Number, VERIFICATIONCODETYPE.GetOldPlayer);
        // Five wrong guesses spend the code, so even the right one is refused afterwards.
        for (var tries = 0; tries < 5; tries++)
            Assert.Equal(RESULT.VerificationCodeNotMatch, Find(cleo, "guess").ErrCode);
        Assert.Equal(RESULT.VerificationCodeNotMatch, Find(cleo, _codes[^1]).ErrCode); // nobody tries all of them

        static CSRspBody Find(BareClient client, string code) =>
            client.Ask(CSMsgID.ReqGetOldPlayer, new() { GetOldPlayer = new() { Tel = Number, Code = code } });

        static RESULT GoOn(BareClient client, string id, string code) =>
            client.Ask(CSMsgID.ReqBindOldPlayer, new() { BindOldPlayer = new() { Id = id, Tel = Number, Code = code } }).ErrCode;
    }

    [Fact]
    public void AgeAndContactAreAskedForOnce()
    {
        const long birthday = 631152000;
        using (var client = _server.Connect("anna", out var login))
        {
            Assert.True(login.ChannelFunction is { AgeJudge: true, GameRestrict: true, PlayLimits.Count: > 0 });
            Assert.Equal((0, false), (login.Base.Birthday, login.Extra.CompleteInfoInput));
            Assert.Equal(RESULT.Fail, Say(login.ServerTime + 1));
            // The refused birthday in the future did not use up the one chance. The first valid
            // one is kept, and even a second's difference is refused after it.
            Assert.Equal([RESULT.Success, RESULT.Fail], [Say(birthday), Say(birthday - 1)]);
            client.Ask(CSMsgID.ReqReportInfoInput, new() { ReportInfoInput = new() });

            RESULT Say(long born) =>
                client.Ask(CSMsgID.ReqReportPlayerBirth, new() { ReportPlayerBirth = new() { Birthday = born } }).ErrCode;
        }
        // Both answers must be in the save, or the next login would have the player asked again.
        using var again = _server.Connect("anna", out var later);
        Assert.Equal((birthday, true), (later.Base.Birthday, later.Extra.CompleteInfoInput));
    }

    /// <summary>Whatever their program says.</summary>
    [Theory]
    [InlineData(12, 4, RESULT.Success)]
    [InlineData(12, 5, RESULT.GrowupDefendFrozed)]
    [InlineData(18, 50, RESULT.Success)]
    public void TheYoungPlayAFewMatchesADay(int age, uint matches, RESULT answer)
    {
        // The birthday is exactly the given number of years ago, so somebody who turns 18 today
        // already plays without the limit. At 12, four matches leave room for one more and five do
        // not.
        var birthday = _server.Clock.GetUtcNow().AddYears(-age).ToUnixTimeSeconds();
        _server.Change("anna", save => (save.Base.Birthday, save.Stat.CompetitionCntDaily) = (birthday, matches));
        using var anna = _server.Connect("anna", out _);
        Assert.Equal(answer, Search(anna));
        // Withdraws the search, so that the one after the break starts afresh.
        anna.Ask(CSMsgID.ReqPvpMatchCancel);
        // From noon this goes just past midnight, where the day's count starts again; the
        // 12-year-old with five matches may then play.
        _server.Clock.Advance(12 * 3600 + 3);
        using var rested = _server.Connect("anna", out _);
        Assert.Equal(RESULT.Success, Search(rested));

        static RESULT Search(BareClient client) => client.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Mirevo } }).ErrCode;
    }

    /// <summary>
    /// Returns just the server's verdict; the code itself arrives through the list. The use is part
    /// of the request because a code is valid only for what it was asked for.
    /// </summary>
    static RESULT SendCode(BareClient client, string number, VERIFICATIONCODETYPE use = VERIFICATIONCODETYPE.BindPhone) =>
        client.Ask(CSMsgID.ReqSendVerificationCodeWithCheckRedis,
            new() { SendVerificationCodeWithCheckRedis = new() { Tel = number, Type = use } }).ErrCode;

    /// <summary>
    /// Binds the number to the client's player, which needs the code sent to that same number for
    /// this use.
    /// </summary>
    static RESULT Keep(BareClient client, string code, string number = Number) =>
        client.Ask(CSMsgID.ReqBindPhoneNumber, new() { BindPhoneNumber = new() { Tel = number, Code = code } }).ErrCode;
}
