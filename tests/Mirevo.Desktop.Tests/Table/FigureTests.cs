namespace Mirevo.Desktop.Tests.Table;

[Collection(nameof(Game))]
public class FigureTests
{
    /// <summary>
    /// On the bench, on the board, in a fight at home and abroad: players see faces, while the fight keeps the true directions.
    /// </summary>
    [Fact]
    public void NobodyTurnsHisBackToThePlayer()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.Run(1);
        AssertFaces();
        foreach (var isHome in (ReadOnlySpan<bool>)[true, false])
        {
            do match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_BATTLE);
            while (match.Player.playerCPPCore.isCurrentHome != isHome);
            for (var moment = 0; moment < 5; moment++)
            {
                match.Run(.7f);
                AssertFaces();
            }
        }
        Assert.Contains(match.All<CharacterPerformerType>(), fighter => Ahead(match.Entities.Get<Rotate>(fighter).rotate).Z > .5f);

        void AssertFaces()
        {
            var bodies = match.All<CharacterPerformerType>().Select(match.FigureOf).OfType<Node>()
                .Select(figure => figure.GetBelow<SkinRenderer>()!.Node).ToArray();
            Assert.NotEmpty(bodies);
            Assert.All(bodies, body => Assert.InRange(Ahead(body.Rotation).Z, -1.01f, -.3f));
        }

        static Vector3 Ahead(Quaternion turn) => Vector3.Transform(Vector3.UnitZ, turn);
    }

    /// <summary>Both sides have the same heroes. After a fight lost abroad the foe's figures come out of their pool again.</summary>
    [Fact]
    public void AFoesFigureBecomesOnesOwn()
    {
        using var match = new ShownMatch();
        foreach (var player in BattleLogicHelper.PlayerList)
        {
            match.Server.setPlayerLevel((int)player.ID, 4, 0);
            for (var x = player == match.Player ? 5 : 2; x < 6; x++)
                match.Server.addChessToMap((int)player.ID, ShownMatch.Hero, x, 3);
        }
        do match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_BATTLE);
        while (match.Player.playerCPPCore.isCurrentHome);
        var round = BattleLogicHelper.Context.currentRound;
        match.Until(() => match.Player.playerCPPCore.battle_results.Count == round);
        match.GoTo(round + 1, ERoundPhase.RP_BUILD_FORMATION);
        for (var place = 0; place < 4; place++)
            match.Server.addChessToBag(match.Index, ShownMatch.Hero, place);
        match.Run(1);
        var pieces = UIBattleHelper.GetOwnPieces().Select(static piece => piece.ModelRoot?.GetBelow<SkinRenderer>()).OfType<SkinRenderer>();
        Assert.NotEmpty(pieces);
        Assert.All(pieces, static piece => Assert.Null(piece.OutlineColor));
    }

    [Fact]
    public void HeroesHaveAVoice()
    {
        using var match = new ShownMatch();
        var heroes = BattleChessInfoConfigManager.instance!.modelConfigArray.Select(row => row.Mesh)
            .Where(path => path.Contains(":h")).ToList();
        Assert.NotEmpty(heroes);
        Assert.All(heroes, path =>
        {
            var line = EngineResLoader.LoadAsset<Node>(path)!.Get<RoleEntityPerformer>()!.Config!.GetRandomShowUpAudio(0);
            Assert.NotNull(EngineResLoader.LoadAsset<Sound>(line!));
        });
    }

    /// <summary>Avatars that know each other wave, one after the other.</summary>
    [Fact]
    public void FriendsGreetEachOther()
    {
        using var match = new ShownMatch();
        match.Until(() => match.Player.battleAreaLogic.SelfChessPlayer?.Model != null);
        var avatar = match.Player.battleAreaLogic.SelfChessPlayer!;
        var friend = avatar.Model!.Get<RoleEntityPerformer>()!.Config!.CpShow[0];
        Assert.True(avatar.SafePlayCPAnim(friend.animation, out var length));
        Assert.Equal(2000, length);
        match.Run(.2f);
        Assert.Equal((NameHash)"relation", avatar.Model!.Get<Animator>()!.Playing);
    }

    [Fact]
    public void StoneTurnsBackIntoColour()
    {
        using var match = new ShownMatch();
        match.PlaceArmy();
        match.GoTo(2, ERoundPhase.RP_BATTLE);
        Entity fighter = default;
        match.Until(
            () => (fighter = match.All<HPData>()
                .FirstOrDefault(one => match.IsOn<CharacterPerformerType>(one) && match.FigureOf(one) != null)) != default);
        var body = match.FigureOf(fighter)!.GetBelow<Renderer>()!;
        foreach (var (look, isGrey) in (ReadOnlySpan<(ShaderId.Type, bool)>)[(ShaderId.Type.STONE, true), (ShaderId.Type.NORMAL, false)])
        {
            ref var shader = ref match.Entities.Write<ShaderId>(fighter);
            (shader.currentType, shader.version) = (look, (byte)(shader.version + 1));
            match.Run(.2f);
            Assert.Equal(isGrey, body.SharedMaterial!.Shader.Name.Contains("StoneGaze"));
            var block = new PropertyBlock();
            body.GetBlock(block);
            Assert.Equal(0, block.GetFloat("_GrayScale"));
        }
    }

    /// <summary>An effect that the pool has given to somebody else stays there when the figure is used again.</summary>
    [Fact]
    public void AFigureTakesNothingAwayFromOthers()
    {
        const string effect = "Effect/Templates/Common:Common_mushi";
        using var match = new ShownMatch();
        match.Until(() => match.Player.battleAreaLogic.SelfChessPlayer?.Model != null);
        var key = SceneObjectPool.GetPoolKeyByGo(match.Player.battleAreaLogic.SelfChessPlayer!.Model);
        var figure = SceneObjectPoolMgr.Alloc(key)!;
        var binder = figure.Get<ActorEffectBinder>()!;
        binder.FXShowConfig!.ShowInfos = [new FXRoleShowConfig.PlayerShowInfo { NodeName = "e_head", EffectPath = effect }];
        binder.Install();
        SceneObjectPoolMgr.RecycleRecursively(figure);
        var other = new Node("other");
        var used = SceneObjectPoolMgr.Alloc(effect, other);
        Assert.Same(figure, SceneObjectPoolMgr.Alloc(key));
        binder.Install();
        Assert.Same(other, used!.Parent);
    }
}
