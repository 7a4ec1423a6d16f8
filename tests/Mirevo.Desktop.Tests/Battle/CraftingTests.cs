namespace Mirevo.Desktop.Tests.Battle;

/// <summary>Items of the player, what can be made of them, and how one finds that out.</summary>
[Collection(nameof(Battle))]
public class CraftingTests
{
    const int Kettleburn = 110011;
    const uint Knife = 6001, Helm = 6002, Mantle = 6003, Sabre = 6011, Coat = 6016, Crown = 6041, Book = 6066;

    static UIBattleEquipPanel House => UIBattleEquipPanel.Instance;

    static UIEquipComposeTreePanel Recipes => UIEquipComposeTreePanel.Instance;

    static PlayerPresentation Player => BattleLogicHelper.LockPlayer!.playerCPPCore;

    [Fact]
    public void ItemsAreMadeWhereTheirPartsAre()
    {
        using var match = Begin(Knife, Helm, Mantle);
        match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(.5f);
        var worn = Piece().CharacterData.equips;
        Assert.Equal((2, 0), (InHouse(Sabre), OnPiece(Sabre)));
        Assert.Equal([Sabre, 6012u, Coat], House.CurCanComposeEquipList);
        Assert.Equal(0, EquipHelper.CalcChessAttributeWithEquip(Piece().CharacterData).swigCPtr);

        Wear(Knife);
        match.Run(.5f);
        Assert.Equal((0, 2, 0), (InHouse(Sabre), OnPiece(Sabre), OnPiece(Coat)));
        Assert.Equal(Sabre, EquipHelper.CompletedBy(new EquipSource(Player.bag_items[0], EquipSource.State.InWarehouse), worn));
        Assert.Equal([Sabre], EquipHelper.GetCanComposeEquipments2(Player.bag_items[0], worn));
        Assert.Equal([Sabre, 6012u, Coat], EquipHelper.GetCanComposeEquipments(Player.bag_items[0], worn, Player.bag_items));

        int InHouse(uint id)
        {
            using var handles = EquipHelper.GetHandlersInComposeWave(id, Player.bag_items);
            return handles.Count;
        }

        int OnPiece(uint id)
        {
            using var handles = EquipHelper.GetHandlersInComposeChessman(id, worn, Player.bag_items);
            return handles.Count;
        }
    }

    [Fact]
    public void OneItemIsOnlyOnePartOfARecipe()
    {
        using var match = Begin(Knife, Helm, Knife);
        var taken = new bool[3];
        Assert.Equal((true, true, false), (Has(Knife), Has(Knife), Has(Knife)));
        Assert.True(Has(Helm));

        bool Has(uint id) => EquipHelper.CheckEquipExitInBagWithCountLimit(id, taken);
    }

    [Fact]
    public void ItemsAreDraggedFromPieceToPieceAndHome()
    {
        using var match = Begin(Knife, Helm);
        for (var i = 0; i < 2; i++)
            match.Cheat(CheatCode.AddChessOnHand, Kettleburn);
        match.Run(.5f);
        match.Press(House.Button_Equip.Get<Button>()!);
        match.Run(.5f);
        var bench = UIChessmanPresenterPanel.Instance.HandCards;

        DragTo(bench[0], House.ScrollView.Content!);
        Assert.Equal((1, 0), (WornBy(0), WornBy(1)));
        match.Drag(BattleHeroTipElement.Instance.EquipGridPoint.Node.GetAllBelow<UIEquipElement>().First(), Vector2.One * 50,
            () => Assert.True(UIBattleHelper.IsHandFull));
        match.Run(.5f);
        Assert.Equal((1, 0, false), (WornBy(0), WornBy(1), UIBattleHelper.IsHandFull));
        DragTo(bench[1], BattleHeroTipElement.Instance.EquipGridPoint.Node);
        Assert.Equal((0, 1), (WornBy(0), WornBy(1)));
        Assert.Equal(2, House.ScrollView.Content!.GetAllBelow<UIEquipElement>().Count(static item => item.EquipSrc.IsValid));
        DragTo(bench[5], BattleHeroTipElement.Instance.EquipGridPoint.Node);
        Assert.Equal((0, 0, 2), (WornBy(0), WornBy(1), Player.bag_items.Count));
        Assert.False(House.IsDragEquip);

        void DragTo(HeroCardElement place, Node items)
        {
            match.Drag(items.GetAllBelow<UIEquipElement>().First(), place.Node.Position);
            match.Run(.5f);
        }

        int WornBy(int place) => bench[place].Data.CharacterData.equips.Count(item => item.id != 0);
    }

