/*
 * Opens event windows by name on data that is made up here. Open and Return first call Fill, then
 * show a page. Fill reads the activity tables, makes their groups current, builds a login with
 * progress from StateOf and RecordOf, and passes it all to ActivityManager. The data therefore
 * ends up in shared singletons, and has to be there before a window looks for its activity.
 */
using Google.Protobuf;

namespace Mirevo.Client.Economy;

/// <summary>Events without a server: all that the tables have, half done.</summary>
sealed class EventSamples : WindowSamples
{
    const int SecondsOfDay = 24 * 60 * 60;

    /// <summary>
    /// Keys are the name of a window, with a dot and a variant where it has several samples.
    /// Reading this builds a new dictionary; nothing is filled or opened until an action is called.
    /// </summary>
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHallActivity)] = () => Open(AttachTab.UIHallNewPlayer),
        ["UIHallActivity.Ahead"] = () =>
        {
            Open(AttachTab.UIHallNewPlayer);
            // The tabs are searched in the window that Open has just shown, so the order matters.
            // Without an active tab nothing is clicked.
            UIHallActivity.Instance.Node.GetAllBelow<UINewPlayerDayBtn>().LastOrDefault(static tab => tab.Node.ActiveInTree)
                ?.OnClickWeekBtn();
        },
        ["UIHallActivity.Community"] = () =>
        {
            SelfPlayerInfo.WeMatchInfo.GlobalServerRound = 814_203;
            Open(AttachTab.UIHallAllFight);
        },
        ["UIHallActivity.Market"] = () => Open(AttachTab.UIHallItemExchange),
        ["UIHallActivity.Bonus"] = () => Open(AttachTab.UIHallLimitTimeBuff),
        ["UIHallActivity.Ranks"] = () => Open(AttachTab.UILimitTimeProtectDan),
        ["UIHallActivity.Spending"] = () => Open(AttachTab.UIHallAccumulativeCost),
        ["UIHallActivity.Recruit"] = () => Open(AttachTab.UIHallFriendsRecruit),
        ["UIHallActivity.Postcard"] = () => Open(AttachTab.UIHallPhotoShare),
        ["UIHallActivity.Survey"] = () =>
        {
            Open(AttachTab.UIHallQuestionnaire);
            UIHallActivity.Instance.Node.GetBelow<UIHallQuestionnaire>()?.OnConfirm();
        },
        ["UIHallActivity.FirstPay"] = () => Open(AttachTab.UIHallFirstPay),
        ["UIHallActivity.GroupBuy"] = () => Open(AttachTab.UIHallGroupBuy),
        ["UIHallActivity.Web"] = () => Open(AttachTab.UIHallActivityH5LinksOverseas),
        ["UIHallActivity.Creators"] = () => Open(AttachTab.UIHallSharingCode),
        ["UIHallActivity.TopUp"] = () => Open(AttachTab.UIHallAccumulativePay),
        ["UIHallActivity.Sale"] = () =>
        {
            Open(AttachTab.UIHallTimeLimitedShop);
            Sell();
            // The page is already open when Sell adds the offers, so it has to be told to show
            // them.
            ActivityManager.Instance.UpdateDataChgDlg();
        },
        ["UIHallActivity.News"] = () => Open(AttachTab.UIHallPhotoShareNews),
        ["UIHallActivity.Knight"] = () => Open(AttachTab.UIHallFirstCharge),
        ["UIHallActivity.Friends"] = () => Open(AttachTab.UIHallFriendIngme),
        ["UIHallActivity.Star"] = () => Open(AttachTab.UIHallRealationshipStar),
        ["UIHallActivity.Site"] = () => Open(AttachTab.UIHallActivityH5),
        ["UIHallActivity.Data"] = () => Open(AttachTab.UIHallTrafficSteering),
        ["UIHallActivity.Bargain"] = () => Open(AttachTab.UIHallPelnoCyberWeek),
        ["UIHallActivity.YearEnd"] = () => Open(AttachTab.UIHallPelnoYearEnd),
        ["UIHallActivity.Partner"] = () => Open(AttachTab.UIHallActivityTP),
        ["UIHallCharge.FirstPay"] = static () =>
        {
            Fill();
            UIHallCharge.ShowUI(null);
        },
        [nameof(UIHallLuckyBag)] = static () => UIHallLuckyBag.ShowPopup(),
        [nameof(UIHallActivityBackflow)] = () => Return(AttachTab.UIHallReturn),
        ["UIHallActivityBackflow.Shop"] = () => Return(AttachTab.UIHallBackflowShop),
        ["UIHallActivityBackflow.News"] = () => Return(AttachTab.UIHallBackflowBigInterface),
        ["UIHallActivityBackflow.Tasks"] = () => Return(AttachTab.UIHallBackflowNewPlayer),
        ["UIHallActivityBackflow.Market"] = () => Return(AttachTab.UIHallBackflowItemExchange),
        [nameof(UIPopupInvitedFriends)] = static () => UIPopupInvitedFriends.Show([new() { nickName = "Pim" }, new() { nickName = "Mara" }]),
        [nameof(UIHallActivityFollow)] = static () => UIHallActivityFollow.OpenUI(),
        [nameof(UIPopupFiendsRecruit)] = () => { Fill(); UIPopupFiendsRecruit.ShowUI(Get<CFriendsRecruit>(), isSucceed: true); },
        [nameof(UIPopupFiendsRecruitTask)] = () => { Fill(); UIPopupFiendsRecruitTask.ShowUI(Get<CFriendsRecruit>(), isRecruit: true); },
        [nameof(UIHallSignIn)] = () => { Fill(); UIHallSignIn.OpenUI(); },
        [nameof(UIPopupFaceLocalTexture)] = static () =>
        {
            Fill();
            // The first activity is borrowed to carry a picture. It needs a row, since the picture
            // is set there, and Fill must have run or there may be no activity to take.
            var greeting = ActivityManager.Instance.GetAllFromAT(0)[0];
            (greeting.Ref!.PicOpen, greeting.Ref.PicName) = (true, SeasonTheme.Picture(2));
            ActivityManager.Instance.LoginPicOpenATs.Add(greeting);
            UIPopupFaceLocalTexture.ShowPopup();
        },
        [nameof(UIPopupPunishment)] = () => { Fill(); UIPopupPunishment.ShowPopup(); },
    };

    static void Open(uint page)
    {
        Fill();
        UIHallActivity.ShowUI(page);
    }

    static void Return(uint page)
    {
        Fill();
        UIHallActivityBackflow.ShowUI(page);
    }

    /// <summary>
    /// Call it after Fill: First throws if no activity of this class exists.
    /// </summary>
    static T Get<T>() where T : CActivity => ActivityManager.Instance.GetAllFromAT(0).OfType<T>().First();

    internal static void Fill()
    {
        var now = Util.GetSvrUtcTime();
        // A lookup gives an empty sequence for a group without tasks, so the query below needs no
        // check for one.
        var tasks = new PbResListHolder<ActivityInfo, ActivityData>("Config/resbin/activityinfo.bin").Datas.ToLookup(row => row.GroupId);
        // Rows are cloned because their flags and times are overwritten. ToArray keeps one set of
        // clones for the login, the manager and the times below; a lazy query would make new ones
        // on each pass.
        var groups = new PbResListHolder<ActivityGroupInfo, ActivityGroupData>("Config/resbin/activitygroupinfo.bin").Datas.Select(row =>
        {
            var group = new ActivityGroup { Group = row.Clone(), Activities = { tasks[row.Id] } };
            (group.Group.Open, group.Group.Zone) = (true, "0");
            // Being shown and running coincide, from one day ago to five days ahead, so CActivity
            // finds both periods current whatever dates the table has.
            group.Group.BeginShowTime = group.Group.BeginTime = TimeText(now - SecondsOfDay);
            group.Group.EndShowTime = group.Group.EndTime = TimeText(now + 5 * SecondsOfDay);
            return group;
        }).ToArray();
        // The sharing times span practically everything, which keeps CSharingCode.OpenUI true. The
        // sign-in list has award day 3 signed yesterday, so day 4 is today's. The punishment has
        // 5400 seconds left, an hour and a half.
        var login = new CSRspLogin
        {
            Activity = new() { Questionnaires = { 1 } },
            Extra = new() { SharingBeginTime = 1, SharingEndTime = long.MaxValue },
            SignData = new CSDTSignData { TodayAwardDay = 4, ShareCount = 8, ShareAward = { 3 },
                SignList = { new Sign { Day = (uint)(now - SecondsOfDay), AwardDay = 3 } } },
            Punishment =
            {
                new CSDTPunishment
                {
                    Id = 1, ExecuteDeadline = now + 5400, Types_ = { PUNISHMENTTYPE.ForbidPlayGame },
                    Triggers = { PUNISHMENTBEHAVIOR.GiveUpAhead },
                },
            },
        };
        foreach (var group in groups)
            login.Activity.Groups[group.Group.Id] = StateOf(group, now);
        // Groups go before the login, because CActivity.OnProto finds its progress by the number
        // of its row and needs that row first.
        ActivityManager.Instance.NtfActivityGroupsChanged(groups, all: true);
        ActivityManager.Instance.RspLogin(new CSRspBody { Login = login });
        // These times end in two days, sooner than the five days in the rows, and are sent for all
        // groups whatever their type.
        var (begin, end) = ((uint)(now - SecondsOfDay), (uint)(now + 2 * SecondsOfDay));
        var times = groups.Select(group => new CSDTBuffAct
        {
            GroupId = group.Group.Id, ActStatus = BUFFACTSTATUS.Start, ShowTime = begin, StartTime = begin, BuffStartTime = begin,
            EndTime = end, BuffEndTime = end, EndShowTime = end,
        });
        ActivityManager.Instance.TellTimes(new CSNtfBuffAct { BuffActs = { times } });
    }

    /// <summary>Looks that cost less, and boxes for real money.</summary>
    static void Sell()
    {
        const uint Tab = 50, Candy = 1000, Charge = 601;
        uint[] sold = [10074, 13005, 10516, 12013, 3287];
        Util.OperateCD.IsOperate($"MallTabId{Tab}", 0); // nobody would answer
        // Sort falls with the position, from 5 for the first id to 1 for the last. The last id is
        // the exception: it has a charge number and a limit of 2 but an empty price list, while
        // the others cost 1200 of the item Candy.
        new MallTabFiller(BagDataMgr.Instance.Offers, Tab, isOfMall: false).Fill(sold.Select((id, i) => new CSDTMallGoodsData
        {
            BuyCount = 1,
            MallGoods = new()
            {
                Id = id, MallTabId = Tab, Sort = (uint)(sold.Length - i), ShowBeginTime = 1, OnSaleBeginTime = 1, RepeatedBuy = true,
                Contents = { new Award { Id = id, Count = 1 } }, SellCountLimit = id == sold[^1] ? 2u : 0,
                ChargePrivatePara = id == sold[^1] ? Charge : 0,
                Consumes = { id == sold[^1] ? [] : [new Consume { Id = Candy, Count = 1200, Para = { 840 } }] },
            },
        }));
    }

    static CSDTActivityGroup StateOf(ActivityGroup group, long now)
    {
        // Three login days fit a beginning two days ago, counting today, and match the tasks
        // unlocked below, those of days before 4.
        var state = new CSDTActivityGroup { BeginTime = now - 2 * SecondsOfDay, LoginDays = 3,
            Record = new() { Params = RecordOf(group.Group, now) } };
        if (group.Group.Type == ACTIVITYTYPE.ActivityGroupBuy)
            (state.Record.Process[31], state.Record.Reward[31], state.Record.Process[32]) = (1, 1, 1); // one waits to be collected
        // Progress is 0, 4 or 8 by the remainder of the id: 7 gives 4, while 8 and 11 give 8. Of
        // these only 8 is collected, as 8 % 6 is 2. An id collected this way has progress 8, so a
        // collected task never shows less progress than an open one.
        foreach (var task in group.Activities)
            state.Activities[task.Id] =
                new CSDTActivityDetail { Id = task.Id, Unlock = task.Day < 4, Progress = task.Id % 3 * 4, GetAward = task.Id % 6 == 2 };
        return state;
    }

    /// <summary>
    /// Some types keep their progress as JSON text in bytes; the others get none. In the first text
    /// doubled braces insert a value and single ones are literal, so a RepeatType of 2 ends it with
    /// "rtninv":2}. Its rtntick equals the BeginTime in StateOf.
    /// </summary>
    static ByteString RecordOf(ActivityGroupData group, long now) => ByteString.CopyFromUtf8(group.Type switch
    {
        ACTIVITYTYPE.ActivityReturn => $$"""{"rtntick":{{now - 2 * SecondsOfDay}},"rtninv":{{group.RepeatType}}}""",
        ACTIVITYTYPE.ActivityGroupBuy => """{"Process":{"501":640,"502":12},"Reward":{"501":{"Rewards":{"0":1}}}}""",
        ACTIVITYTYPE.ActivityRecruit =>
            """
            {"Inviter":"","Players":{"10001":{"Status":0},"10002":{"Status":1},"10003":{"Status":2,"BattleCount":7},
            "10004":{},"10005":{},"10006":{"Status":3},"10007":{},"10008":{}}}
            """,
        _ => "",
    });

    /// <summary>
    /// Rows hold times as text, which CActivity.Ref gives to Period.Read, so the pattern must stay
    /// one that it can read.
    /// </summary>
    static string TimeText(long time) => Util.GetTimeFormat(time, "yyyy-MM-dd HH:mm:ss");
}
