/*
 * Checks the events of the lobby from the server's rows to the pages that show them. Most tests
 * fill ActivityManager with sample events, change them through Tell as if the server had sent
 * news, run the lobby and then read the windows or the manager. Wait moves the server clock for
 * events that begin or end by time. Later tests need no window: they check sharing, the calendar,
 * progress bars, posters, questionnaires and page addresses by their results alone.
 */
using Google.Protobuf;

namespace Mirevo.Client.Tests.Economy;

/// <summary>
/// The tests work on managers that exist only once. Sharing a collection keeps xUnit from running
/// them beside other tests of the same collection.
/// </summary>
[Collection(nameof(Game))]
public sealed class EventTests : IDisposable
{
    /// <summary>
    /// Must be the group id of the event that FirstWeekOfPlayer returns, because progress is sent
    /// to this id and read from that event.
    /// </summary>
    const uint FirstWeek = 1;

    readonly LobbyGame _lobby = new();

    /// <summary>Guests don't have all of them.</summary>
    public EventTests() => PlatformBridge.Instance.CurrentChannelId = (int)CHANELTYPE.Sv;

    static ActivityManager Manager => ActivityManager.Instance;

    public void Dispose() => _lobby.Dispose();

    /// <summary>Rows can come at any time, and make the events anew. What the player has done stays.</summary>
    [Fact]
    public void NewRowsKeepWhatThePlayerHasDone()
    {
        new EventSamples().All[nameof(UIHallActivity)]();
        var before = FirstWeekOfPlayer();
        // The progress arrives on the event that exists now. Each of the two configs after it, a
        // partial and a full one, must carry the 7 over to whatever event the manager holds then,
        // which is why the event is looked up again in the loop.
        Tell(CSMsgID.NtfActivityProgress, new CSNtfBody { ActivityProgress = new() { GroupId = FirstWeek, Id = 5, Progress = 7 } });
        Assert.Equal(7, before.GetTask(5)!.CurProg);
        foreach (var all in (bool[])[false, true])
        {
            Tell(CSMsgID.NtfActivityConfig, new CSNtfBody { ActivityConfig = new() { All = all, Groups = { Rows(before) } } });
            Assert.Equal(7, FirstWeekOfPlayer().GetTask(5)!.CurProg);
        }
        // The old object has really been replaced. Without this check the progress could have
        // survived just because nothing was rebuilt.
        Assert.True(before.disposed);
        _lobby.Run(1);
        Assert.Empty(_lobby.Content.Complaints);
    }

    /// <summary>
    /// Compares the text of the remaining time before and after a leap of three seconds. It has to
    /// be an event whose text goes down to seconds, since coarser units could read the same both
    /// times.
    /// </summary>
    [Fact]
    public void SomeEventsCountSeconds()
    {
        new EventSamples().All["UIHallActivity.Spending"]();
        _lobby.Run(1);
        var shown = UIHallActivity.Instance.Remain.Content;
        Wait(3);
        Assert.NotEqual(shown, UIHallActivity.Instance.Remain.Content);
    }

    /// <summary>Whatever is wrong with a row, the others work.</summary>
    [Fact]
    public void OddRowsStayAlone()
    {
        new EventSamples().All[nameof(UIHallActivity)]();
        var good = Rows(FirstWeekOfPlayer());
        // Builds a row that differs from a common base in a single point, so that each odd row
        // tests one kind of mistake.
        ActivityGroup Odd(Action<ActivityGroupData> change)
        {
            var odd = new ActivityGroup { Group = new() { Id = 900, Type = ACTIVITYTYPE.ActivityLimitTimeMall, Open = true,
                Zone = "0", PageType = 1 } };
            change(odd.Group);
            return odd;
        }
        Tell(CSMsgID.NtfActivityConfig, new CSNtfBody
        {
            ActivityConfig = new()
            {
                All = true,
                Groups = { new ActivityGroup(), Odd(row => row.BeginShowTime = "2026-13-45"), Odd(row => row.Type = (ACTIVITYTYPE)77),
                    Odd(row => row.Zone = ""), Odd(row => row.Open = false), good, good },
            },
        });
        Assert.Equal(FirstWeek, Assert.Single(Manager.GetPageActivity(ActivityKind.WELFARE)).GroupId);
        // One of the two ids belongs to no event. It must not keep the other from being removed.
        Tell(CSMsgID.NtfRemoveActivity, new CSNtfBody { RemoveActivity = new() { GroupId = { FirstWeek, 12345 } } });
        Assert.Empty(Manager.GetPageActivity(ActivityKind.WELFARE));
    }

