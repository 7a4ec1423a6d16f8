namespace Mirevo.Desktop.Tests.Battle;

/// <summary>What explains pieces, synergies and damage.</summary>
[Collection(nameof(Battle))]
public class ReadingTests
{
    const int Kettleburn = 110011, Sootwhistle = 110021, Wickfather = 110031, Coalmarrow = 110041;

    static UIBattleGroupBuffPanel Synergies => UIBattleGroupBuffPanel.Instance;

    static UIBattleDPSPanel Damage => UIBattleDPSPanel.Instance;

    static BattleHeroTipElement Tip => BattleHeroTipElement.Instance;

    /// <summary>A press on a synergy lists all of them, shows who has it and marks the pieces. Any press outside ends that.</summary>
    [Fact]
    public void ASynergyIsExplainedWithItsPieces()
    {
        using var match = Building(Kettleburn, Sootwhistle);
        match.Server.addChessToBag(match.Index, Wickfather, 0);
        match.Run(1);
        var entry = Assert.Single(Synergies.ActiveBuffs);
        Assert.Equal("<color=#ffcf29>2</color><color=#C7C7C7>/4</color>", entry.Text_GrounpCount.Content);

        match.Press(entry);
        match.Run(.3f);
        Assert.True(Synergies.IsOpenDes && GroupBuffTipView.Instance.Node.ActiveSelf);
        Assert.Equal(3, Marks());
        var heroes = GroupBuffTipView.Instance.IdentityContent.GetAllBelow<UIHeroSimpleIconElement>().Take(4)
            .Select(hero => (hero.Image_Icon.Color.A == 1, hero.HightLightPoint!.ActiveSelf));
        Assert.Equal([(true, true), (true, true), (true, false), (false, false)], heroes);

        var line = SceneObjectPoolMgr.Alloc<UITotemElement>(Synergies.Node)!;
        line.FreshView(entry.Data);
        Assert.Equal("<color=#8c8c8c>Emberkin</color>  <color=#ffffff>2</color>", line.Text_Des.Content);

        match.Hold(GroupBuffTipView.Instance.IdentityContent.GetBelow<UIHeroSimpleIconElement>()!, .3f, () =>
        {
            var explained = UIPopupChessTips.Instance.Data;
            Assert.NotNull(explained);
            match.Server.addChessToBag(match.Index, Kettleburn, 0);
            match.Run(1);
            Assert.Same(explained, UIPopupChessTips.Instance.Data); // the player reads on although the pieces have changed
        });

        foreach (var end in (Action[])[() => match.Press(BattleWorld.instance!.battleClientData.OffsetOf(match.Index)),
            BackKey.Pressed.Invoke])
        {
            Assert.True(Synergies.IsOpenDes);
            end();
            match.Run(.5f);
            Assert.False(Synergies.IsOpenDes || GroupBuffTipView.Instance.Node.ActiveSelf);
            Assert.Equal(0, Marks());
            match.Press(entry);
            match.Run(.3f);
        }
        Synergies.SetUnActiveView(false);

        Synergies.IsForbiddenHideBuff = true;
        Assert.False(Synergies.Button_OpenUnActiveBuff.Node.ActiveSelf);
        Synergies.SetUnActiveView(true);
        Assert.False(Synergies.IsOpenDes);

        static int Marks() => UIBattleHelper.GetOwnPieces()
            .Sum(piece => piece.ModelRoot!.GetAllBelow<Particles>().Count(effect => effect.Effect == "ui_jiban"));
    }

    [Fact]
    public void WithoutSynergiesThereIsNothingToUnfold()
    {
        using var match = Building(Kettleburn);
        UIHeroSelectPanel.Instance.Open();
        Assert.True(Synergies.Button_OpenUnActiveBuff.Node.ActiveSelf);
        match.Server.removeChess(match.Index, UIBattleHelper.GetOwnPieces()[0].CharacterInfo.character.handle);
        match.Run(1);
        Assert.False(Synergies.Button_OpenUnActiveBuff.Node.ActiveSelf);
    }

