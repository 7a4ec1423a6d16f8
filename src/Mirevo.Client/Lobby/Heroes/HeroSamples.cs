namespace Mirevo.Client.Lobby;

sealed class HeroSamples : WindowSamples
{
    const uint Series = 12;

    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHallPicBookHeroPanel)] = static () =>
        {
            ConfigManagerProcessor.LoadAllConfig();
            ChessCardResManager.Instance.GetDatatsByQulityByRaceByProfessions(qulity: 4, race: 0, professions: 0, out var best, lv: 1);
            FormationRecommendManager.Instance.DicChessEquip[(int)best[0].OneStarId] = [6012, 6014, 6030];
            UIHallPicBookHeroPanel.ShowUI(new ShowHeroCardItemData { ListChessRes = best, CurCardRes = best[0] });
        },
        ["UIHallPicBookHeroPanel.Skins"] = static () =>
        {
            var series = Fill();
            var cards = ChessCardResManager.Instance;
            cards.GetDatatsByQulityByRaceByProfessions(qulity: 5, race: 0, professions: 0, out var all, lv: 1);
            UIHallPicBookHeroPanel.ShowUI(new ShowHeroCardItemData
            {
                ListChessRes = all, CurCardRes = cards.GetResByCardId(series.ChessId, 1),
                Attach = AttachTab.UIHallPicBookHeroEquipSkin,
            });
        },
        [nameof(UIHallPicBookHeroSkinSell)] = static () =>
        {
            UIHallPicBookHeroSkinSell.OpenUI(SkinSeriesData.Create(Fill()));
        },
    };

    /// <summary>The player has four copies of the first skin and one of the second.</summary>
    static ChessSkinSeriesData Fill()
    {
        ConfigManagerProcessor.LoadAllConfig();
        var series = ChessSkinManager.Instance.GetSkinSeriesDataBySeriesId(Series)!;
        BagDataMgr.Instance.InitByLogin(new CSRspLogin
        {
            Items = { new CSDTItem { Id = series.SkinIds[0], Count = 4 }, new CSDTItem { Id = series.SkinIds[1], Count = 1 } },
        });
        return series;
    }
}