    [Fact]
    public void AnItemThatIsChosenLightsUpWhomItSuits()
    {
        using var match = Begin(Knife);
        FormationRecommendManager.Instance.DicEquipChess[(int)Knife] = [Kettleburn];
        foreach (var hero in new[] { Kettleburn, Kettleburn + 60 })
            match.Cheat(CheatCode.AddChessOnHand, hero);
        match.Press(House.Button_Equip.Get<Button>()!);
        match.Run(.5f);
        match.Press(House.ScrollView.Content!.GetAllBelow<UIEquipElement>().First());
        match.Run(.5f);
        Assert.Equal([true, false], UIChessmanPresenterPanel.Instance.HandCards.Take(2).Select(place => place.MountView!.IsOpenRecommen));
    }

    /// <summary>Whoever closes the recipes meanwhile finds nothing left of them.</summary>
    [Fact]
    public void APressOnARecipeBringsItIntoTheMiddle()
    {
        using var match = Begin(Knife, Helm);
        Show(Sabre);
        match.Run(.3f);
        Assert.Equal([Sabre, Knife, Helm, Crown], Tree());
        Assert.True(Recipes.Button_InWaveHouse.Node.ActiveInTree && House.IsOpen);

        var middle = Recipes.Center.Position;
        Press(3);
        Press(0);
        Assert.Equal(Crown, Recipes.Shown.Id);
        match.Run(1);
        Assert.Equal([Crown, Sabre, Coat], Tree());
        Assert.Equal(middle.X, Recipes.Center.Position.X, .01f);
        Assert.Equal((0, false), (Recipes.AnimContent.ChildCount, Recipes.Button_InWaveHouse.Node.ActiveInTree));

        Press(1);
        match.Run(.2f);
        Assert.NotEqual(0, Recipes.AnimContent.ChildCount);
        Recipes.Close();
        match.Run(.1f);
        Assert.Equal((0, 0), (Recipes.AnimContent.ChildCount, Tree().Length));

        uint[] Tree() => [.. Elements().Select(element => element.EquipSrc.Id)];

        void Press(int element) => Recipes.FreshSelect(Elements()[element]);

        UIEquipElement[] Elements() =>
            [.. new Node[] { Recipes.Center, Recipes.DownBranch.Node,
                Recipes.UpperBranch.Node }.SelectMany(row => row.GetAllBelow<UIEquipElement>())];
    }

    /// <summary>They only explain: what isn't the player's yet can't be made.</summary>
    [Fact]
    public void RecipesOfAGiftTakeThePlaceOfTheOthers()
    {
        using var match = Begin(Knife, Helm);
        BattleLogicHelper.LocalServer.setRound(5, true);
        match.Until(() => UIRoundSelectEquipPanel.Instance.IsOpen);
        match.Run(.5f);
        var gifts = UIRoundSelectEquipPanel.Instance.Node.GetAllBelow<UIEquipSelectElement>().ToArray();
        foreach (var gift in gifts)
        {
            match.Press(gift.Node.GetAllBelow<UIEquipElement>().First());
            match.Run(.5f);
            Assert.Equal([gift], gifts.Where(IsSeen));
            Assert.False(Recipes.Button_InWaveHouse.Node.ActiveInTree);
            Assert.True(MathF.Abs(Recipes.Content.Position.X - gift.Node.Position.X) > (Recipes.Content.Size.X + gift.RectNode.Size.X)
                / 2 * gift.Node.Scale.X);
            Recipes.Close();
            match.Run(.1f);
            Assert.All(gifts, gift => Assert.True(IsSeen(gift)));
        }

        static bool IsSeen(UIEquipSelectElement gift) => gift.Node.Get<CanvasGroup>() is not { Alpha: 0 };
    }

