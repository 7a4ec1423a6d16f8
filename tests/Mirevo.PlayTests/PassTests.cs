using Msg;

namespace Mirevo.PlayTests;

public class PassTests
{
    const uint Candy = 1000, FirstMatchOfTheDay = 1;

    /// <summary>
    /// Levels give what stands on the road, tasks give stars, stars give levels, and the coins from the road buy in the pass's own shop.
    /// </summary>
    [Fact]
    public void TheRoadGivesWhatItPromises()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.ChangeSave(save =>
        {
            (save.Passport.Level, save.Passport.Star) = (11, 900);
            save.Passport.DailyRefreshTasks.Add(new CSDTPassportTask { Id = FirstMatchOfTheDay, Progress = 1 });
            save.Items.Single(item => item.Id == Candy).Count = 0;
        });
        player.ClickUntil("CityPassportBtn", shown: "UIHallBattlePassport");
        player.Click("UIPopupAward/btnOk");
        player.Until(() => player.Read("UIToolBar/textCandyCount") == "630", "the candy of nine levels");
        player.Picture("pass_road");
        player.CheckTexts();

        player.Click("Weekly tasks");
        player.Click("Collect");
        player.Until(() => player.Read("PassportDataView/lvText") == "12", "the next level");
        player.Picture("pass_tasks");
        player.CheckTexts();
        player.Click("Pass shop");
        player.Click("UIHallBPShopView/BtnBuy");
        player.Click("UIPopupPassportExchange/NumText");
        player.Click("UIPopupAward/btnOk");
        player.Until(() => player.Read("PassportCoinText") == "20", "half of the coins");
        player.Picture("pass_shop");
        player.CheckTexts();
        player.Click("UIHallBattlePassport/CloseBtn");

        player.ClickUntil("Season 7", shown: "UIHallSeason");
        player.Click("Seasons");
        player.Click("uISeasonPanel/btn");
        player.WaitFor("Average place");
        player.Picture("seasons");
        player.CheckTexts();
        player.Close();
    }

    /// <summary>A season ends at midnight while the player is in the lobby: its awards, then the new ranks, then the next season.</summary>
    [Fact]
    public void SeasonsChangeBeforeThePlayersEyes()
    {
        using var server = new ServerApart();
        using var player = new Player(server.Options);
        player.EnterLobby();
        player.Close();
        server.Change(save =>
        {
            (save.Season, save.Passport) = (new CSDTSeason { CurRankSeason = 1 }, null);
            (save.Stat.MMR, save.Stat.TMMR) = (820, 300);
            save.Stat.SeasonInfo.Clear();
            save.Stat.SeasonInfo.Add(1, new CSDTRankSeasonInfo { Id = 1, MaxMMR = 960, MaxTMMR = 400 });
        }, new DateTime(2026, 2, 22, 23, 59, 20));
        player.Restart();
        ReadAllUntil("The season has ended");
        player.Picture("season_end");
        player.Click("UIHallSeasonEnd/getAwardBtn");
        player.Click("UIPopupAward/btnOk");
        player.Click("UIHallSeasonEnd/BtnOk");
        player.WaitFor("Frost Fair");
        player.Picture("season_start");
        player.Click("UIHallSeasonStart/BtnOk");
        ReadAllUntil("rootNormal/buttonClick");
        Assert.Equal("Frost Fair", player.Read("CityPassportBtn/textName"));
        player.ClickUntil("Season 2", shown: "UIHallSeason");
        player.Picture("season_new");
        player.CheckTexts();
        player.Close();

        // Other news may come first.
        void ReadAllUntil(string shown) => player.Until(() =>
        {
            foreach (var end in (string[])["UIHallActNotice/btnClosed", "UIPopupAward/btnOk"])
                if (player.Look(end) is [{ IsFree: true } place, ..])
                    player.ClickAt(place);
            return player.Sees(shown);
        }, shown);
    }
}
