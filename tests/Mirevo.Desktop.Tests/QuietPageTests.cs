namespace Mirevo.Desktop.Tests;

[Collection(nameof(Game))]
public class QuietPageTests
{
    static readonly WindowSamples[] samples = [new MallSamples(), new EventSamples(), new PassSamples(), new SeasonSamples(),
        new BookSamples(), new HeroSamples(), new GuildSamples(), new SpectatingSamples(), new CupSamples()];

    /// <summary>Ten seconds in which the player only looks. Clocks may write a text each second.</summary>
    [Theory]
    [InlineData(nameof(UIHallMall))]
    [InlineData(nameof(UIHallMallGeneral))]
    [InlineData(nameof(UIHallMallAwardShow))]
    [InlineData(nameof(UIHallMallScenePreview))]
    [InlineData("UIHallRandomBox.Offer")]
    [InlineData(nameof(UIHallCharge))]
    [InlineData(nameof(UIHallActivity))]
    [InlineData("UIHallActivity.Recruit")]
    [InlineData("UIHallActivityBackflow.Shop")]
    [InlineData(nameof(UIHallSignIn))]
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
    public void NothingIsAllocatedWhileThePlayerLooks(string window)
    {
        const int Frames = 300, MayAllocate = 20;
        using var lobby = new LobbyGame();
        samples.SelectMany(few => few.All).Single(sample => sample.Key == window).Value();
        lobby.Run(15);
        Assert.InRange(lobby.FramesThatAllocate(Frames), 0, MayAllocate);
    }
}
