using Mirevo.BattleCore;
using Mirevo.Client.Battle;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>What the screen around the board tells.</summary>
[Collection(nameof(Battle))]
public class ScreenTests
{
    static UIBattleInfoPanel Info => UIBattleInfoPanel.Instance;

    static ERoundPhase Phase => BattleLogicHelper.Context.currentPhase;

    /// <summary>The opponent is named as soon as the pieces arrive, and whoever is out sees others in colour, but not the own board.</summary>
    [Fact]
    public void WhoIsOutSeesTheOwnPlaceAndAGreyBoard()
    {
        using var match = new ShownMatch("match:7");
        GoTo(match, 4, ERoundPhase.RP_PREPARE_BATTLE);
        Assert.Equal(BattleLogicHelper.GetPlayer((uint)ShownMatch.Player.playerCPPCore.current_enemy)!.Data.UserName, Info.Text_MatchPlayerName.Content);

        BattleLogicHelper.LocalServer.setPlayerHp((int)ShownMatch.Player.ID, 1);
        match.Until(() => UIBattlePlayerFinish.HasInstance);
        match.Run(1);
        Assert.True(UIBattlePlayerFinish.Instance.ObjSelfFinish.ActiveSelf);
        Assert.Contains("8", UIBattlePlayerFinish.Instance.Text_SelfFinishRank.Content);
        var picture = BattleCamera.Instance.Cam.Get<CustomPostProcess>()!;
        Assert.Equal((true, 0), (picture.IsActive, picture.Saturation));

        UIBattlePlayerFinish.Instance.OnClickSelfQuit();
        Assert.True(Info.Button_OverStage.Node.ActiveSelf);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(BattleLogicHelper.PlayerList[1]);
        match.Run(1);
        Assert.False(picture.IsActive);
    }

    /// <summary>The last one who stands has won.</summary>
    [Fact]
    public void AMatchWithoutAServerEnds()
    {
        using var match = new ShownMatch("match:7");
        GoTo(match, 4, ERoundPhase.RP_BUILD_FORMATION);
        var server = BattleLogicHelper.LocalServer;
        for (var x = 0; x < 7; x++) server.addChessToMap((int)ShownMatch.Player.ID, 110013, x, 3);
        foreach (var other in BattleLogicHelper.PlayerList.Skip(1)) server.setPlayerHp((int)other.ID, 1);
        while (Phase != ERoundPhase.RP_GAME_OVER) Next(match);
        match.Run(.5f);
        Assert.True(UIBattlePlayerFinish.Instance.ObjWinAllFinish.ActiveSelf);
        Assert.False(UIBattleMirevoMode.Instance.BattleUIPoint.ActiveSelf);
    }

    static void GoTo(ShownMatch match, int round, ERoundPhase phase)
    {
        while ((BattleLogicHelper.Context.currentRound, Phase) != (round, phase)) Next(match);
        match.Run(.5f);
    }

    static void Next(ShownMatch match)
    {
        var now = Phase;
        BattleLogicHelper.LocalServer.goNextStage();
        match.Until(() => Phase != now);
    }
}
