namespace Mirevo.Desktop.Tests.Table;

[Collection(nameof(Game))]
public class TableTests
{
    const int Ended = -1;

    /// <summary>Both sides stand on the host's board before the fight, and the opponent's pieces nowhere afterwards.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void OpponentsMeetBeforeTheyFight(bool isHome)
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.GoTo(4, ERoundPhase.RP_PREPARE_BATTLE);
        while (match.Player.playerCPPCore.isCurrentHome != isHome)
            match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_PREPARE_BATTLE);
        var opponent = match.Player.playerCPPCore.current_enemy;
        if (isHome)
            BattleLogicHelper.IsPause = true; // until the figures are loaded
        match.Until(() => PiecesOf(opponent) == BattleLogicHelper.GetPlayer((uint)opponent)!.GetBattleCardCount(false));
        BattleLogicHelper.IsPause = false;
        match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(.5f);
        Assert.Equal(0, PiecesOf(opponent));

        int PiecesOf(int player) => match.All<CharacterPerformerType>().Count(piece =>
            match.Entities.Get<AreaOwner>(piece).index == match.Index && match.Entities.Get<PlayerOwner>(piece).playerIndex == player
            && match.FigureOf(piece) != null);
    }

    /// <summary>An evening of matches would end in a standstill otherwise.</summary>
    [Fact]
    public void NothingIsLeftOfARound()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        var (nodes, rows) = Play(2);
        for (var round = 3; round < 8; round++)
        {
            var (nodesNow, rowsNow) = Play(round);
            Assert.InRange(nodesNow, 0, nodes);
            Assert.InRange(rowsNow, 0, rows);
        }

        (int Nodes, int Rows) Play(int round)
        {
            match.GoTo(round, ERoundPhase.RP_BATTLE);
            match.Until(() => BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BUILD_FORMATION);
            match.Run(8);
            var rowsOfPieces = 2 * BattleLogicHelper.PlayerList.Sum(player => player.GetBattleCardCount(true) + player.GetHandCardCount())
                + match.All<GroundItemPerformerType>().Length;
            return (Scenes.Roots.Sum(Count), World.Default!.Find().Build().Count - rowsOfPieces);
        }

        static int Count(Node node) => 1 + node.Children.Sum(Count);
    }

    /// <summary>Nobody disappears from the board, and soon all effects have the form of the new quality.</summary>
    [Fact]
    public void TheQualityChangesInAFight()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        foreach (var level in (ReadOnlySpan<RenderLevel>)[RenderLevel.High, RenderLevel.Low, RenderLevel.Middle])
        {
            match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_BATTLE);
            match.Run(1); // the fighters take the place of the pieces
            var figures = Figures();
            RenderLevelManager.Instance.SetRenderLevel(level);
            match.Run(.1f);
            Assert.NotEmpty(figures);
            Assert.Equal(figures, Figures());
            match.Until(() => Effects().Any() && Effects().All(effect => effect.IsLight == (level == RenderLevel.Low)));
        }
        Assert.Empty(match.Complaints);

        Dictionary<Entity, Node?> Figures()
            => match.All<VisibleState>()
                .Where(fighter => match.Entities.Has<CharacterPerformerType>(fighter) && !match.Entities.Has<RemoveState>(fighter))
                .ToDictionary(fighter => fighter, match.FigureOf);
        static IEnumerable<Particles> Effects() => Scenes.Roots.SelectMany(static root => root.GetAllBelow<Particles>())
            .Where(static effect => effect.IsPlaying && !effect.Node.Name.Contains("ui", StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public void BarsEmptyTowardsTheirLeftEnd()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.GoTo(2, ERoundPhase.RP_BATTLE);
        match.Until(() => Bars().Any(bar => ShareOf(bar) < .5f));
        Assert.All(Bars(), bar =>
        {
            var filled = bar.hpSprite.mainRender!.Bounds;
            Assert.Equal(bar.decHPSprite.Position.X, filled.Min.X, .01f);
            Assert.Equal(ShareOf(bar) * .8f, filled.Size.X, .02f);
        });

        IEnumerable<ChessCharacterHPSpritePerformer> Bars() =>
            match.All<ChessCharacterHPSpritePerformer>().Select(bar => match.Entities.GetObject<ChessCharacterHPSpritePerformer>(bar)!);
        float ShareOf(ChessCharacterHPSpritePerformer bar) =>
            (float)match.Entities.Get<HPData>(bar.attachEntity).hp / match.Entities.Get<HPMaxData>(bar.attachEntity).hp_max;
    }

    /// <summary>One looks at several players in the midst of a fight and sees what belongs to each, and nothing of the others.</summary>
    [Fact]
    public void EachBoardShowsItsOwn()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.GoTo(4, ERoundPhase.RP_BATTLE);
        for (var player = 3; player > 0; player--)
        {
            BattleLogicHelper.LockPlayer = BattleLogicHelper.GetPlayer((uint)player);
            match.Run(.1f);
            match.Until(() => !World.Default!.GetOrCreate<BattleAreaSceneSystem>().isPost && ShownFighters(match).Count > 0);
            match.Run(.3f);
            Assert.Equal(1, Time.Scale);
            Assert.All(ShownFighters(match), fighter => Assert.Equal(player, match.Entities.Get<AreaOwner>(fighter).index));
            Assert.All(match.All<AreaPerformerData>(),
                effect =>
                    Assert.True(AreaOf(match.Entities.Get<AreaPerformerData>(effect).attachEntity) is var area
                        && (area == player || area == Ended)));
            Assert.Equal(ShownFighters(match).Count(fighter => match.Entities.Has<HPData>(fighter)),
                match.All<ChessCharacterHPSpritePerformer>().Length);
        }

        int AreaOf(Entity thing) =>
            match.Entities.TryGet<AreaOwner>(thing, out var owner)
                ? owner.index : match.Entities.TryGet<BuffPerformerType>(thing, out var buff) ? AreaOf(buff.targetEntity) : Ended;
    }

    /// <summary>The own fight is long over when one looks at others.</summary>
    [Fact]
    public void FightsThatAreJoinedLateEndInTime()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.GoTo(4, ERoundPhase.RP_BATTLE);
        match.Until(() => IsWon(match.Player));
        match.Run(4);
        var others = BattleLogicHelper.PlayerList.FindAll(player => player != match.Player);
        foreach (var player in others)
            BattleWorld.instance!.cppCoreDefine!.RequestCurrentRoundReplayData((int)player.ID);
        match.Run(1);
        Assert.Contains(others, player => !IsWon(player));
        match.Until(() => BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_BATTLE);
        Assert.All(others, player => Assert.True(IsWon(player)));

        bool IsWon(ChessPlayerBridge player) => player.totalCharacters.Exists(fighter =>
            match.Entities.TryGet<AnimationId>(fighter, out var animation) && animation.currentAction == AnimationId.Action.VICTORY);
    }

    /// <summary>Rows beyond the end, kinds that nobody knows, and fighters that are gone.</summary>
    [Fact]
    public void OddEffectsAreLeftOut()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.GoTo(1, ERoundPhase.RP_BATTLE);
        match.Until(() => ShownFighters(match).Count > 0);
        var (fighter, binding, last) =
            (ShownFighters(match)[0], BattleWorld.instance!.bindEffectSystem, BattleEffectInfoConfigManager.instance!.Count);
        ref var row = ref BattleEffectInfoConfigManager.instance.GetDataByIndex(0);
        var usual = row.EffectType;
        row.EffectType = (EET)77;
        foreach (var index in (ReadOnlySpan<int>)[-1, 0, last, int.MaxValue])
            EffectInfoCreatorManager.instance.CreateByConfigIndex(index, match.Entities, fighter, fighter, 0);
        binding.PushAutoDestroyCharacterBindEffect(fighter, AttachTargetType.KeepWorld, EffectBindSocket.bone_07,
            "Effect/Templates/Common:heal", default, 1, -1, null, null);
        binding.PushAutoDestroyCharacterBindEffect(default, AttachTargetType.KeepWorld, EffectBindSocket.None,
            "Effect/Templates/Common:heal", default, 1, -1, null, null);
        match.Run(2);
        row.EffectType = usual;
        Assert.Empty(match.Complaints);
    }

    static List<Entity> ShownFighters(ShownMatch match) => [.. match.All<VisibleState>().Where(fighter =>
        match.Entities.Has<CharacterPerformerType>(fighter) && !match.Entities.Has<RemoveState>(fighter)
        && !match.Entities.Has<ChessPerformer>(fighter) && match.FigureOf(fighter) != null)];
}
