using Mirevo.BattleCore;
using Mirevo.LocalServer.Accounts;
using Mirevo.LocalServer.Cast;
using Msg;

namespace Mirevo.LocalServer.Tests;

/// <summary>What the windows of profile, picture book and reports rely on.</summary>
public class ProfileTests
{
    const uint Candy = 1000, RenameCard = 3101;

    [Fact]
    public void TheCastComesFromCountriesThatHaveAFlag()
    {
        using var server = new ServerFixture(withConfig: true);
        Assert.Empty(CastList.All.Select(static member => member.Country)
            .Except(new Tables(server.Options).Countries.Datas.Select(static row => row.Country)));
    }

    /// <summary>The picture book lights a star once the player has had the piece with it, also if it was sold later.</summary>
    [Fact]
    public void AMatchUnlocksStars()
    {
        MatchEnvironment.Seed = static () => 7; // in a few matches nobody combines anything
        using var server = new ServerFixture(withConfig: true);
        CSNtfPvpStatus status;
        using (var lobby = server.Connect("anna", out var login))
        {
            var (_, battle) = PlayedMatches.Enter(server, lobby, login.Id);
            using (battle)
                status = PlayedMatches.Watch(server, lobby, battle, new Command(CommandKind.SetTrusteeship, 1))
                    .Single(news => news.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
        }
        using var again = server.Connect("anna", out var later);
        Assert.Equal(status.UnlockedChess, later.Chess);
        var kept = status.CampResult.Camp.SelectMany(static camp => camp.PlayerStat).Single(player => player.Id == later.Id).ChessList
            .Select(static model => model / 1000);
        Assert.Contains(later.Chess, piece => piece.Value > 1 && !kept.Contains(piece.Key));
    }

    /// <summary>Friends follow each other.</summary>
    [Theory]
    [InlineData(HISTORYPVPSHOWPERMISSION.ShowpermissionAll, false, true)]
    [InlineData(HISTORYPVPSHOWPERMISSION.ShowpermissionFans, false, false)]
    [InlineData(HISTORYPVPSHOWPERMISSION.ShowpermissionFans, true, true)]
    [InlineData(HISTORYPVPSHOWPERMISSION.ShowpermissionDenied, true, false)]
    public void MatchesAreShownToWhomThePlayerAllows(HISTORYPVPSHOWPERMISSION permission, bool areFriends, bool isShown)
    {
        using var server = new ServerFixture();
        server.Change("anna", save => (save.Permission.ShowPvpHistory, save.Extra.HistoryPvp[7]) = (permission, "7.bin"));
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        ben.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = annaLogin.Id } });
        if (areFriends)
            anna.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = benLogin.Id } });
        Assert.Equal((1, isShown ? 1 : 0), (CountFor(anna), CountFor(ben)));

        int CountFor(BareClient viewer) => viewer.Ask(CSMsgID.ReqPlayerDetailInfo,
            new() { PlayerDetailInfo = new() { Ids = { annaLogin.Id } } }).PlayerDetailInfo.Infos[0].BaseInfo.PvpHistory.Count;
    }

    [Fact]
    public void AFrameIsWornFromPuttingOnToTakingOff()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", 13002, 1);
        using (var client = server.Connect("anna", out var first))
        {
            Assert.Empty(FramesOf(first));
            client.Ask(CSMsgID.ReqSetItem, new() { SetItem = new() { ItemId = 13002 } });
            Assert.Equal(0u, client.Ask(CSMsgID.ReqUnsetItem, new() { UnsetItem = new() { ItemId = 13002 } }).UnsetItem.NewId);
        }
        using var again = server.Connect("anna", out var later);
        Assert.Empty(FramesOf(later));

        static IList<uint> FramesOf(CSRspLogin login) =>
            login.CommonRandList.Single(static used => used.Type == ITEMTYPE.HeadPicFrame).List;
    }

    [Theory]
    [InlineData(0, 1, 0)] // free
    [InlineData(2, 1, RenameCard)]
    [InlineData(2, 0, Candy)]
    public void ARenameCardPaysForANewName(uint renames, uint cards, uint paidIn)
    {
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save =>
        {
            save.Extra.SetNameCount = renames;
            if (cards > 0)
                save.Give([new Award { Id = RenameCard, Count = cards }]);
        });
        using var client = server.Connect("anna", out _);
        var answer = client.Ask(CSMsgID.ReqUsernameSet, new() { UserNameSet = new() { UserName = "Odette" } });
        Assert.Equal((RESULT.Success, paidIn), (answer.ErrCode, answer.UserNameSet.Consumes.SingleOrDefault()?.Id ?? 0));
    }

    [Fact]
    public void ASkinThatWasLookedAtIsNoLongerNew()
    {
        const uint skin = 38001;
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save => save.ChessSkins.ChessSkinClickInfo[skin] = 0);
        using (var client = server.Connect("anna", out _))
            client.Ask(CSMsgID.ReqMarkChessSkinClicked, new() { MarkChessSkinClicked = new() { Skins = { skin } } });
        using var again = server.Connect("anna", out _);
        Assert.Empty(PlayedMatches.WaitFor(again, CSMsgID.NtfShowChessSkin).ShowChessSkin.ChessSkinClickInfo);
    }

    /// <summary>Friends may still hold the old one.</summary>
    [Fact]
    public void AnInviteCodeIsRenewedOnceAWeekAtMost()
    {
        using var server = new ServerFixture(withConfig: true);
        string second;
        using (var client = server.Connect("anna", out var login))
        {
            var first = login.Extra.VoravuduInviteCode;
            Assert.Equal(8, first.Length);
            second = Renew(client).InviteCodeReset.VoravuduInviteCode;
            Assert.NotEqual(first, second);
            Assert.NotEqual(RESULT.Success, Renew(client).ErrCode);
        }
        server.Clock.Advance(7 * 86400 + 1);
        using var again = server.Connect("anna", out var later);
        Assert.Equal(second, later.Extra.VoravuduInviteCode);
        Assert.NotEqual(second, Renew(again).InviteCodeReset.VoravuduInviteCode);

        static CSRspBody Renew(BareClient client) => client.Ask(CSMsgID.ReqInvitecodereset, new() { InviteCodeReset = new() });
    }

    [Fact]
    public void ALentAvatarIsTakenBack()
    {
        const uint lent = 10007;
        using var server = new ServerFixture(withConfig: true);
        var end = server.Clock.GetUtcNow().ToUnixTimeSeconds() + 60;
        server.Change("anna", save => save.Give([new Award { Id = lent, Count = 1, SurviveTime = end }]));
        uint own;
        using (var client = server.Connect("anna", out var login))
        {
            own = login.Base.ChessPlayer;
            Assert.Equal(RESULT.Success, client.Ask(CSMsgID.ReqUseChessPlayer, new() { UseChessPlayer = new() { Id = lent } }).ErrCode);
        }
        server.Clock.Advance(61);
        using var again = server.Connect("anna", out var later);
        Assert.Equal((own, own), (later.Base.ChessPlayer, later.Stat.CurChessPlr.Id));
        Assert.Equal(RESULT.NotOwnTheItem, again.Ask(CSMsgID.ReqUseChessPlayer, new() { UseChessPlayer = new() { Id = lent } }).ErrCode);
        again.Ask(CSMsgID.ReqRemoveExpireItem, new() { RemoveExpireItem = new() { Ids = { new CSDTItemID { Id = lent } } } });
        using var last = server.Connect("anna", out var emptied);
        Assert.DoesNotContain(emptied.Items, item => item.Id == lent);
    }

    [Fact]
    public void ReportsCanBeEncrypted()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out var login);
        using var key = System.Security.Cryptography.RSA.Create();
        key.FromXmlString(login.CliReportPublishKey);
        Assert.True(key.KeySize >= 2048);
    }

    /// <summary>Nobody gets an account by naming it.</summary>
    [Fact]
    public void OnlyAnOfferedCharacterCanBeChosen()
    {
        using var server = new ServerFixture(withConfig: true, roles: new() { ["anna"] = ["anna-asia", "anna-europe"] });
        string stranger;
        using (server.Connect("bob", out var other))
            stranger = other.Id;
        string second;
        using (var late = server.Connect())
        using (var client = server.Connect())
        {
            var first = late.TryLogin("anna", server.Host.RunToken).Login.MultiPlayers[0].Id;
            var answer = client.TryLogin("anna", server.Host.RunToken);
            Assert.Equal((RESULT.MultiPlayer, 2), (answer.ErrCode, answer.Login.MultiPlayers.Count));
            second = answer.Login.MultiPlayers[1].Id;
            Assert.Equal(RESULT.Fail, Choose(client, stranger));
            Assert.Equal(RESULT.Success, Choose(client, second));
            Assert.Equal(RESULT.NoMultiPlayer, Choose(client, second));
            Assert.Equal(RESULT.NoMultiPlayer, Choose(late, first));
        }
        server.Restart();
        using var again = server.Connect("anna", out var later);
        Assert.Equal(second, later.Id);

        static RESULT Choose(BareClient client, string id) =>
            client.Ask(CSMsgID.ReqChoosePlayer, new() { ChoosePlayer = new() { PlayerId = id } }).ErrCode;
    }

    /// <summary>Who knows the code of another player can go on with that one, once. Whoever doesn't gets nobody.</summary>
    [Fact]
    public void ANewcomerGoesOnWithAnotherPlayer()
    {
        using var server = new ServerFixture(withConfig: true, canTakeOver: true);
        string old, code;
        using (server.Connect("anna", out var login))
            (old, code) = (login.Id, login.Extra.VoravuduInviteCode);
        using (var client = server.Connect("bob", out var login))
        {
            Assert.True(login.Extra.NtfBindHxPlayer);
            Assert.Equal([RESULT.HxPlayerNotFind, RESULT.HxPlayerNotFind, RESULT.HxPlayerInviteErr, RESULT.HxPlayerNotFind],
                [Find(client, "nobody", code), Find(client, login.Id, code), Find(client, old, login.Extra.VoravuduInviteCode), Choose(client)]);
            Assert.Equal([RESULT.Success, RESULT.Success, RESULT.HxPlayerHaveBind],
                [Find(client, old, code), Choose(client), Find(client, old, code)]);
        }
        server.Restart();
        using (server.Connect("bob", out var later))
            Assert.Equal((old, old), (later.Id, later.Extra.BindHxPlayerId));
        using var third = server.Connect("cleo", out _);
        Assert.Equal(RESULT.HxPlayerHaveBebind, Find(third, old, code));

        static RESULT Find(BareClient client, string id, string code) =>
            client.Ask(CSMsgID.ReqGetHxPlayer, new() { GetHxPlayer = new() { HxPlayerId = id, VoravuduInviteCode = code } }).ErrCode;

        static RESULT Choose(BareClient client) =>
            client.Ask(CSMsgID.ReqChooseHxPlayer, new() { ChooseHxPlayer = new() { IsHxPlayer = true } }).ErrCode;
    }
}