    /// <summary>Tasks without conditions, texts or awards, and records that make no sense, are shown as well as they can be.</summary>
    [Theory]
    [InlineData("""{"Reward":5,"Process":[1],"Players":{"10001":7},"Inviter":{},"rtntick":99999999999999999,"rtninv":-1}""")]
    [InlineData("""{"Reward":{"1":3},"Process":{"1":{}},"rtntick":"12""")]
    [InlineData("[]")]
    public void PagesBearOddRows(string record)
    {
        new EventSamples().All[nameof(UIHallActivity)]();
        // The rows are taken from the sample events before the new config replaces them, and are
        // then spoiled in place.
        List<ActivityGroup> rows = [.. Manager.GetAllFromAT(0).Where(activity => activity.Ref != null).Select(Rows)];
        var odd = new CSDTActivity();
        foreach (var group in rows)
        {
            // Tasks with an even id lose their condition altogether; the others keep its type but
            // none of its parameters. The unit is 0 for both.
            foreach (var task in group.Activities)
                (task.Cond, task.Unit, task.Desc) =
                    (task.Id % 2 == 0 ? null : new Cond { Type = task.Cond!.Type }, 0, "Event_Task_Matches");
            // Each event gets the same record, whatever its type. The records are an object with
            // values of the wrong kind or size, one that breaks off within a string, and a list
            // where an object is expected.
            odd.Groups[group.Group.Id] = new() { BeginTime = Util.GetSvrUtcTime() - 60,
                Record = new() { Params = ByteString.CopyFromUtf8(record) }, Activities = { [777] = new() } };
        }
        // The config must come first: it makes the events from the odd rows, and the new day then
        // gives them their odd state.
        Tell(CSMsgID.NtfActivityConfig, new CSNtfBody { ActivityConfig = new() { All = true, Groups = { rows } } });
        Tell(CSMsgID.NtfPassDay, new CSNtfBody { PassDay = new() { Activity = odd } });
        _lobby.Content.Complaints.Clear(); // records that can't be read are named
        foreach (var activity in Manager.GetPageActivity(ActivityKind.WELFARE))
        {
            UIHallActivity.ShowUI(activity.AttachType);
            _lobby.Run(.2f);
        }
        Assert.Empty(_lobby.Content.Complaints);
    }

    /// <summary>The server's news can overtake its reply to the login, and come after a logout.</summary>
    [Fact]
    public void NewsWithoutALoginChangesNothing()
    {
        // The three managers whose news is sent below are logged out first, so each message meets
        // a manager without data.
        Manager.Logout();
        BattlePassportMgr.Instance.Logout();
        SeasonMgr.Instance.Logout();
        // One body has the parts for all the messages below. Tell merges it into a new message
        // each time, so only the id differs.
        var news = new CSNtfBody
        {
            ActivityProgress = new(), ActivityTaskUnlock = new(), ActivityConfig = new(), BuffAct = new(),
            PassDay = new() { Activity = new() }, PassWeek = new(), RemoveActivity = new(), PassportClose = new(),
            UpgradeBattleStage = new() { Level = 3 }, PassportTaskProgress = new() { Id = 1 }, RankSeasonEval = new(),
            SeasonTaskProgress = new(),
        };
        foreach (var id in (CSMsgID[])[CSMsgID.NtfActivityProgress, CSMsgID.NtfActivitytaskUnlock, CSMsgID.NtfActivityConfig,
            CSMsgID.NtfBuffAct, CSMsgID.NtfPassDay, CSMsgID.NtfPassWeek, CSMsgID.NtfRemoveActivity, CSMsgID.NtfPassportClose,
            CSMsgID.NtfUpgradeBattleStage, CSMsgID.NtfPassportTaskProgress, CSMsgID.NtfRankseasonEval, CSMsgID.NtfSeasonTaskProgress])
            Tell(id, news);
        _lobby.Run(1);
        Assert.Empty(_lobby.Content.Complaints);
    }

    /// <summary>Every page can be turned to and drawn, twice.</summary>
    [Fact]
    public void AllPagesOpen()
    {
        new EventSamples().All[nameof(UIHallActivity)]();
        // The first window is destroyed before the second one is opened, so that the pages of the
        // two kinds are turned apart from each other.
        TurnPages<UIHallActivity>(ActivityKind.WELFARE, UIHallActivity.ShowUI);
        UIHallActivity.DestroyInstance();
        TurnPages<UIHallActivityBackflow>(ActivityKind.BACKFLOW, UIHallActivityBackflow.ShowUI);
        Assert.Empty(_lobby.Content.Complaints);
    }

