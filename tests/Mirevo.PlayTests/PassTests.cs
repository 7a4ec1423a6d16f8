/*
 * Covers the battle pass and its seasons: awards on the road, tasks, the pass shop, bought levels,
 * the paid pass and the change of a season. Most states would take weeks to reach, so the tests
 * write them into the save and then look at what the game makes of them. With a server apart, the
 * player is closed before such a change and restarted after it. OpenPass goes through the
 * introduction of a first visit; later visits open the pass directly.
 */
using Mirevo.Client.Framework;
using Msg;

namespace Mirevo.PlayTests;

public class PassTests
{
    /// <summary>
    /// Ids in the save: candy and the card are items, the first match is one of the daily tasks.
    /// </summary>
    const uint Candy = 1000, FirstMatchOfTheDay = 1, TaskCard = 3002;
    /// <summary>
    /// The name must be the one in the resources' list, as the file is both read and replaced by
    /// it.
    /// </summary>
    const string Settings = "Config/global/GlobalConfig.bin";

    /// <summary>
    /// Levels give what stands on the road, tasks give stars, stars give levels, and the coins from the road buy in the pass's own shop.
    /// </summary>
    [Fact]
    public void TheRoadGivesWhatItPromises()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        // The save is set so that each step below has something to do: 900 stars are close to the
        // next level, the daily task is finished but not collected, and one card is in the bag.
        // Candy starts at zero, so that what is counted later comes from the road alone.
        player.ChangeSave(save =>
        {
            (save.Passport.Level, save.Passport.Star) = (11, 900);
            save.Passport.DailyRefreshTasks.Add(new CSDTPassportTask { Id = FirstMatchOfTheDay, Progress = 1 });
            save.Items.Single(item => item.Id == Candy).Count = 0;
            save.Items.Add(new CSDTItem { Id = TaskCard, Count = 1 });
        });
        OpenPass(player);
        player.Click("UIPopupAward/btnOk");
        // Opening the pass pays for the levels reached so far. Nine of the eleven give candy, 630
        // in all.
        player.Until(() => player.Read("UIToolBar/textCandyCount") == "630", "the candy of nine levels");
        player.Picture("pass_road");
        player.CheckTexts();

        player.Click("Weekly tasks");
        player.Click("GrayDailyAward");
        // A level takes 1,000 stars. The daily task brings 200, so 900 becomes level 12 with 100
        // left over.
        player.Until(() => player.Read("PassportDataView/lvText") == "12", "the next level");
        player.Picture("pass_tasks");
        player.CheckTexts();
        player.Click("Use card");
        player.Click("UIPopupTaskCard/BtnOk");
        player.Click("UIPopupDialog/Btn1");
        player.Click("Collect");
        // The text stood at 100/1,000 after the daily task, so a change means that the second task
        // has paid as well.
        player.Until(() => player.Read("starProgressText") != "100/1,000", "the stars of the task that the card has finished");
        // There was one card, and it is used up.
        Assert.False(player.Sees("Use card"));
        player.Click("Pass shop");
        player.Click("UIHallBPShopView/BtnBuy");
        player.Click("UIPopupPassportExchange/NumText");
        player.Click("UIPopupAward/btnOk");
        // 20 coins were spent and as many are left.
        player.Until(() => player.Read("PassportCoinText") == "20", "half of the coins");
        player.Picture("pass_shop");
        player.CheckTexts();
        player.Click("UIHallBattlePassport/CloseBtn");

