namespace Mirevo.Desktop.Tests.Host;

[Collection(nameof(Game))]
public sealed class HeroSkinTests : IDisposable
{
    const uint Hero = 1013, First = 38131, Second = 38132, Third = 38133;

    readonly LobbyGame _lobby = new();
    readonly List<ChessCardRes> _heroes;

    public HeroSkinTests()
    {
        ConfigManagerProcessor.LoadAllConfig();
        BattleChessCardResManager.DestroyInstance(); // the lobby has asked for heroes already, before there were tables
        ChessCardResManager.DestroyInstance();
        _heroes = [.. ChessCardResManager.Instance.HeroCards.Where(static stars => stars.Count == 3).Select(static stars => stars[0])
            .Where(static hero => hero.CardResId >= Hero)]; // the next one has no skins
    }

    static ChessSkinManager Skins => ChessSkinManager.Instance;

    public void Dispose()
    {
        ConfigManagerProcessor.ReleaseAllConfig();
        _lobby.Dispose();
    }

    [Fact]
    public void ANewSkinIsUnlockedBeforeThePlayersEyesAndCanBeWorn()
    {
        Own(First, Second);
        Skins.ChessSkinClickInfo[Second] = 0;
        Open();
        Assert.Equal("ui_qztj_pifu_locked", LockOf(1));
        Answer(CSMsgID.RspMarkChessSkinClicked, new CSRspMarkChessSkinClicked { Skins = { Second } });
        _lobby.Run(5);
        Assert.Equal(("ui_qztj_pifu_unlocked", "ui_qztj_pifu_locked"), (LockOf(1), LockOf(2)));
        Click(Card.Set_Button);
        Answer(CSMsgID.RspSetChessSkin, new CSRspSetChessSkin());
        Assert.True(Card.SkinTagIcon.ActiveSelf);
        Click(Card.Set_Button);
        Answer(CSMsgID.RspUnsetChessSkin, new CSRspUnsetChessSkin());
        Assert.False(Card.SkinTagIcon.ActiveSelf);
        Assert.Empty(_lobby.Content.Complaints);
    }

    /// <summary>Wherever the player lives.</summary>
    [Theory]
    [InlineData("2020-01-01 00:00:00", "", true)]
    [InlineData("", "2020-01-01 00:00:00", false)]
    [InlineData("2020-01-01 00:00:00", "9020-01-01 00:00:00", true)]
    [InlineData("", "", false)]
    [InlineData("soon", "", false)]
    [InlineData("", "later", false)]
    public void ASeriesIsListedInItsTime(string begin, string end, bool isListed)
    {
        Assert.Equal(isListed, SkinSeriesData.Create(new ChessSkinSeriesData { ShowBeginTime = begin, ShowEndTime = end }).IsShow);
        _lobby.Content.Complaints.Clear();
    }

    /// <summary>Each is for a number of stars. The next hero has none, and shows its usual page.</summary>
    [Fact]
    public void AChosenSkinIsShownWithItsStars()
    {
        Own(First);
        Open();
        _lobby.Content.Click(Cells[2].skinIcon2);
        _lobby.Run(1);
        Assert.Equal((true, true, false),
            (Panel.Stars[2].picNoChoose.ActiveSelf, Panel.goLocked.ActiveSelf, Cells[0].picChoose.ActiveSelf));
        Panel.OnLeaf(1);
        _lobby.Run(1);
        Assert.False(Panel.UICommonMenu.Node.ActiveSelf);
        Assert.True(Panel.Node.GetBelow<UIHallPicBookHeroInfo>()!.IsShow);
    }

    /// <summary>A hero wears what the player has, also while another skin of the series is chosen.</summary>
    [Fact]
    public void WhoUsesASeriesReadsWhatIsWorn()
    {
        Own(First);
        Open();
        Click(Cells[1].skinIcon2.Node);
        Assert.Equal("In use: Toadstool Aunt, up to the 1-star skin", Use());
        Own(Second);
        Assert.Equal("In use: Toadstool Aunt, up to the 2-star skin", Use());

        string Use()
        {
            Skins.CurSetSeriesChessSkinDict.Clear();
            Click(Card.Set_Button);
            Answer(CSMsgID.RspSetChessSkin, new CSRspSetChessSkin());
            return UIPopupTips.Instance.Msg.Content;
        }
    }

    [Fact]
    public void TheCardOfAHeroLeadsToTheSkinThatTheMallAdvertises()
    {
        const uint Offer = 77, Shelf = 6;
        var bag = BagDataMgr.Instance;
        bag.ListMallData.Add(new MallTabData { Id = Shelf, Type = MALLTABTYPE.TabGeneral });
        Util.OperateCD.IsOperate($"MallTabId{Shelf}", 0); // nobody would answer
        var row = new MallGoodsData { Id = Offer, MallTabId = Shelf, ShowBeginTime = 1, Contents = { new Award { Id = First, Count = 1 } },
            Consumes = { new Consume { Id = 1000, Count = 5 } } };
        new MallTabFiller(bag.Offers, Shelf).Fill([new CSDTMallGoodsData { MallGoods = row }]);
        NoticeManager.Instance.AddBanner(new CSDTBanner { Id = 1, BannerType = BANNERTYPE.Map, MallGoodsId = Offer, ShowBeginTime = 1 });
        UIHallPicBook.OpenUI(AttachTab.UIPicBookHero);
        _lobby.Run(1);
        var advertised = Assert.Single(UIHallPicBook.Instance.Node.GetAllBelow<UIHeroItem>(), static card => card.picMallTag.ActiveSelf);
        Assert.Equal(_heroes[0].LocalizedName, advertised.textHoreName.Content);
        Click(advertised.picMallTag);
        _lobby.Run(1);
        Assert.True(UIHallMallGeneral.IsVisable);
    }