    /// <summary>A link also turns the page of the open window. Whoever comes back finds the page that he has left.</summary>
    [Fact]
    public void LinksAreFollowedOnce()
    {
        EventSamples.Fill();
        // The pages must differ in their AttachType, or turning from one to the next would change
        // nothing. Two are reached by links and the third by its tab.
        var pages = Manager.GetPageActivity(ActivityKind.WELFARE).FindAll(static each => AttachPages.Exists(each.AttachType))
            .DistinctBy(static each => each.AttachType).Take(3).ToArray();
        foreach (var page in pages[..2])
        {
            UIHallActivity.OpenUI(page.AttachType);
            _lobby.Run(1);
            Assert.Equal(page.Name, UIHallActivity.Instance.Title.Content);
        }
        // The last page is chosen by hand and not by a link. After the way to the charge state and
        // back the window must show this one, and not pages[1], to which the last link led.
        UIHallActivity.Instance.Node.GetAllBelow<UIActivityButton>().First(tab => tab.Activity == pages[2]).Click();
        HallChargeState.Enter();
        _lobby.Run(1);
        HallChargeState.GoBack();
        _lobby.Run(1);
        Assert.Equal(pages[2].Name, UIHallActivity.Instance.Title.Content);
    }

    /// <summary>A link into the window leaves the red point on its first page.</summary>
    [Fact]
    public void OnlyThePageThatWasOpenedHasBeenSeen()
    {
        EventSamples.Fill();
        var unseen = Manager.GetPageActivity(ActivityKind.WELFARE)
            .FindAll(static each => each.IsUnseen && AttachPages.Exists(each.AttachType));
        // Order 0 gives this event the part of the first page. The link goes to the next one, so
        // only that one may lose its mark.
        unseen[0].Ref!.OrderID = 0;
        UIHallActivity.ShowUI(unseen[1].AttachType);
        _lobby.Run(1);
        Assert.Equal((true, false), (unseen[0].IsUnseen, unseen[1].IsUnseen));
    }

    /// <summary>The clock ends them, also without a word of the server. After the last one the player is told once.</summary>
    [Fact]
    public void EndedEventsLeaveTheWindow()
    {
        new EventSamples().All[nameof(UIHallActivity)]();
        ActivityGroup[] rows = [.. Manager.GetPageActivity(ActivityKind.WELFARE).Where(each => each is LinkActivity).Select(Rows).Take(2)];
        // The first event ends in 30 seconds and the second in 70. After one leap of 40 seconds
        // one tab is left, and after two, at 80, none.
        for (var i = 0; i < rows.Length; i++)
            rows[i].Group.EndShowTime = Util.GetTimeFormat(Util.GetSvrUtcTime() + 30 + i * 40, "yyyy-MM-dd HH:mm:ss");
        Tell(CSMsgID.NtfActivityConfig, new CSNtfBody { ActivityConfig = new() { All = true, Groups = { rows } } });
        _lobby.Run(1);
        Assert.Equal(2, Tabs());
        Wait(40);
        // An ended event alone brings no dialog as long as another one is left.
        Assert.Equal((1, false), (Tabs(), UIPopupDialog.HasInstance));
        Wait(40);
        Assert.True(UIPopupDialog.HasInstance);
        UIPopupDialog.DestroyInstance();
        // The dialog was closed by hand. Another leap with the window still empty must not bring
        // it back.
        Wait(40);
        Assert.False(UIPopupDialog.HasInstance);

        static int Tabs() => UIHallActivity.Instance.Node.GetAllBelow<UIActivityButton>().Count(tab => tab.Node.ActiveSelf);
    }

    /// <summary>The clock alone begins them, also while somebody looks at the page.</summary>
    [Fact]
    public void ABonusBeginsBeforeThePlayersEyes()
    {
        new EventSamples().All["UIHallActivity.Bonus"]();
        // The bonus is a minute away at first, and ends long after the leap of 61 seconds, so only
        // its beginning can change the status.
        var (begin, end) = ((uint)Util.GetSvrUtcTime() + 60, (uint)Util.GetSvrUtcTime() + 999);
        Manager.TellTimes(new()
        {
            BuffActs =
            {
                new CSDTBuffAct
                {
                    GroupId = Manager.GetFromAT(ActivityType.LimitTimeBuff)!.GroupId, ActStatus = BUFFACTSTATUS.Start, ShowTime = 1,
                    StartTime = begin, BuffStartTime = begin, EndTime = end, BuffEndTime = end, EndShowTime = end,
                },
            },
        });
        _lobby.Run(1);
        var status = UIHallActivity.Instance.Node.GetBelow<UIHallLimitTimeBuff>()!.TxtStatus;
        // The same text node is read before and after the leap, so the open page must refresh
        // itself without being opened again.
        Assert.Equal(Localization.GetText("Activity_TimeLimitBuff_Tips_5"), status.Content);
        Wait(61);
        Assert.Equal(Localization.GetText("Activity_TimeLimitBuff_Tips_6"), status.Content);
    }

