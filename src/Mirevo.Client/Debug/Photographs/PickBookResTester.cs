/*
 * Opens the hero page of the book for each chosen hero at every star that has a card, then for
 * each skin of the chosen heroes. ProcessTest needs an active lobby and at least one chosen entry.
 * PhotographStars and PhotographSkins decide what the page shows, and the Photograph overload here
 * opens or refills the page before it calls the inherited one to save the picture.
 */
using System.Collections;

namespace Mirevo.Client.Debug;

/// <summary>The pages of heroes in the book: each star, then each skin.</summary>
public class PickBookResTester : Tester
{
    const float TimeScale = 100, Opening = 1, Settling = 2;
    const uint MostStars = 3;

    public override IEnumerator ProcessTest()
    {
        var config = Get<TesterConfig>()!;
        if (!config.CheckCapturesSrc(ScreenCapturesSrc.Book) || !HallState.IsInstanceActive
            || config.SelectChessmans.Count + config.SelectChessmanSkins.Count == 0)
            yield break;
        ClearAllPopups();
        try
        {
            using var stage = new Staging(TimeScale);
            foreach (var entry in config.SelectChessmans)
                if (uint.TryParse(entry, out var id))
                    yield return PhotographStars(id, entry);
            foreach (var entry in config.SelectChessmanSkins)
                if (uint.TryParse(entry, out var id) && ChessCardResManager.Instance.GetResByCardId(id, 1) is { } hero)
                    yield return PhotographSkins(hero, id);
        }
        finally
        {
            // Closes the page only if it is still showing, which it may not be if no picture was
            // taken.
            if (HallPicInfoState.IsInstanceActive)
                UIHallPicBookHeroPanel.Instance?.OnBtnClose();
        }
    }

    /// <summary>Heroes whose stars the player hasn't reached would be grey.</summary>
    IEnumerator PhotographStars(uint id, string name)
    {
        var stars = SelfPlayerInfo.ChessUnlockInfo;
        var reached = stars.GetChessUnlockMaxStar(id);
        // Raises the stored star to the highest for the time of the pictures; the finally block
        // puts the former value back, so the player's progress looks unchanged afterwards.
        stars.SetChessMaxStar(id, MostStars);
        try
        {
            // Starts at 0 and includes 3; stars without a card are skipped.
            for (var star = 0u; star <= MostStars; star++)
                if (ChessCardResManager.Instance.GetResByCardId(id, star) is { } hero)
                    yield return Photograph(new ShowHeroCardItemData { CurCardRes = hero }, $"PicBook/{name}_{star}");
        }
        finally
        {
            stars.SetChessMaxStar(id, reached);
        }
    }

    IEnumerator PhotographSkins(ChessCardRes hero, uint id)
    {
        // Rows are counted after hidden series are left out, so "12_0_1" is the second skin of the
        // first visible series of hero 12.
        foreach (var (row, series) in ChessSkinManager.Instance.GetChessSkinByChessId(hero.CardResId).Select(SkinSeriesData.Create)
            .Where(static series => series.IsShow).Index())
            foreach (var (place, skin) in series.listSkinData.Index())
                yield return Photograph(new ShowHeroCardItemData
                {
                    // The page shows the skin for the star of the hero.
                    CurCardRes = ChessCardResManager.Instance.GetResByCardId(hero.CardResId, (uint)skin.lv) ?? hero,
                    CurSkinData = skin, Attach = AttachTab.UIHallPicBookHeroEquipSkin,
                }, $"PicBookSkin/{id}_{row}_{place}");
    }

    IEnumerator Photograph(ShowHeroCardItemData shown, string name)
    {
        if (UIHallPicBookHeroPanel.HasInstance)
        {
            // An open page is refilled at once; only a new one needs the additional wait for its
            // opening.
            UIHallPicBookHeroPanel.Instance.InitUI(shown);
        }
        else
        {
            UIHallPicBookHeroPanel.OpenUI(shown);
            yield return Wait.Seconds(Opening);
        }
        yield return Wait.Seconds(Settling);
        yield return Photograph(name);
    }
}
