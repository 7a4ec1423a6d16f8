/*
 * Puts models of the chosen heroes and skins on the cards of the open shop and photographs them,
 * one card each. ProcessTest needs a shop with at least one card; it hides what surrounds the shop
 * and switches off the cards' own models until the end. HeroPaths and SkinPaths turn the selection
 * into model paths for one star or place, and PhotographEach shows these in groups as large as the
 * number of cards.
 */
using System.Collections;

namespace Mirevo.Client.Debug;

/// <summary>Heroes and their skins on the cards of the open shop.</summary>
public class BattleShopResTester : Tester
{
    /// <summary>
    /// In game seconds: 15 of them at tenfold speed last about 1.5 real seconds.
    /// </summary>
    const float TimeScale = 10, Settling = 15, Pause = 1;
    const int Stars = 3;

    public override IEnumerator ProcessTest()
    {
        var config = Get<TesterConfig>()!;
        if (!config.CheckCapturesSrc(ScreenCapturesSrc.BattleShop) || UIHeroSelectPanel.Instance is not { HeroSelectList.Count: > 0 } shop
            || config.SelectChessmans.Count + config.SelectChessmanSkins.Count == 0)
            yield break;
        try
        {
            using var stage = new Staging(TimeScale, pausesMatch: true);
            stage.Hide(BattleWorld.instance!.worldObject.Node);
            stage.Hide(SceneTemplatesArea.Instance?.Node);
            stage.Hide(UIBattlePlayerFinish.Instance?.Node);
            stage.Hide(UITopTipWindow.Instance?.Node);
            UISwitchViewControl.Instance.OpenView(shop.Node);
            // Hides the siblings of the shop's parent, so that only the branch holding the shop
            // remains.
            foreach (var other in shop.Node.Parent!.Parent!.Children)
                if (other != shop.Node.Parent)
                    stage.Hide(other);
            foreach (var card in shop.HeroSelectList)
                card.SetModelActive(false);
            for (var star = 1; star <= Stars; star++)
                yield return PhotographEach(shop, HeroPaths(config, (uint)star), "chessman", star);
            for (var place = 0; place < Stars; place++)
                yield return PhotographEach(shop, SkinPaths(config, place), "chessmanSkin", place + 1);
        }
        finally
        {
            foreach (var card in shop.HeroSelectList)
                card.SetModelActive(true);
        }
    }

    IEnumerator PhotographEach(UIHeroSelectPanel shop, List<string> paths, string folder, int star)
    {
        var figures = BattleShopRoleNodeManager.Get();
        // Numbering comes before chunking, so a path's card is its index less that of the group's
        // first: with five cards, path 7 stands on card 7 - 5 = 2.
        foreach (var group in paths.Index().Chunk(shop.HeroSelectList.Count))
        {
            // Empty paths are dropped only after grouping; their cards stay bare and the others
            // keep their places.
            var shown = group.Where(static path => path.Item != "").ToList();
            if (shown.Count == 0)
                continue;
            var nodes = shown.ConvertAll(
                path => figures.AddBattleShopNode(path.Item, shop.HeroSelectList[path.Index - group[0].Index].SelectModelOffsetPoint!));
            try
            {
                yield return Wait.Seconds(Settling);
                // Lists the indexes shown, then the star: paths 5 and 7 with star 2 give "5_7__2".
                yield return Photograph($"BattleShop/{folder}/{string.Concat(shown.Select(static path => $"{path.Index}_"))}_{star}");
                yield return Wait.Seconds(Pause);
            }
            finally
            {
                nodes.ForEach(figures.RemoveBattleShopRole);
            }
        }
    }

    static List<string> HeroPaths(TesterConfig config, uint star)
    {
        var paths = new List<string>();
        foreach (var entry in config.SelectChessmans)
            if (uint.TryParse(entry, out var id) && ChessCardResManager.Instance.GetResByCardId(id, star) is { } hero)
                paths.Add(PieceSkins.GetChessSkinPathByConfigIndex(hero.SheetData.id, 0, isHigh: false));
        return paths;
    }

    /// <summary>
    /// A skin without a path is kept as an empty text, so the numbers of those after it don't
    /// shift.
    /// </summary>
    static List<string> SkinPaths(TesterConfig config, int place)
    {
        var paths = new List<string>();
        foreach (var entry in config.SelectChessmanSkins)
            if (uint.TryParse(entry, out var id) && ChessCardResManager.Instance.GetResByCardId(id, 1) is { } hero)
                foreach (var series in ChessSkinManager.Instance.GetChessSkinByChessId(hero.CardResId))
                    paths.AddRange(SkinSeriesData.Create(series).listSkinData.Where((_, index) => index % Stars == place)
                        .Select(static skin => TesterHelper.GetChessSkinManPath(skin.goodsData.ID) ?? ""));
        return paths;
    }
}