    /// <summary>An event sells for real money, too. Whoever looks for its goods is led to its page, and not to the mall.</summary>
    [Fact]
    public void TheSaleHasOffersOfItsOwn()
    {
        // The host is asked for the payment channel, so the answer must be set before the samples
        // are filled.
        _lobby.Host.Answers[HostCalls.doGetPayChannelId] = _ => (int)CHANELTYPE.Sv;
        new EventSamples().All["UIHallActivity.Sale"]();
        _lobby.Run(1);
        TimeLimitedShopView[] cells = [.. UIHallActivity.Instance.Node.GetAllBelow<TimeLimitedShopView>()];
        // Four offers have a badge with their discount, and the one without it is the one sold for
        // money, which is looked at next.
        Assert.Equal(["-30%", "-30%", "-30%", "-30%"],
            cells.Where(cell => cell.DiscountBG.ActiveSelf).Select(cell => cell.Discount.Content));
        var forMoney = Assert.Single(cells, cell => !cell.DiscountBG.ActiveSelf);
        Assert.Contains("2.99", forMoney.Node.GetBelow<UIMallMoneyBtn>()!.txtPrice.Content);
        Assert.All(FunctionSkip.DicSkipData[10074], static source => Assert.Equal(nameof(UIHallActivity), source.SkipMainName));
        new MallSamples().All[nameof(UIHallMall)](); // the mall arrives later, and has the same for more
        // After the mall's own offers have arrived, the lookup by goods must still find the
        // event's offer.
        Assert.Equal(2u, BagDataMgr.Instance.GetMallGoodsDataById(10074, mallGoodId: false)!.MallTab);
        Assert.Empty(_lobby.Content.Complaints);
    }

