/*
 * Checks how the shown counters of candy and donuts follow the bag while awards fly to them.
 * AddAward books the awards and ShowAwards starts the flight; until it has landed or is destroyed,
 * CandyShowValue and DonutsShowValue may lag behind. The tests let time pass with _lobby.Run, so
 * an assert placed before it sees the state at the start.
 */
namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class AwardFlightTests : IDisposable
{
    const uint Candy = 1000, Donuts = 1001;

    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(1_000_003)]
    public void CountersRiseToWhatTheBagHolds(uint amount)
    {
        LobbyGame.Login();
        UIToolBar.OpenUI(2, 3, showSwitchBtn: false);
        var bag = BagDataMgr.Instance;
        var (candy, donuts) = (bag.CandyShowValue, bag.DonutsShowValue);
        Award[] awards = [new() { Id = Candy, Count = amount }, new() { Id = Donuts, Count = 5 }];
        AwardConsumeHandler.AddAward(awards);
        UIPopupAwardFly.ShowAwards(awards);
        // The awards are booked already, but the shown values must not jump ahead of the flight.
        Assert.Equal((candy, donuts), (bag.CandyShowValue, bag.DonutsShowValue));
        _lobby.Run(3);
        Assert.Equal((candy + (int)amount, donuts + 5), (bag.CandyShowValue, bag.DonutsShowValue));
        Assert.False(UIPopupAwardFly.HasInstance);
    }

    /// <summary>The newest thing is always in sight, but in the end the player reads from the first one on.</summary>
    [Fact]
    public void ALongListOfAwardsEndsAtItsTop()
    {
        UIPopupAward.OnlyShow([.. Enumerable.Repeat(new Award { Id = Candy, Count = 1 }, 14)]);
        var list = UIPopupAward.Instance.AwardFinalShowPanel.svAwards;
        // At two seconds the list of 14 is still at its lower end (0). Six seconds after the start
        // it is back at the top (1) and enabled.
        _lobby.Run(2);
        Assert.Equal(0, list.VerticalPosition);
        _lobby.Run(4);
        Assert.Equal((true, 1f), (list.Enabled, list.VerticalPosition));
    }

    [Fact]
    public void BrokenOffFlightLeavesNothingBehind()
    {
        LobbyGame.Login();
        UIToolBar.OpenUI(2, 3, showSwitchBtn: false);
        var before = BagDataMgr.Instance.CandyShowValue;
        Award[] awards = [new() { Id = Candy, Count = 100 }];
        AwardConsumeHandler.AddAward(awards);
        UIPopupAwardFly.ShowAwards(awards);
        // The flight is destroyed after 0.8 seconds, and the shown value must still rise by the
        // whole 100.
        _lobby.Run(.8f);
        UIPopupAwardFly.DestroyInstance();
        _lobby.Run(2);
        Assert.Equal(before + 100, BagDataMgr.Instance.CandyShowValue);
    }
}
