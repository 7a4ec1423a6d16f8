namespace Mirevo.Client.Lobby;

sealed class HeroSamples : WindowSamples
{
    const uint Hero = 1, Series = 1;

    /// <summary>The package has no skins yet, so portraits stand for them.</summary>
    static readonly uint[] _skins = [12001, 12002, 12004];

    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHallPicBookHeroPanel)] = static () =>
        {
            ConfigManagerProcessor.LoadAllConfig();
            ChessCardResManager.Instance.GetDatatsByQulityByRaceByProfessions(qulity: 4, race: 0, professions: 0, out var best, lv: 1);
            FormationRecommendManager.Instance.DicChessEquip[(int)best[0].OneStarId] = [6009, 6014, 6030];
            UIHallPicBookHeroPanel.ShowUI(new ShowHeroCardItemData { ListChessRes = best, CurCardRes = best[0] });
        },
        ["UIHallPicBookHeroPanel.Skins"] = static () =>
        {
            Fill();
            var cards = ChessCardResManager.Instance;
            cards.GetDatatsByQulityByRaceByProfessions(qulity: 5, race: 0, professions: 0, out var all, lv: 1);
            foreach (var row in ChessSkinManager._chessSkinSeriesDatas.Datas)
                row.ChessId = all[0].CardResId;
            UIHallPicBookHeroPanel.ShowUI(new ShowHeroCardItemData { ListChessRes = all, CurCardRes = all[0],
                Attach = AttachTab.UIHallPicBookHeroEquipSkin });
        },
        [nameof(UIHallPicBookHeroSkinSell)] = static () =>
        {
            Fill();
            UIHallPicBookHeroSkinSell.OpenUI(SkinSeriesData.Create(ChessSkinManager._chessSkinSeriesDatas.Datas[0]));
        },
    };

    static void Fill()
    {
        ConfigManagerProcessor.LoadAllConfig();
        BagDataMgr.Instance.InitByLogin(
            new CSRspLogin { Items = { new CSDTItem { Id = _skins[0], Count = 4 }, new CSDTItem { Id = _skins[1], Count = 1 } } });
        ChessSkinManager._chessSkinSeriesDatas.Datas.Add(new ChessSkinSeriesData
        {
            Id = Series, ChessId = Hero, ChessSkinName = "Goods_Season_1", ChessSkinStage = ITEMQUALITY.Purple, SkinIds = { _skins },
            ShowEndTime = "2099-01-01 00:00:00", Lv1ExchangeType = 1000, Lv1ExchangeNum = 10, Lv2ExchangeType = 1000, Lv2ExchangeNum = 30,
            Lv3ExchangeType = 1000, Lv3ExchangeNum = 90,
        });
    }
}
