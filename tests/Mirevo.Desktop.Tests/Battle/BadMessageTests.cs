using Mirevo.Desktop.Tests.Net;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>What a battle server should never send.</summary>
[Collection(nameof(Battle))]
public class BadMessageTests
{
    const string Own = "own";

    /// <param name="players">Number and id of each.</param>
    [Theory]
    [InlineData("0 own, 1 ben", true)]
    [InlineData("", false)]
    [InlineData("0 own, 0 ben", false)]
    [InlineData("0 own, 2 ben", false)]
    [InlineData("0 carl, 1 ben", false)]
    public void AMatchBeginsOnlyWithAllItsPlayers(string players, bool begins)
    {
        using var game = new OnlineGame();
        game.EnterLobby();
        var modes = BattleModeConfigManager.Instance; // the tables are read once for all tests
        BattleModeConfigManager.Instance = new() { BattleModeMap = { ["any"] = new() { ModeType = [(int)PVPMODE.Mirevo] } } };
        var login = new CSRspPvpLogin { PvpId = 7, Mode = PVPMODE.Mirevo };
        foreach (var player in players.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(player => player.Split(' ')))
            login.Players.Add(new PvpPlayerData { Index = uint.Parse(player[0]), Id = player[1] == Own ? SelfPlayerInfo.UserId : player[1] });
        using var transport = BattleCreateInfo.Create(login)?.FrameProcessor;
        BattleModeConfigManager.Instance = modes;
        Assert.Equal(begins, transport != null);
    }
}