    /// <summary>Where payments are closed, nothing may ask for money.</summary>
    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 0)]
    public void PackagesNeedAShop(bool sells, int expected)
    {
        _lobby.Host.Answers[HostCalls.doGetPayChannelId] = _ => (int)CHANELTYPE.GooglePay;
        var channel = GlobalConfig.Instance.GetChannelConfig();
        // The switch is read while the events are filled: the count is 0 although payments are
        // open again by the time it is taken.
        channel.PayOpen = sells;
        EventSamples.Fill();
        // Set back before the assert, so that a failed count doesn't leave payments closed for the
        // tests that follow.
        channel.PayOpen = true;
        Assert.Equal(expected, Manager.GetPageActivity(ActivityKind.WELFARE)
            .Count(activity => activity is CFirstPay or CAccumulativePay or CGroupBuy or GiftPackage));
    }

    /// <summary>What the server tells meanwhile doesn't turn the page back to the first package.</summary>
    [Fact]
    public void TheChosenPackageStays()
    {
        _lobby.Host.Answers[HostCalls.doGetPayChannelId] = _ => (int)CHANELTYPE.Sv;
        new EventSamples().All["UIHallActivity.GroupBuy"]();
        _lobby.Run(1);
        var page = UIHallActivity.Instance.Node.GetBelow<UIHallGroupBuy>()!;
        PackageTab[] tabs = [.. page.Node.GetAllBelow<PackageTab>().Where(tab => tab.Node.ActiveSelf)];
        // The first two packages have something to tell and the third has not. The first is chosen
        // at the start, and its button shows a price.
        Assert.Equal([true, true, false], tabs.Select(tab => tab.RedNotice.ActiveSelf));
        Assert.Contains("4.99", page.Pack.BuyOrGetText.Content);
        // The second package can be collected, so its button reads differently from the first
        // one's. If the update turned the page back, the price would return and the mark on the
        // tab would move.
        tabs[1].Choose();
        Manager.UpdateDataChgDlg();
        _lobby.Run(1);
        Assert.Equal((Localization.GetText("Common_Get"), true), (page.Pack.BuyOrGetText.Content, tabs[1].Chosen!.ActiveSelf));
    }

    /// <summary>Whoever looks for goods is led to the window that has the page of the event.</summary>
    [Fact]
    public void SourcesOfGoodsHaveTheirPage()
    {
        EventSamples.Fill();
        (string, uint)[] pages = [.. Pages(ActivityKind.WELFARE, nameof(UIHallActivity)),
            .. Pages(ActivityKind.BACKFLOW, nameof(UIHallActivityBackflow))];
        (string, uint)[] sources = [.. FunctionSkip.DicSkipData.Values.SelectMany(static each => each)
            .Where(static source => source.SkipMainName.StartsWith(nameof(UIHallActivity), StringComparison.Ordinal))
            .Select(static source => (source.SkipMainName, source.AttachType)).Distinct()];
        // Makes sure that there is a source for the second window. Without it, the check for
        // sources without a page could pass on too few of them.
        Assert.Contains((nameof(UIHallActivityBackflow), AttachTab.UIHallReturn), sources);
        // A source is a pair of window and page, so a page that exists only in the other window
        // counts as missing.
        Assert.Empty(sources.Except(pages));

        static IEnumerable<(string, uint)> Pages(int kind, string window) =>
            Manager.GetPageActivity(kind).Select(activity => (window, activity.AttachType));
    }

    [Fact]
    public void TasksOfComingDaysAreListedWithoutButtons()
    {
        new EventSamples().All["UIHallActivity.Ahead"]();
        _lobby.Run(1);
        // Rows that are hidden in the tree are left out, as their buttons say nothing about what
        // the player sees.
        TaskRow[] rows = [.. UIHallActivity.Instance.Node.GetAllBelow<TaskRow>().Where(static row => row.Node.ActiveInTree)];
        Assert.StartsWith("Opens in", rows[0].Opens!.Content);
        Assert.All(rows, static row => Assert.False(row.btnGo.ActiveSelf || row.btnGet.ActiveSelf));
    }

    /// <summary>Whoever has taken the only gift isn't told that the event is over.</summary>
    [Fact]
    public void ATakenGiftClosesItsPage()
    {
        new EventSamples().All["UIHallActivity.FirstPay"]();
        _lobby.Run(1);
        var gift = (CFirstPay)Manager.GetFromAT(ActivityType.FirstPay)!;
        // Closes any tip from the opening of the page, so that one found at the end can only come
        // from the change.
        UIPopupTips.DestroyInstance();
        // The gift is marked as taken without a message from the server. UpdateDataChgDlg then
        // tells the window, which has to move on to another event.
        gift.FirstData!.IsGot = true;
        Manager.UpdateDataChgDlg();
        _lobby.Run(1);
        Assert.NotEqual(gift.Name, UIHallActivity.Instance.Title.Content);
        Assert.False(UIPopupTips.HasInstance);
    }

    /// <summary>It can have come while the connection was lost. Once is enough.</summary>
    [Fact]
    public void APenaltyIsToldAtTheNextLogin()
    {
        // Popups at the start would hold back the penalty, so they get up to 60 seconds to end.
        // The limit keeps the loop from running forever.
        for (var second = 0; HallMainState.havePopupShow && second < 60; second++)
            _lobby.Run(1);
        // The same penalty comes with both logins. The first must show it and the second must not,
        // although the popup was destroyed in between.
        foreach (var isNew in (bool[])[true, false])
        {
            LobbyGame.Login(static login => login.Punishment.Add(new CSDTPunishment
            {
                Id = 1, ExecuteDeadline = 4_000_000_000, Types_ = { PUNISHMENTTYPE.ForbidPlayGame },
                Triggers = { PUNISHMENTBEHAVIOR.GiveUpAhead },
            }));
            _lobby.Run(2);
            Assert.Equal(isNew, UIPopupPunishment.HasInstance);
            UIPopupPunishment.DestroyInstance();
        }
    }

    /// <summary>Its turn among the first popups can be over.</summary>
    [Fact]
    public void APenaltyIsToldAfterTheLastOfTheFirstPopups()
    {
        // The notice stays open for 30 seconds, so the penalty arrives when the other first popups
        // have had their time. It must wait for the notice to close and then appear without
        // further news.
        UIHallActNotice.ShowPopup();
        _lobby.Run(30);
        Tell(CSMsgID.NtfNewPunishment, new CSNtfBody
        {
            NewPunishment = new() { Punishment = { new CSDTPunishment
            {
                Id = 1, ExecuteDeadline = 4_000_000_000, Types_ = { PUNISHMENTTYPE.ForbidPlayGame },
                Triggers = { PUNISHMENTBEHAVIOR.GiveUpAhead },
            } } },
        });
        _lobby.Run(1);
        Assert.Equal((true, false), (HallMainState.havePopupShow, UIPopupPunishment.HasInstance));
        UIHallActNotice.DestroyInstance();
        _lobby.Run(1);
        Assert.True(UIPopupPunishment.HasInstance);
    }

    /// <summary>The gifts stand at fixed places, whatever the numbers of buyers are.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(30, .328f)]
    [InlineData(50, .5f)]
    [InlineData(500, 1)]
    public void TheBarOfBuyersLeadsFromGiftToGift(int buyers, float bar) =>
        Assert.Equal(bar, new GrouponTaskInfo(new() { PayNum1 = 10, PayNum2 = 50, PayNum3 = 100 }, new()) { GrouponNumber = buyers }
            .SliderProgress, 3);

    /// <summary>Whoever came back two days ago can take the first gift, and has time until the seventh day ends.</summary>
    [Fact]
    public void GiftsForReturningFollowTheDays()
    {
        new EventSamples().All[nameof(UIHallActivityBackflow)]();
        var activity = (CReturn)Manager.GetFromAT(ActivityType.Return)!;
        // The first two gifts wait to be taken and the other two are still ahead, as the player
        // came back two days ago.
        Assert.Equal([CReturn.GiftState.Waiting, CReturn.GiftState.Waiting, CReturn.GiftState.Ahead, CReturn.GiftState.Ahead],
            activity.Gifts.Select(activity.StateOf));
        // Two days are 172800 seconds. The extra minute allows for the time that the test itself
        // takes. The event begins at midnight, though, so its days are whole days of the calendar
        // and don't start at the hour of the return.
        Assert.InRange(Util.GetSvrUtcTime() - CReturn.firstReturnTick, 2 * 86400, 2 * 86400 + 60);
        Assert.Equal(0, Util.GetSvrDateTime(activity.BeginTime).TimeOfDay.TotalSeconds);
        // On the ninth day of login the time for the gifts is over. The time of return in this
        // record can't be read, and the event must still end and not break.
        var state =
            new CSDTActivityGroup { LoginDays = 9, Record = new() { Params = ByteString.CopyFromUtf8("""{"rtntick":"x","rtninv":14}""") } };
        activity.OnProto(new CSDTActivity { Groups = { [activity.GroupId] = state } });
        Assert.False(activity.IsShow);
    }

    /// <summary>Gifts wait for so many, and the window doesn't ask the server again.</summary>
    [Fact]
    public void SharedCalendarsCount()
    {
        using var signing = new CSignIn();
        signing.Login(new CSRspLogin { SignData = new() { ShareCount = 8 } });
        // The count starts at 8. A calendar that failed and a chess share that worked both leave
        // it there; only the calendar that was shared with success makes it 9.
        foreach (var (kind, result) in ((DailyShareType, RESULT)[])[(DailyShareType.Calendar, RESULT.Fail),
            (DailyShareType.Chess, RESULT.Success), (DailyShareType.Calendar, RESULT.Success)])
        {
            var answer = new CSTcpMsg(CSMsgID.RspShareReward);
            answer.Rsp.ErrCode = result;
            ShareMgr.Instance.RspShareReward(kind, answer);
        }
        Assert.Equal(9u, signing.SignInData!.ShareCount);
    }

    [Fact]
    public void EachWonMatchIsWorthAnAwardOnce()
    {
        // The award is remembered for a match and not as a plain yes or no: after match 7 has been
        // rewarded, match 8 starts without a reward again.
        foreach (var match in (ulong[])[7, 8])
        {
            ShareMgr.SharedMatch = match;
            Assert.False(ShareMgr.IsWinRewarded);
            ShareMgr.Instance.RspShareReward(DailyShareType.Pvptop3, new CSTcpMsg(CSMsgID.RspShareReward));
            Assert.True(ShareMgr.IsWinRewarded);
        }
    }

    /// <summary>Arrows turn the pages, and stop at both ends.</summary>
    [Fact]
    public void ManyNewcomersFillSeveralPages()
    {
        new EventSamples().All["UIHallActivity.Recruit"]();
        _lobby.Run(.5f);
        var news = new CSNtfRecruitInfo { GroupId = Manager.GetAllFromAT(0).OfType<CFriendsRecruit>().First().GroupId, Recruit = new() };
        for (var player = 0; player < 12; player++)
            news.Recruit.Players[$"guest {player}"] = new();
        Tell(CSMsgID.NtfRecruitInfo, new CSNtfBody { RecruitInfo = news });
        _lobby.Run(.5f);
        var page = UIHallActivity.Instance.Node.GetBelow<UIHallFriendsRecruit>()!;
        var seen = new List<int>();
        const int Turns = 5; // more than there are pages
        // There are eleven clicks. Number 0 goes left from the first page, 1 to 5 go right and 6
        // to 10 go left again, so seen has the position after each of them.
        Node[] ways = [page.BtnToLeft, .. Enumerable.Repeat(page.BtnToRight, Turns), .. Enumerable.Repeat(page.BtnToLeft, Turns)];
        foreach (var way in ways)
        {
            _lobby.Content.Click(way);
            _lobby.Run(.5f);
            seen.Add(page.ScrollViewFiller.StartIdx);
        }
        Assert.Equal(0, seen[0]);
        Assert.True(seen[1] > 0 && seen[2] > seen[1]);
        // The fourth and fifth clicks to the right end at the same place, so the last page was
        // reached and held.
        Assert.Equal(seen[Turns - 1], seen[Turns]);
        Assert.Equal(0, seen[^1]);
    }

    /// <summary>
    /// Weeks begin on Sunday and are filled up with days of the neighbouring months. August 2026
    /// needs 6 days before its first and has 31, which makes 37 and so 6 weeks with 42 cells.
    /// February 2026 fills its 4 weeks exactly.
    /// </summary>
    [Theory]
    [InlineData(2026, 2, 28, 4)] // begins on a Sunday
    [InlineData(2026, 8, 31, 6)] // begins on a Saturday
    [InlineData(2026, 1, 31, 5)]
    public void TheCalendarHasWholeWeeks(int year, int month, int days, int weeks)
    {
        var cells = UICalendar.DaysOf(year, month);
        Assert.Equal((7 * weeks, days), (cells.Count, cells.Count(day => day.isCurMonth)));
        Assert.Equal(1, cells.First(day => day.isCurMonth).day);
    }

    /// <summary>
    /// Each stage takes a third of the bar, however far apart the numbers are. With 7 finished, the
    /// first third is full and (7 - 5) / (10 - 5) = 2/5 of the second is, so the fill is 1.4 / 3.
    /// Beyond the last stage it stays at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 1 / 3f)]
    [InlineData(7, (1 + 2 / 5f) / 3)]
    [InlineData(20, 1)]
    [InlineData(25, 1)]
    public void TheBarHasEqualPartsBetweenTheStages(int finished, float fill) =>
        Assert.Equal(fill, NewPlayerPage.FillOf([5, 10, 20], finished), 4);

    /// <summary>
    /// The digits form a ring, and the caller gives the direction. From 8 up to 2 the way is 9, 0,
    /// 1, 2, so 4 steps; down it is 7, 6, 5, 4, 3, 2, so 6.
    /// </summary>
    [Theory]
    [InlineData(8, 2, true, 4)]
    [InlineData(8, 2, false, 6)]
    public void DigitsRollTheShortWay(int from, int to, bool up, int steps) =>
        Assert.Equal(steps, ScoreboardItem.StepsBetween(from, to, up));

    /// <summary>
    /// An entry is a picture, then a window with an optional page after a semicolon, then a text,
    /// parted by colons. The colon within a web address doesn't part anything. The page is null
    /// when none is given, and 0 when it isn't a number.
    /// </summary>
    [Theory]
    [InlineData("a", "a", "", null, "")]
    [InlineData("a:UIHallMall:Text", "a", "UIHallMall", null, "Text")]
    [InlineData("https://b.c/d.png:UIHallActivity;133", "https://b.c/d.png", "UIHallActivity", 133u, "")]
    [InlineData("a:UIHallActivity;x", "a", "UIHallActivity", 0u, "")]
    public void PicturesLeadToWindows(string entry, string picture, string window, uint? page, string text) =>
        Assert.Equal(new Poster(picture, window, page, text), Poster.Read(entry));

    /// <summary>One choice replaces another, unless several are allowed, and then only so many. The first one leads on.</summary>
    [Theory]
    [InlineData(1, 0, "1", 7)]
    [InlineData(2, 2, "1,2", 9)]
    [InlineData(2, 0, "1,2,3", 9)]
    public void AnswersAreCounted(uint kind, uint limit, string answers, uint next)
    {
        QuestionnaireContent Row(uint option, uint jump = 0) =>
            new() { OptionId = option, OptionType = option == 0 ? 0u : 1, QuestionType = kind, MultipleLimit = limit, QuestionJump = jump };
        // The rows come out of order on purpose. Options has them sorted by their id with row 0 in
        // front, so the index used below equals the option id.
        var question = new SurveyQuestion(1, [Row(2, 9), Row(0), Row(1, 7), Row(3)]);
        // Option 2 is answered before option 1. When several are allowed, Answers still lists them
        // by id, but the jump is 9, from the option answered first. With a single choice, option 1
        // replaces it and the jump is 7.
        question.Answer(question.Options[2], "2");
        question.Answer(question.Options[1], "1");
        if (kind != 1)
            Assert.Equal(limit == 0, question.Answer(question.Options[3], "3"));
        // A limit of 2 refuses the third answer and keeps the first two, while a limit of 0 sets
        // no bound.
        Assert.Equal((answers, next), (string.Join(',', question.Answers), question.Jump));
        // An empty answer takes a choice back. When all are taken back, neither an answer nor a
        // jump may be left over.
        question.Options.ToList().ForEach(option => question.Answer(option, ""));
        Assert.Equal((false, 0u), (question.IsAnswered, question.Jump));
    }

    /// <summary>A player's name can't add anything to the address.</summary>
    [Theory]
    [InlineData("https://a.b/c", "https://a.b/c?&roleID=")]
    [InlineData("https://a.b/c?d=1", "https://a.b/c?d=1&&roleID=")]
    [InlineData("", "")]
    public void PagesGetToKnowThePlayer(string page, string begin)
    {
        // The name contains the key of a parameter itself. Splitting at that key must still give
        // two parts, so it stands in the address only once; an empty page gets no parameters and
        // gives one part.
        SelfPlayerInfo.PlayerInfo.UserName = "Odd&roleID=7 Fellow";
        var address = CH5LinksOverseas.PelnoH5Url(page);
        Assert.StartsWith(begin, address);
        Assert.Equal(page == "" ? 1 : 2, address.Split("roleID=").Length);
    }

    /// <summary>
    /// Moves the server clock by the given seconds but runs the lobby for only one. The entry of
    /// the hub's clock is removed so that its next check isn't held back by a delay that the leap
    /// didn't shorten.
    /// </summary>
    void Wait(int seconds)
    {
        Util.SetSvrUtcTime(Util.GetSvrUtcTime() + seconds);
        Util.OperateCD.RemoveOperate("ActivityHubClock"); // which takes no part in the leap
        _lobby.Run(1);
    }

    /// <summary>
    /// Opens each page of a kind through turnTo and checks that the page for that AttachType is the
    /// one shown. The second round turns to pages that have been drawn before.
    /// </summary>
    void TurnPages<T>(int kind, Action<object?> turnTo) where T : UIMenu<T>
    {
        for (var round = 0; round < 2; round++)
            foreach (var activity in Manager.GetPageActivity(kind))
            {
                Assert.True(AttachPages.Exists(activity.AttachType), $"{activity.Name} has no page.");
                turnTo(activity.AttachType);
                _lobby.Run(.5f);
                Assert.Contains(UIMenu<T>.Instance.Node.GetAllBelow<UIAttach>(), page => page.param == activity.AttachType && page.IsShow);
            }
        var tabs = UIMenu<T>.Instance.Node.GetAllBelow<UIActivityButton>();
        // If two tabs had the same position, one would cover the other, so there must be as many
        // places as tabs.
        Assert.Equal(tabs.Count(), tabs.Select(tab => tab.RectNode.AnchoredPosition).Distinct().Count());
    }

    /// <summary>
    /// Looks the event up at each call, because a new config replaces the object. A reference kept
    /// from before would show the old one.
    /// </summary>
    static CNewPlayer FirstWeekOfPlayer() => (CNewPlayer)Manager.GetFromAT(ActivityType.NewPlayer)!;

    /// <summary>
    /// Makes a server's row out of a running event. The group and the tasks are put in without
    /// being copied here, so a test that changes the row may also change the event it came from.
    /// </summary>
    static ActivityGroup Rows(CActivity activity) => new() { Group = activity.Ref, Activities = { activity.datas } };

    /// <summary>
    /// Hands the news to the network as a message that has just arrived. The body is merged into
    /// the message, so the caller can use the same news for several ids.
    /// </summary>
    static void Tell(CSMsgID id, CSNtfBody news)
    {
        var message = new CSTcpMsg(id);
        message.Ntf.MergeFrom(news);
        HallConnector.Instance.Network.Pretend(message);
    }
}