        player.ClickUntil("ui_season_icon", shown: "UIHallSeason");
        player.Click("Seasons");
        player.Click("uISeasonPanel/btn");
        player.WaitFor("Average place");
        player.Picture("seasons");
        player.CheckTexts();
        player.Close();
    }

    /// <summary>The results show the stars of a match, and the pass has them.</summary>
    [Fact]
    public void AMatchFillsThePass()
    {
        using var server = new ServerApart();
        using var player = new Player(server.Options);
        server.PlayToTheEnd(player);
        player.Click("To the lobby");
        player.WaitFor("Stars/txtBPAdd");
        // Just the digits are kept, without a sign or separators, to compare them with the pass.
        var stars = string.Concat(player.Read("Stars/txtBPAdd").Where(char.IsAsciiDigit));
        player.Picture("pass_after_match");
        // After the restart the stars must come from the save and not from the results on the
        // screen.
        player.Restart();
        OpenPass(player);
        player.Click("UIPopupAward/btnOk");
        // The slash belongs to the comparison: without it, 90 stars would also fit 900/1,000.
        Assert.StartsWith($"{stars}/", player.Read("starProgressText"));
        player.Close();
    }

    /// <summary>A new player's donuts are enough for two levels. Ten cost more than he has, so he is offered others.</summary>
    [Fact]
    public void LevelsAreBoughtForDonuts()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        OpenPass(player);
        player.Click("UIPopupAward/btnOk");
        player.Click("UIHallBPAwardView/BuyLvBtn");
        player.Click("UIBPBuyLVPanel/ConsumeText");
        // The level is paid for with donuts here, and this button agrees to it.
        player.Click("UIPopupCandyTips/BtnSecond");
        player.Until(() => player.Read("PassportDataView/lvText") == "2", "the bought level");
        // One level costs 50 of the 100 donuts, which is why they are enough for two.
        player.Until(() => player.Read("textDonutsCount") == "50", "the rest of the donuts");
        player.Click("UIPopupAward/btnOk");
        player.Click("UIHallBPAwardView/BuyLvBtn");
        player.Click("UIBPBuyLVPanel/btnAddTen");
        player.Picture("pass_levels");
        player.CheckTexts();
        player.Click("UIBPBuyLVPanel/ConsumeText");
        // The 50 donuts left don't pay for ten levels, so the offer of more donuts appears.
        player.WaitFor("UIPopupFastCharge");
        player.Picture("pass_short");
        player.CheckTexts();
        // The purchase that couldn't be paid must not have raised the level.
        Assert.Equal("2", player.Read("TxtCurLv"));
        player.Close();
    }

    /// <summary>
    /// Where passes are sold: a great level shows what a paid one would add; a short purse loses nothing, a full one gets all that the card
    /// has promised.
    /// </summary>
    [Fact]
    public void APaidPassIsBoughtForCandy()
    {
        using var resources = new NewResources();
        // The same call with the same step both unscrambles the file and scrambles it again below.
        var settings = Utility.XorCrypt(NewResources.Packaged(Settings), Utility.ScramblerStep)!;
        // Puts a new first member into the JSON object: {"A":1} becomes
        // {"BattlePassport":{"SellsPass":true},"A":1}. Whatever stands before the first brace is
        // dropped. The comma at the end of the inserted piece needs another member after it.
        byte[] selling = [.. """{"BattlePassport":{"SellsPass":true},"""u8, .. settings.AsSpan(settings.IndexOf((byte)'{') + 1)];
        // This also renews the file's hash and length in the list. It is done before the server
        // and the player start with these resources.
        resources.Change(Settings, Utility.XorCrypt(selling, Utility.ScramblerStep)!);
        using var server = new ServerApart(resources);
        using var player = new Player(server.Options);
        player.EnterLobby();
        player.Close();
        server.Change(save =>
        {
            save.Passport.Level = 20;
            // Levels 1 to 19 count as collected, so level 20 is the one whose award is still to
            // come.
            save.Passport.LevelAwards.Add(Enumerable.Range(1, 19).Select(level => (uint)level));
            save.Items.Single(item => item.Id == Candy).Count = 2999;
        });
        player.Restart();
        OpenPass(player);
        player.WaitFor("A great level!");
        player.Picture("pass_great");
        player.CheckTexts();
        player.Click("UIPopupPassportLvAward/BtnOk");
        player.Picture("pass_locked");
        player.CheckTexts();
        player.Click("BtnUnlock");
        player.Click("UIBuyPassport/BtnLeft");
        player.Picture("pass_offers");
        player.CheckTexts();
        player.Click("UIPassportAdvance/BtnBuy");
        player.Picture("pass_better");
        player.CheckTexts();
        player.Click("Keep my choice");
        // With 2,999 candy the purchase is refused, and the next line makes sure that nothing was
        // taken.
        player.WaitFor("Not enough candy");
        Assert.Equal("2,999", player.Read("textCandyCount"));
        player.Close();

        // The price lies between 3,000 and 3,010: one candy less than 3,000 was too little, and
        // this is enough.
        server.Change(save => save.Items.Single(item => item.Id == Candy).Count = 3010);
        player.Restart();
        // The introduction was seen in the run before, so OpenPass would wait here for a window
        // that doesn't come.
        player.ClickUntil("CityPassportBtn", shown: "UIHallBattlePassport");
        player.Click("BtnUnlock");
        player.Click("UIBuyPassport/BtnLeft");
        player.Click("UIPassportAdvance/BtnBuy");
        player.Click("Keep my choice");
        player.WaitFor("UIPopupCandyTips/BtnSecond");
        player.Picture("pass_price");
        player.Click("UIPopupCandyTips/BtnSecond");
        player.WaitFor("UIBuySucceedPopup/UpPassportBtn");
        player.Picture("pass_bought");
        player.Click("UIBuySucceedPopup/UpPassportBtn");
        player.Click("AwardFullScreenShowPanel/btnGo"); // the avatar of level 20
        player.WaitFor("UIPopupAward/btnOk");
        player.Picture("pass_unlocked");
        player.Click("UIPopupAward/btnOk");
        // At most 10 candy are left after paying, so nearly all of the 970 comes from the levels
        // that the paid pass has opened.
        player.Until(() => player.Read("textCandyCount") == "970", "the candy of sixteen levels");
        player.Picture("pass_paid");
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
        // The player is put into the first season with a rank but without a pass. The server's
        // clock starts forty seconds before midnight, which leaves time to restart and be in the
        // lobby when the season ends.
        server.Change(save =>
        {
            (save.Season, save.Passport) = (new CSDTSeason { CurRankSeason = 1 }, null);
            (save.Stat.MMR, save.Stat.TMMR) = (820, 300);
            // The map is emptied first, as adding a key that it already has would throw.
            save.Stat.SeasonInfo.Clear();
            save.Stat.SeasonInfo.Add(1, new CSDTRankSeasonInfo { Id = 1, MaxMMR = 960, MaxTMMR = 400 });
        }, new DateTime(2026, 2, 22, 23, 59, 20));
        player.Restart();
        ReadAllUntil("The season has ended");
        player.Picture("season_end");
        player.Click("UIHallSeasonEnd/getAwardBtn");
        player.Click("UIPopupAward/btnOk");
        player.Click("To the new season");
        player.Click("UIHallSeasonEnd/BtnOk");
        player.WaitFor("Frost Fair");
        player.Picture("season_start");
        player.Click("UIHallSeasonStart/BtnOk");
        ReadAllUntil("rootNormal/buttonClick");
        // The button in the lobby must bear the new season's name, too.
        Assert.Equal("Frost Fair", player.Read("CityPassportBtn/textName"));
        player.ClickUntil("Season 2", shown: "UIHallSeason");
        player.Picture("season_new");
        player.CheckTexts();
        player.Close();

        // Other news may come first.
        void ReadAllUntil(string shown) => player.Until(() =>
        {
            // Each pass closes whichever of the two windows is there, then looks for the awaited
            // text. If nothing is found, or the first place found isn't free, nothing is clicked
            // and the next pass looks again.
            foreach (var end in (string[])["UIHallActNotice/btnClosed", "UIPopupAward/btnOk"])
                if (player.Look(end) is [{ IsFree: true } place, ..])
                    player.ClickAt(place);
            return player.Sees(shown);
        }, shown);
    }

    /// <summary>At the first visit, the pass introduces itself.</summary>
    static void OpenPass(Player player)
    {
        // Works once for each save, because the clicks after this one need the introduction to
        // appear.
        player.ClickUntil("CityPassportBtn", shown: "UIHallBattlePassport");
        player.Click("UIPopupPassportOpen/BtnNext");
        player.Click("Take a look");
        player.WaitUntilGone("UIPopupPassportOpen");
    }
}