    /// <summary>Also after the player has looked at others.</summary>
    [Fact]
    public void TheFirstPageShowsTheHeroAsInAMatch()
    {
        Own(First);
        var shown = new ShowHeroCardItemData { CurCardRes = _heroes[0] };
        shown.ReadSkins();
        shown.ChooseSkin();
        Assert.Equal((First, 0u), (shown.CurSkinData!.goodsData.ID, shown.ModelId));
    }

    /// <summary>The lobby asks for heroes before they are loaded, and again after new ones have come from the server.</summary>
    [Fact]
    public void WithoutTablesThereAreNoHeroes()
    {
        var id = _heroes[0].CardResId;
        ConfigManagerProcessor.ReleaseAllConfig();
        Assert.Null(ChessCardResManager.Instance.GetResByCardId(id, 1));
        ConfigManagerProcessor.LoadAllConfig();
        Assert.Equal(id, ChessCardResManager.Instance.GetResByCardId(id, 1)?.CardResId);
    }

    [Fact]
    public void HeroesOfATableUpdateAreKnownAtOnce()
    {
        Assert.Equal(0u, ChessCardRes.IdOld2New(1_099_100));
        ConfigManagerProcessor.ReleaseAllConfig();
        ConfigManagerProcessor.LoadAllConfig();
        var table = BattleCharacterConfigManager.instance!;
        ref var row = ref table.GetDataByIndex(table.FindIndexById(_heroes[0].SheetData.id));
        row.sort_index = 991;
        Assert.Equal((uint)row.id, ChessCardRes.IdOld2New(1_099_100));
        Assert.Equal((uint)row.id, BattleRows.EntityIdToChessIdMap[1_099_100]);
    }

    /// <summary>Ten seconds in which the player only looks.</summary>
    [Fact]
    public void NothingIsAllocatedWhileThePlayerLooks()
    {
        UIHallPicBookHeroPanel.OpenUI(new ShowHeroCardItemData { ListChessRes = _heroes, CurCardRes = _heroes[1] });
        _lobby.Run(30);
        Assert.InRange(_lobby.FramesThatAllocate(300), 0, 4);
    }

    /// <summary>Copies are what the next skin is made of.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 3)]
    public void CopiesAreSoldOnceTheSeriesIsComplete(bool hasLast, int spare)
    {
        BagDataMgr.Instance.AddGoods(new CSDTItem { Id = First, Count = 4 });
        if (hasLast)
            Own(Third);
        Assert.Equal(spare, SellItemData.SpareOf(BagDataMgr.Instance.GetGoodsData(First)!));
    }

    /// <summary>For those who review them, all in one go.</summary>
    [Fact]
    public void EverySkinOfAHeroIsPhotographed()
    {
        var config = Tester.Get<TesterConfig>()!;
        config.LoadConfig();
        config.SelectChessmanSkins.Add($"{Hero}");
        var (shown, steps) = (new List<int>(), Scheduler.Instance.StartRoutine(Tester.Get<PickBookResTester>()!.ProcessTest())!);
        while (!steps.IsOver)
        {
            _lobby.Content.Game.Run(1, .001f);
            if (UIHallPicBookHeroPanel.HasInstance && Cells.FindIndex(static cell => cell.picChoose.ActiveSelf) is >= 0 and var skin)
                shown.Add(skin);
        }
        config.SelectChessmanSkins.Clear();
        Assert.Equal([0, 1, 2], shown.Distinct());
    }

    static UIHallPicBookHeroPanel Panel => UIHallPicBookHeroPanel.Instance;

    static UIChessSkinSeriesItem Card => Panel.Node.GetBelow<UIChessSkinSeriesItem>()!;

    static List<UIChessSkinSeries> Cells => [.. Panel.Node.GetAllBelow<UIChessSkinSeries>()];

    static string LockOf(int skin) => Cells[skin].picSou.Get<ImageRefHelper>()!.ResName!;

    static void Own(params uint[] goods)
    {
        foreach (var id in goods)
            BagDataMgr.Instance.AddGoods(new CSDTItem { Id = id, Count = 1 });
    }

    void Open()
    {
        UIHallPicBookHeroPanel.OpenUI(new ShowHeroCardItemData { ListChessRes = _heroes, CurCardRes = _heroes[0],
            Attach = AttachTab.UIHallPicBookHeroEquipSkin });
        _lobby.Run(1);
    }

    void Click(Node control)
    {
        _lobby.Content.Click(control);
        _lobby.Run(.5f);
    }

    void Answer(CSMsgID id, Google.Protobuf.IMessage message)
    {
        HallConnector.Instance.Network.Pretend(id, message);
        _lobby.Run(.5f);
    }
}
