using Msg;

namespace Mirevo.PlayTests;

public class PassTests
{
    const uint Candy = 1000, FirstMatchOfTheDay = 1;

    /// <summary>Levels give what stands on the road, tasks give stars, stars give levels, and the coins from the road buy in the pass's own shop.</summary>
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

        player.Click("Weekly tasks");
        player.Click("Collect");
        player.Until(() => player.Read("PassportDataView/lvText") == "12", "the next level");
        player.Picture("pass_tasks");
        player.Click("Pass shop");
        player.Click("UIHallBPShopView/BtnBuy");
        player.Click("UIPopupPassportExchange/NumText");
        player.Click("UIPopupAward/btnOk");
        player.Until(() => player.Read("PassportCoinText") == "20", "half of the coins");
        player.Picture("pass_shop");
        player.Click("UIHallBattlePassport/CloseBtn");

        player.ClickUntil("Season 7", shown: "UIHallSeason");
        player.Click("Seasons");
        player.Click("uISeasonPanel/btn");
        player.WaitFor("Average place");
        player.Picture("seasons");
        player.Close();
    }
}
