namespace Mirevo.Desktop.Tests;

[Collection(nameof(Game))]
public class QuietPageTests
{
    static readonly WindowSamples[] _samples = [new MallSamples(), new EventSamples(), new PassSamples(), new SeasonSamples(),
        new BookSamples(), new HeroSamples(), new GuildSamples(), new SpectatingSamples(), new CupSamples(), new RankSamples(),
        new ModeSamples(), new ResultSamples(), new ProfileSamples(), new ChatSamples(), new FriendSamples()];

    /// <summary>
    /// Ten seconds in which the player only looks. An offer may give way to the next one, and some questions are asked again because no
    /// server answers. A text that counts seconds is new ten times.
    /// </summary>
    [Theory]
    [InlineData(nameof(UIHallMall))]
    [InlineData(nameof(UIHallMallGeneral))]
    [InlineData(nameof(UIHallMallAwardShow))]
    [InlineData(nameof(UIHallMallScenePreview))]
    [InlineData("UIHallRandomBox.Offer")]
    [InlineData(nameof(UIHallCharge))]
    [InlineData(nameof(UIHallActivity), true)]
    [InlineData("UIHallActivity.Recruit", true)]
    [InlineData("UIHallActivityBackflow.Shop", true)]
    [InlineData(nameof(UIHallSignIn), true)]
    [InlineData("UIHallBattlePassport-paid")]
    [InlineData(nameof(UIHallSeason))]
    [InlineData(nameof(UIHallPicBook))]
    [InlineData(nameof(UIPicBookEquip))]
    [InlineData(nameof(UIPicGameManual))]
    [InlineData(nameof(UIPicFormationRecommend))]
    [InlineData(nameof(UIPicRecommendBasisStrategy))]
    [InlineData(nameof(UIHallPicBookHeroPanel))]
    [InlineData(nameof(UIHallGuildJoin))]
    [InlineData(nameof(UIHallGuildMain))]
    [InlineData(nameof(UIHallGuildMembers))]
    [InlineData(nameof(UIHallSpectator))]
    [InlineData(nameof(UIHallTournament))]
    [InlineData("UIHallTournamentDetailsPanel")]
    [InlineData(nameof(UIRanking))]
    [InlineData(nameof(UIHallSelectMode))]
    [InlineData(nameof(UICombatSettlementOne))]
    [InlineData(nameof(UICombatSettlementTwo))]
    [InlineData(nameof(UIHallMainPlayer))]
    [InlineData(nameof(UIChat))]
    [InlineData(nameof(UIHallSocialPanel))]
    public void NothingIsAllocatedWhileThePlayerLooks(string window, bool countsSeconds = false)
    {
        const int Frames = 300, MayAllocate = 5, Seconds = 10;
        using var lobby = new LobbyGame();
        _samples.SelectMany(few => few.All).Single(sample => sample.Key == window).Value();
        lobby.Run(30);
        Assert.InRange(lobby.FramesThatAllocate(Frames), 0, countsSeconds ? MayAllocate + Seconds : MayAllocate);
    }
}