    /// <summary>The items hide the synergies, and the shop takes their place.</summary>
    [Fact]
    public void TheFoldedSynergiesAreSeenBesideTheShop()
    {
        using var match = Building(Kettleburn, Sootwhistle);
        UISwitchViewControl.Instance.OpenView(UIBattleEquipPanel.Instance.Node);
        match.Run(.5f);
        UIHeroSelectPanel.Instance.Open();
        match.Run(.5f);
        Assert.Equal(1, Synergies.Button_OpenUnActiveBuff.GetAbove<CanvasGroup>()!.Alpha);
    }

    /// <summary>While the shop is open the signs are folded into one button.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void PiecesLightTheSignOfASynergyThatRises(bool isFolded)
    {
        using var match = Building(Kettleburn, Sootwhistle, Wickfather);
        match.Run(3); // they have risen already
        if (isFolded)
            UIHeroSelectPanel.Instance.Open();
        var rises = 0;
        Synergies.TriggerBuffEffectEvent.Add(() => rises++);
        match.Server.addChessToMap(match.Index, Coalmarrow, 5, 3);
        match.Until(() => rises > 0);
        match.Run(.5f);
        Assert.InRange(Lights().Count(), 3, 4); // the newest may still be on its way
        var (sign, button) = (Synergies.ActiveBuffs[0].Image_Icon.Node, Synergies.Button_OpenUnActiveBuff.Node);
        Assert.Equal((!isFolded, isFolded), (sign.ActiveInTree, button.ActiveInTree));
        if (isFolded)
            sign = button;
        Assert.All(Lights(), light => Assert.Equal(sign.Position, light.Get<Particles>()!.FarEnd));
        match.Run(4);
        Assert.Empty(Lights());

        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(BattleLogicHelper.PlayerList[1]);
        match.Run(1);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(match.Player);
        match.Run(1);
        Assert.Equal(1, rises);

        static IEnumerable<FXChainMoveTrail> Lights() => UIBattleEffectRoot.Instance.Node.GetAllBelow<FXChainMoveTrail>();
    }

    /// <summary>The list of damage comes with a fight and goes with it, unless the player wants it otherwise.</summary>
    [Fact]
    public void DamageIsListedAsLongAsThePlayerWants()
    {
        using var match = Building(Kettleburn, Sootwhistle);
        match.Press(Damage.Button_OpenDps);
        Assert.False(Damage.Content.ActiveSelf); // there is none
        Fight();
        match.Until(() => Damage.Content.ActiveSelf);
        match.Press(Damage.Button_CloseDps);
        match.Run(2.5f);
        Assert.False(Damage.Content.ActiveSelf);

        match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_BUILD_FORMATION);
        match.CloseShop();
        match.Run(.5f);
        match.Press(Damage.Button_OpenDps);
        match.Run(1);
        Assert.True(Damage.Content.ActiveSelf);
        Fight();
        match.Until(() => Damage.Content.ActiveSelf);
        match.Press(UIBattleEquipPanel.Instance.Button_Equip.Get<Button>()!);
        match.Run(2.5f);
        Assert.False(Damage.Content.ActiveSelf);