    [Fact]
    public void ABookIsReadUntilTheHighestLevel()
    {
        using var match = Begin(Book, Book, Knife);
        match.Press(House.Button_Equip.Get<Button>()!);
        match.Run(.3f);
        var row = House.ScrollView.Content!.GetAllBelow<UIEquipLabel>().First();
        Assert.Equal(("2", false), (row.EquipViews[0].Text_Count!.Content, row.BtnUse.ActiveSelf));

        match.Press(row.EquipViews[0]);
        match.Run(.3f);
        match.Press(row.BtnUse.Get<Button>()!);
        match.Run(.5f);
        Assert.Equal((2, "1"), (Player.bag_items.Count, row.EquipViews[0].Text_Count!.Content));

        match.Cheat(CheatCode.SetLevel, BattleLogicHelper.ModeCfg.Common.Chess.PlayerLevelUpExp.Count + 1);
        match.Run(.3f);
        match.Press(row.BtnUse.Get<Button>()!);
        match.Run(.3f);
        Assert.Equal((2, "Battle_Error_07"), (Player.bag_items.Count, match.Refusals.Single()));
    }

    [Fact]
    public void NewRecipesAreAnnouncedUntilThePlayerLooks()
    {
        using var match = Begin(Knife, Helm);
        Assert.True(House.IsComposeTip);
        Open();
        Assert.False(House.IsComposeTip);
        Open();
        House.IsRefreshEquip = true;
        match.Run(.3f);
        Assert.False(House.IsComposeTip);

        BattleLogicHelper.LockPlayer = BattleLogicHelper.PlayerList.First(player => player != match.Player);
        match.Run(.3f);
        Open();
        Open();
        BattleLogicHelper.LockPlayer = match.Player;
        match.Run(.3f);
        Assert.False(House.IsComposeTip);

        match.Cheat(CheatCode.AddEquipToBag, (int)Mantle);
        match.Run(.3f);
        Assert.True(House.IsComposeTip);

        void Open()
        {
            match.Press(House.Button_Equip.Get<Button>()!);
            match.Run(.3f);
        }
    }

    /// <summary>It works from the next fight on.</summary>
    [Fact]
    public void APieceThatFightsGetsWhatIsMadeOnIt()
    {
        using var match = Begin(Knife, Helm);
        match.PlaceArmy();
        match.Run(.5f);
        var piece = Player.current_formation[3][3].handle;
        BattleLogicHelper.LockController.req_UseEquipment(piece, Player.bag_items.First(item => item.id == Knife).equip_handle);
        match.Run(.5f);
        match.GoTo(2, ERoundPhase.RP_BATTLE);
        match.Press(House.Button_Equip.Get<Button>()!);
        match.Run(.5f);
        match.Press(House.ScrollView.Content!.GetAllBelow<UIEquipElement>().First(item => item.EquipSrc.Id == Helm));
        match.Run(.5f);
        match.Press(Recipes.UpperBranch.Node.GetAllBelow<UIEquipElement>().First(item => item.EquipSrc.Id == Sabre));
        match.Run(1);
        match.Press(Recipes.Button_InChessman);
        match.Run(.5f);
        Assert.Contains(Player.current_formation[3][3].equips, item => item.id == Sabre);
    }

    static ShownMatch Begin(params uint[] items)
    {
        var match = new ShownMatch("match");
        match.Until(() => UIHeroSelectPanel.Instance.IsOpen);
        foreach (var item in items)
            match.Cheat(CheatCode.AddEquipToBag, (int)item);
        match.Run(.5f);
        return match;
    }

    static void Show(uint item) =>
        UISwitchViewControl.Instance.OpenView(Recipes.Node, new EquipSource(item, EquipSource.State.InComposeTree));

    static UIChessData Piece() => UIChessmanPresenterPanel.Instance.HandCards[0].Data;

    static void Wear(uint item) =>
        BattleLogicHelper.LockController.req_UseEquipment(Piece().CharacterData.handle,
            Player.bag_items.First(one => one.id == item).equip_handle);
}
