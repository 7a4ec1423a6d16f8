using EMoveType = Mirevo.Client.Battle.CommandMoveChessPlayer.EMoveType;

namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class AvatarTests
{
    static BattleChessPlayerPerformer Avatar => BattleLogicHelper.HostPlayer!.battleAreaLogic.SelfChessPlayer!;

    [Fact]
    public void ItWalksAsFastAtEveryFrameRateAndStaysAtTheTable()
    {
        using var match = new ShownMatch("match");
        float[] ways = [.. new[] { 20, 60, 144 }.Select(rate =>
        {
            var start = Avatar.GetCurPos();
            Avatar.ActionMoveType(EMoveType.Move, start + new Vector2(0, rate == 60 ? 20 : -20));
            match.Run(1, rate);
            return Vector2.Distance(start, Avatar.GetCurPos());
        })];
        Assert.All(ways, way => Assert.Equal(3, way, .05));

        match.Run(3);
        Assert.Equal(-4.3f, Avatar.GetCurPos().Y);
        Assert.NotEqual(ChessPlayerState.ForceMove, Avatar.State);
    }

    [Fact]
    public void APressOnTheGroundSendsItThereAndOneOnAButtonDoesNot()
    {
        using var match = new ShownMatch("match");
        match.Run(4); // until the banner is gone
        match.Press(new Vector3(-4.9f, 0, 2));
        match.Until(() => Avatar.State != ChessPlayerState.ForceMove);
        Assert.Equal(2, Avatar.GetCurPos().Y, .1);

        match.Press(UIBattle.Instance.Node.Root.GetAllBelow<Button>().First(button => button.Node.Name == "Button_Store"));
        match.Run(.1f);
        Assert.NotEqual(ChessPlayerState.ForceMove, Avatar.State);
    }

    /// <summary>It may still fetch something there.</summary>
    [Fact]
    public void ItDoesNotStandAmongFighters()
    {
        using var match = new ShownMatch("match");
        Avatar.ActionMoveType(EMoveType.Move, new Vector2(-2, 0));
        match.Run(3);
        Assert.Equal(-2, Avatar.GetCurPos().X, .1);
        match.GoTo(1, ERoundPhase.RP_BATTLE);
        match.Until(() => Avatar.GetCurPos() == Avatar.DefaultPos, seconds: 5);
        Avatar.ActionMoveType(EMoveType.Move, new Vector2(-3, 0));
        match.Until(() => Avatar.GetCurPos().X > -3.1f, seconds: 3);
        match.Until(() => Avatar.GetCurPos() == Avatar.DefaultPos, seconds: 5);
    }

    [Fact]
    public void TheWinnerOfAFightStrikesTheLoserWhoLeaves()
    {
        using var match = new ShownMatch("match@4.2");
        var board = match.Player.battleAreaLogic;
        match.Until(() => board.ChessPlayers.Count == 2);
        var opponent = board.ChessPlayers[1];
        match.Until(() => Avatar.State == ChessPlayerState.ForceAnim);
        Assert.Equal(ChessPlayerState.ForceAnim, opponent.State);
        match.Until(() => board.ChessPlayers.Count == 1);
        Assert.Null(opponent.Model);
        match.Run(3);
        Assert.Equal(ChessPlayerState.Idle, Avatar.State);
    }

    [Fact]
    public void ItsBlowIsHeard()
    {
        using var match = new ShownMatch("match");
        match.Run(4);
        AudioManager.Instance.StopAllSound();
        Avatar.SafePlayAnim("attack01");
        match.Until(static () => AudioManager.Instance.AudioNode.GetAllBelow<AudioSource>().Exists(static source => source.IsPlaying),
            seconds: 1);
    }

    [Fact]
    public void TheLoserIsToldWhatTheBlowHasCost()
    {
        using var match = new ShownMatch("match");
        match.GoTo(4, ERoundPhase.RP_BATTLE);
        var results = match.Player.playerCPPCore.battle_results;
        match.Until(() => results.Count == 4
            && Avatar.Area.ArtRoot.GetAllBelow<FloatText>().Exists(number => number.Tmp!.Content == $"-{results[3].damage}"));
        Assert.NotNull(Avatar.GetRootTransform()!.GetBelow<ChessPlayerHud>());
        match.Run(4);
        Assert.Null(Avatar.GetRootTransform()!.GetBelow<ChessPlayerHud>());
        Assert.Equal(ChessPlayerState.Idle, Avatar.State);
    }

    /// <summary>What was begun on one board neither stays there nor lasts for ever on the next one.</summary>
    [Fact]
    public void ItGoesAlongToTheBoardThatThePlayerLooksAt()
    {
        using var match = new ShownMatch("match");
        var other = BattleLogicHelper.GetPlayer(3u)!;
        Avatar.AddEffectRes(5, new() { Res = "Effect/Templates/Common:Common_mushi", PosMode = EffectPosMode.Attach, Scale = 1 }, 2);
        Avatar.ActionMoveType(EMoveType.Move, new Vector2(-5, 4));
        match.Run(.5f);

        var visitor = Avatar;
        LookAt(match, other);
        Assert.Same(other.battleAreaLogic, visitor.Area);
        Assert.Contains(visitor, other.battleAreaLogic.OtherAreaChessPlayers);

        match.Run(2);
        LookAt(match, match.Player);
        Assert.DoesNotContain(visitor, other.battleAreaLogic.OtherAreaChessPlayers);
        Assert.Equal(visitor.DefaultPos, visitor.GetCurPos());
        Assert.Null(other.battleAreaLogic.SelfChessPlayer!.Model);
        Assert.DoesNotContain(visitor.GetRootTransform()!.Children, child => child.Name.Contains("mushi"));
    }

    [Fact]
    public void AVisitorsNameFacesThePlayer()
    {
        using var match = new ShownMatch("match");
        match.GoTo(1, ERoundPhase.RP_BATTLE);
        match.Run(3); // the camera has come to rest
        LookAt(match, BattleLogicHelper.GetPlayer(3u)!);
        match.Run(1);
        var name = Avatar.GetRootTransform()!.GetBelow<ChessPlayerName>()!;
        Assert.Equal(1, Math.Abs(Quaternion.Dot(name.Node.Rotation, BattleCamera.Instance.CameraTrans.Rotation)), .001);
    }

    /// <summary>Nobody has such a board; and the table of a favourite is full of visitors.</summary>
    [Fact]
    public void VisitsThatCantBeLeaveItAtATable()
    {
        using var match = new ShownMatch("match");
        var (home, host) = (Avatar.Area, BattleLogicHelper.GetPlayer(3u)!);
        Avatar.ActionMoveType(EMoveType.SwitchArea, new Vector2(99, 0));
        Assert.Same(home, Avatar.Area);

        var visitor = Avatar;
        Array.Fill(host.battleAreaLogic.OtherAreaChessPlayers, host.battleAreaLogic.SelfChessPlayer);
        visitor.ActionMoveType(EMoveType.SwitchArea, new Vector2(3, 0));
        match.Run(.1f);
        Assert.Same(host.battleAreaLogic, visitor.Area);
        Array.Clear(host.battleAreaLogic.OtherAreaChessPlayers);
        visitor.ActionMoveType(EMoveType.SwitchArea, new Vector2(match.Player.ID, 0));
        Assert.Equal(visitor.DefaultPos, visitor.GetCurPos());
    }

    /// <summary>Somebody who fights away may look at that board as well.</summary>
    [Fact]
    public void TheOneWhoFightsThereAndLooksOnIsSeenOnce()
    {
        using var match = new ShownMatch("match");
        match.PlaceArmy();
        match.GoTo(4, ERoundPhase.RP_BATTLE);
        match.Run(1);
        var (visitor, rival) = (Avatar, BattleLogicHelper.GetPlayer((uint)match.Player.playerCPPCore.current_enemy)!);
        BattleLogicHelper.LockPlayer = rival;
        match.Until(() => visitor.Area == rival.battleAreaLogic);
        match.Run(1);
        Assert.Equal(1, CountSeen());
        match.GoTo(5, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(1);
        Assert.Equal(1, CountSeen());

        int CountSeen() => rival.battleAreaLogic.ChessPlayers.Concat(rival.battleAreaLogic.OtherAreaChessPlayers).Distinct()
            .Count(avatar => avatar is { Model: not null } && avatar.Player == match.Player);
    }

    [Fact]
    public void AVisitorWhoLeavesTheMatchGoesHome()
    {
        using var match = new ShownMatch("match");
        var guest = BattleLogicHelper.GetPlayer(3u)!;
        var (visitor, core) = (guest.battleAreaLogic.SelfChessPlayer!, guest.playerCPPCore);
        visitor.ActionMoveType(EMoveType.SwitchArea, new Vector2(match.Player.ID, 0));
        Assert.Same(match.Player.battleAreaLogic, visitor.Area);
        core.online_status = false;
        var left = new PlayerDataUpdateEvent { DataType = PlayerDataUpdateEvent.Type.Online, PlayerPresenter = core };
        visitor.OnProcess(ref left);
        Assert.Same(guest.battleAreaLogic, visitor.Area);
        Assert.DoesNotContain(visitor, match.Player.battleAreaLogic.OtherAreaChessPlayers);
    }

    /// <summary>Its place there isn't that of the mate's own one.</summary>
    [Fact]
    public void OneThatMayNotWalkStandsStillAtTheMatesBoard()
    {
        using var match = new ShownMatch("match-team");
        match.CloseShop();
        LookAt(match, match.Player.Teammate!);
        match.Run(1);
        var place = Avatar.GetCurPos();
        Avatar.ActionMoveType(EMoveType.Move, new Vector2(0, -3));
        match.Run(1);
        GameSettings.Instance.MoveChessClickOn = false;
        match.Run(1);
        GameSettings.Instance.MoveChessClickOn = true;
        Assert.Equal(place, Avatar.GetCurPos());
    }

    /// <summary>The board of whoever is watched first lies on the left, also if it is the second of the pair.</summary>
    [Theory]
    [InlineData(0), InlineData(1)]
    public void AWatchedPairStandsBetweenItsBoards(int first)
    {
        using var match = new ShownMatch("match-team");
        var pair = match.Player.Team!.PlayerList;
        (BattleLogicHelper.CreateInfo!.IsWatch, BattleLogicHelper.CreateInfo.HostPlayerId) = (true, pair[first].Data.UserId);
        BattleLogicHelper.Init();
        foreach (var player in pair)
        {
            player.battleAreaLogic.Dispose();
            player.battleAreaLogic.Install();
        }
        AssertBetween();
        foreach (var player in pair) // each sees the own board on the left
            player.battleAreaLogic.SelfChessPlayer!.ActionMoveType(EMoveType.Move, new Vector2(5, -3));
        match.Run(4);
        AssertBetween();

        void AssertBetween() => Assert.All(pair,
            static player => Assert.InRange(player.battleAreaLogic.SelfChessPlayer!.GetRootTransform()!.Position.X, 4.5f, 6.5f));
    }

    static void LookAt(ShownMatch match, ChessPlayerBridge player)
    {
        BattleLogicHelper.LockPlayer = player;
        match.Until(() => Avatar.Area == player.battleAreaLogic && Avatar.Model != null);
    }
}