        void Fight() => match.GoTo(BattleLogicHelper.Context.currentRound, ERoundPhase.RP_BATTLE);
    }

    /// <summary>After a defeat one click shows what the opponent's pieces have done, and another leads back.</summary>
    [Fact]
    public void ADefeatIsExplained()
    {
        using var match = Building(Kettleburn);
        match.Until(() => Damage.Button_Winner.Node.ActiveInTree, seconds: 400);
        match.CloseShop();
        match.Run(.5f);
        var player = match.Player.CacheData;
        foreach (var stats in new[] { player.SufferedStatDict, player.ChessmanStatDict })
        {
            match.Press(Damage.Button_Winner);
            match.Run(.1f);
            Assert.Equal($"{stats.Values.Max(piece => piece.TotalDamage)}",
                Damage.DPSContent.GetAllBelow<UIDPSElement>().First().Text_DPS.Content);
        }
    }

    /// <summary>
    /// On the board of a player who has done nothing the list makes room, and comes back at home unless the player has opened something
    /// else.
    /// </summary>
    [Fact]
    public void DamageIsListedForWhomeverOneWatches()
    {
        using var match = Building(Kettleburn, Sootwhistle);
        match.Player.CacheData.ChessmanStatDict[Kettleburn] = new() { ChessId = Kettleburn, TotalDamage = 450 };
        Damage.SetShowDpsViewActive(true);
        Watch(BattleLogicHelper.PlayerList[1], isListed: false);
        Watch(match.Player, isListed: true);
        Watch(BattleLogicHelper.PlayerList[1], isListed: false);
        Synergies.SetUnActiveView(true);
        Watch(match.Player, isListed: false);
        Assert.True(Synergies.IsOpenDes);

        void Watch(ChessPlayerBridge player, bool isListed)
        {
            UIBattlePlayerPanel.Instance.OnEnterPlayerArea(player);
            match.Run(1);
            Assert.Equal(isListed, Damage.Content.ActiveSelf);
        }
    }

    [Fact]
    public void AFightForgetsTheDamageOfTheLastOne()
    {
        using var match = Building(Kettleburn);
        match.Player.CacheData.ChessmanStatDict[Coalmarrow] = new() { ChessId = Coalmarrow, TotalDamage = 450 };
        match.GoTo(BattleLogicHelper.Context.currentRound, ERoundPhase.RP_BATTLE);
        Assert.DoesNotContain(Coalmarrow, match.Player.CacheData.ChessmanStatDict.Keys);
    }

    [Fact]
    public void TheBestPieceComesFirstAndFillsItsBar()
    {
        using var match = Building();
        var stats = match.Player.CacheData.ChessmanStatDict;
        foreach (var (piece, all, blows) in new[] { (Kettleburn, 450, 0), (Sootwhistle, 450, 90),
            (Wickfather, 900, 900), (Coalmarrow, 0, 0) })
            stats[piece] = new() { ChessId = (uint)piece, TotalDamage = all, BaseDamage = blows };
        Damage.SetShowDpsViewActive(true);
        match.Run(3);
        var rows = Damage.DPSContent.GetAllBelow<UIDPSElement>()
            .Select(
                row => (row.Text_DPS.Content, row.ImageProgress_DPS.GetCurProgress(), row.Img_BaseDmg.FillAmount,
                    row.Img_SkillDmg.FillAmount));
        Assert.Equal([("900", 1f, 1f, 0f), ("450", .5f, .2f, .8f), ("450", .5f, 0f, 1f), ("0", 0f, 0f, 1f)], rows);
    }

    /// <summary>What is explained while building makes room for the fight; what is explained in the fight stays.</summary>
    [Fact]
    public void TheExplanationOfAPieceMakesRoomForTheFight()
    {
        using var match = Building(Kettleburn);
        var piece = Explain();
        Assert.True(UIBattleSellArea.Instance.IsOpenSellArea);
        match.GoTo(BattleLogicHelper.Context.currentRound, ERoundPhase.RP_BATTLE);
        match.Run(.2f);
        Assert.False(Tip.IsOpen || UIBattleSellArea.Instance.IsOpenSellArea);

        Explain();
        match.Run(1);
        Assert.True(Tip.IsOpen);
        Assert.Equal($"{Tip.CardShowData!.GetCurHp()}/{piece.Res!.SheetData.hp_max}", Tip.Text_Hp.Content);

        UIChessData Explain()
        {
            var shown = UIBattleHelper.GetOwnPieces()[0];
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(true, shown);
            match.Run(.2f);
            Assert.True(Tip.IsOpen);
            return shown;
        }
    }

    /// <summary>
    /// A piece of another player is explained as long as it is there, and anew when it rises. Then the list of players comes back.
    /// </summary>
    [Fact]
    public void TheExplanationFollowsAPieceOfAnotherPlayer()
    {
        using var match = Building();
        var other = BattleLogicHelper.PlayerList[1];
        match.Server.setPlayerLevel(1, 6, 0);
        match.Server.addChessToMap(1, Coalmarrow, 3, 3);
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(other);
        match.Run(1);
        UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(true, Find());
        match.Run(.2f);
        Assert.True(IsListFolded());
        for (var x = 4; x < 6; x++)
            match.Server.addChessToMap(1, Coalmarrow, x, 3);
        match.Run(.5f);
        Assert.Equal((true, Coalmarrow + 1), (Tip.IsOpen, Tip.CardShowData?.ChessData.Res!.SheetData.id));

        match.Server.removeChess(1, Find().CharacterData.handle);
        match.Run(.5f);
        Assert.False(Tip.IsOpen || IsListFolded());

        UIChessData Find() => match.All<Chess>().Select(static entity => new UIChessData(entity))
            .First(piece => piece.playerIndex == 1 && piece.Res!.SheetData.id / 10 == Coalmarrow / 10);

        static bool IsListFolded() => UIBattlePlayerPanel.Instance.BattlePlayerSimpleList[0].FoldedHp.ActiveSelf;
    }

    /// <summary>Team mates lend each other pieces: one takes a piece on the other's board, and gives its copy back.</summary>
    [Fact]
    public void APieceIsBorrowedAndReturned()
    {
        using var match = new ShownMatch("match-team");
        var mate = match.Player.Teammate!;
        match.Server.addChessToMap((int)mate.ID, Kettleburn, 3, 2);
        match.Run(1);
        UIHeroSelectPanel.Instance.CloseShop();
        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(mate);
        match.Run(1);
        Explain(piece => piece.Res!.SheetData.id == Kettleburn);
        match.Press(Tip.Button_AskFor);
        match.Run(1);
        Assert.Equal(1, Borrowed());

        UIBattlePlayerPanel.Instance.OnEnterPlayerArea(match.Player);
        match.Run(1);
        match.GoTo(1, ERoundPhase.RP_BATTLE);
        match.Run(.5f);
        Explain(piece => piece.isShareTarget && piece.playerIndex == match.Index);
        match.Press(Tip.Button_ShareCardReturn);
        match.Run(1);
        Assert.Equal((true, 1), (Tip.IsOpen, Borrowed())); // pieces stay during the fight

        match.GoTo(2, ERoundPhase.RP_BUILD_FORMATION);
        match.Run(1);
        UIHeroSelectPanel.Instance.CloseShop();
        Explain(piece => piece.isShareTarget && piece.playerIndex == match.Index);
        match.Press(Tip.Button_ShareCardReturn);
        match.Run(1);
        Assert.Equal(0, Borrowed());

        int Borrowed() => match.Player.playerCPPCore.ShadowSlot.Count(static place => place.SrcHandle != 0);

        void Explain(Func<UIChessData, bool> wanted)
        {
            var piece = match.All<Chess>().Select(entity => new UIChessData(entity)).First(wanted);
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(true, piece);
            match.Run(.5f);
        }
    }

    /// <summary>One long line makes its bubble wider, several are broken. Short news go by themselves.</summary>
    [Fact]
    public void BubblesAreAsWideAsTheirText()
    {
        using var match = Building();
        var (bubbles, far) = (UIBubbleTips.Instance, string.Concat(Enumerable.Repeat("far and wide ", 9)));
        foreach (var (lines, width) in new (string[], float)[] { (["near"], 350), ([far], 450), ([far, "near"], 350) })
        {
            UIBubbleTips.OpenBubbleTip(BubbleTipType.Text, new(Damage.Button_OpenDps.Node, new TextBubbleTipData("Title", lines)));
            match.Run(.2f);
            var tip = bubbles.GetBubbleView<TextBubbleTipElement>(BubbleTipType.Text)!;
            Assert.Equal(lines.Select(line => (line, width)), tip.TextContent.GetAllBelow<Text>()
                .Where(text => text != tip.Text_Title && text != tip.Text_Tip).Select(text => (text.Content, text.RectNode.Size.X)));
        }

        UIBubbleTips.OpenBubbleTip(BubbleTipType.CommandMessage, new(Damage.Button_OpenDps.Node, "Done"));
        match.Run(1);
        Assert.True(bubbles.CheckAcitve(BubbleTipType.CommandMessage));
        match.Run(1.5f);
        Assert.False(bubbles.CheckAcitve(BubbleTipType.CommandMessage));
    }

    [Fact]
    public void ArmourTakesAShareOfEachBlow() => Assert.Equal("0 5 23 38 56 79 91 -38",
        string.Join(' ', new[] { 0, 1, 5, 10, 20, 50, 100, -10 }.Select(armour => CardShowView.CalArmorValueRatio(armour).ToString("0"))));

    /// <summary>In matches for money the pieces are counted on the table, as long as nothing lies over it.</summary>
    [Fact]
    public void PiecesAreCountedOnTheTable()
    {
        using var match = new ShownMatch("match-money");
        var shop = UIHeroSelectPanel.Instance;
        match.Until(() => shop.IsOpen);
        var count = SceneTemplatesArea.Instance.LockPlayerAreaPoint.GetBelow<ChessmanCountShow>()!.Count;
        match.Run(.1f);
        Assert.False(count.Enabled);
        shop.CloseShop();
        match.Server.setPlayerLevel(match.Index, 2, 0);
        foreach (var (x, expected) in new[] { (1, "<color=#cbc9c9>1</color>/2"), (2, "<color=#57dd1d>2</color>/2"),
            (3, "<color=#e22f2f>3</color>/2") })
        {
            match.Server.addChessToMap(match.Index, Kettleburn + 10 * x, x, 3);
            match.Run(.5f);
            Assert.Equal((true, expected), (count.Enabled, count.Content));
        }
        match.GoTo(1, ERoundPhase.RP_BATTLE);
        match.Run(.1f);
        Assert.False(count.Enabled);
    }

    /// <summary>Others can't see what stands on a bench, but they see who comes from there.</summary>
    [Fact]
    public void AGhostWearsNoMask()
    {
        using var match = new ShownMatch("match-money");
        match.PlaceArmy();
        match.GoTo(4, ERoundPhase.RP_BUILD_FORMATION);
        foreach (var player in BattleLogicHelper.PlayerList)
            match.Server.setPlayerHp((int)player.ID, player.ID < 2 ? 100 : 0);
        do
            match.GoTo(BattleLogicHelper.Context.currentRound + 1, ERoundPhase.RP_BUILD_FORMATION);
        while (BattleForecastEnemySystem.NoNeedShowForcastChess() || BattleLogicHelper.Context.is_creep_round);
        match.Run(.5f);
        var other = BattleLogicHelper.GetPlayer((uint)match.Player.playerCPPCore.current_enemy)!;
        var piece = other.playerCPPCore.current_formation.SelectMany(row => row).First(piece => piece.handle != 0).handle;
        var controller = BattleWorld.instance!.cppCoreDefine!.clientPlayerControllers![other.ID];
        var seen = Ghosts();
        controller.req_MoveCharacterToBag(piece, (byte)other.GetHeadSpareHandCardPos());
        match.Run(.5f);
        Assert.Equal(seen.Length - 1, Ghosts().Length);
        controller.req_MoveCharacterToMap(piece, 0, 0);
        match.Run(.5f);
        Assert.Equal(seen, Ghosts());

        string[] Ghosts() => [.. match.All<ForeastChess>().Where(match.IsOn<ForeastChess>)
            .Select(ghost => StringMap.Instance.GetValue(match.Entities.Get<CurrentModelPath>(ghost).resPath)).Order()];
    }

    /// <summary>It is filled in the fight.</summary>
    [Fact]
    public void AnExplanationTellsWithHowMuchManaAPieceBegins()
    {
        using var match = Building(Kettleburn);
        match.Press(SceneTemplatesArea.Instance.GetGrid(1, 3)!.Node.Position);
        match.Run(.5f);
        Assert.StartsWith("0/", Tip.Text_Mp.Content);
    }

    static ShownMatch Building(params int[] pieces)
    {
        var match = new ShownMatch("match");
        match.CloseShop();
        match.Server.setPlayerLevel(match.Index, 5, 0);
        for (var i = 0; i < pieces.Length; i++)
            match.Server.addChessToMap(match.Index, pieces[i], 1 + i, 3);
        match.Run(1);
        return match;
    }
}
