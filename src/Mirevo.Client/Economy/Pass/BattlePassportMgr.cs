namespace Mirevo.Client.Economy;

/// <summary>
/// The player's battle pass. It has two roads: the free one is open while a pass is running, which <see cref="Period"/> tells; the paid one
/// also needs <see cref="IsValid"/>.
/// </summary>
[AutoCreateSingleton]
public partial class BattlePassportMgr : Singleton<BattlePassportMgr>, IPlayerData
{
    /// <summary>Of bonuses, in which a whole has so many parts.</summary>
    const float Whole = 10_000;

    internal const string LevelSound = "Sound/UI:battlepasslevelup";

    /// <summary>Raised when the whole pass has been replaced.</summary>
    public readonly Signal DataChgDlg = new();

    /// <summary>Raised when stars, levels or tasks have changed.</summary>
    public readonly Signal BPStarChgDlg = new(), BattlePassportChgDlg = new();

    /// <summary>Raised when paid awards have been unlocked.</summary>
    public readonly Signal UnlockStateDlg = new();

    /// <summary>Raised when the running pass has ended.</summary>
    public readonly Signal OnPassportPeriodEnd = new();

    /// <summary>Raised when the lobby has something to show: a new pass, or what an old one still gave.</summary>
    public readonly Signal LobbyNewsDlg = new();

    /// <summary>Raised when another day or week has begun.</summary>
    public readonly Signal PassportPassDayDlg = new(), PassportPassWeekDlg = new();

    /// <summary>What the pass still had for the player when it ended, until the lobby shows it. It is in the bag already.</summary>
    public readonly List<Award> passportLevelAwards = [];

    float _coefficient;
    long _beginTime, _endTime;
    bool _isFirst;

    /// <summary>Number of the running pass; 0 for none.</summary>
    public uint Period { get; private set; }

    /// <summary>From 1.</summary>
    public uint CurWeek { get; private set; }

    /// <summary>Stars earned this week, and the most that matches give.</summary>
    public int WeekStar { get; private set; }

    public uint WeekSraeLimir => CfgDataMgr.Instance.CommonCfgInfo is { } rules && CurWeek > 0
        ? rules.BattleStarWeekBaseLimit + rules.BattleStarWeekReviseLimit * (CurWeek - 1) : 0;

    /// <summary>Share of stars that a paid pass adds.</summary>
    public float Coefficient => _coefficient / Whole;

    public bool IsCoefficient => _coefficient > 0;

    /// <summary>Whether a paid pass can be had: a pass is running, and the game sells it.</summary>
    public bool IsValid => Period != 0 && GlobalConfig.Instance.BattlePassport.SellsPass;

    /// <summary>Donuts among the awards are given as candy.</summary>
    public static bool IsCovertDiamond => SelfPlayerInfo.DiamondCovertMoney;

    public static int PassportCoin => BagDataMgr.Instance.GetGoodsDatas(ITEMTYPE.PassportCoin, false).FirstOrDefault()?.Count ?? 0;

    /// <summary>Whether a new pass waits to be introduced. The answer is yes only once.</summary>
    public bool IsFirst
    {
        get
        {
            var isFirst = _isFirst;
            _isFirst = false;
            return isFirst;
        }
    }

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        When(SelfPlayerInfo.WeekNtfDlg, WeekNtf);
    }

    public void Login(CSRspLogin reply)
    {
        _recommendConfig.url = reply.UlmaraUrl;
        InitByLogin(reply.Passport, seasonStart: false);
    }

    public void Logout()
    {
        Clear();
        passportLevelAwards.Clear();
        (Period, CurLv, CurStarCnt, _isFirst) = (0, 0, 0, false);
        (CurSelectLv, CurSelectIdx, _chosenOffer) = (0, -1, null);
        _recommendConfig = new();
    }

    /// <summary>Replaces everything that is known of the pass.</summary>
    /// <param name="pass">Null if none is running; the end of the last one may have been missed.</param>
    /// <param name="seasonStart">It has just opened, and the lobby introduces it.</param>
    public void InitByLogin(CSDTPassport? pass, bool seasonStart)
    {
        Clear();
        if (pass == null)
        {
            End();
            return;
        }
        (Period, CurWeek, CurLv, CurStarCnt, WeekStar) = (pass.Period, pass.WeekIndex, pass.Level, pass.Star, (int)pass.WeekBattleStar);
        (_beginTime, _endTime, _coefficient, _isFirst) = (pass.BeginTime, pass.EndTime, pass.Coefficient, false);
        (PassportType, LastBuyConsume, IsShowRecommend) = (pass.Type, pass.LastBuyConsumes, pass.IsRecommend);
        _buyPassportTypes.AddRange(pass.TypeIds);
        if (pass is { Type: PASSPORTTYPE.PassportUnactivated, Period: not 0 })
            Activate();
        _passportLvUpDatas = [.. CfgDataMgr.Instance.GetAllBattlePassportLvUpData().Select(row => new BattlePassportLvUpData(row))];
        InitLevelAwards(pass);
        InitTasks(pass);
        InitShop(pass);
        InitPassportEndData();
        TellSources();
        InitOffers();
        SelfPlayerInfo.PlayerInfo.SetBattlePassportSpecialNameType(_buyPassportTypes, isSelf: true);
        if (!seasonStart)
            DataChgDlg.Invoke();
    }

    /// <summary>Whether anything of the pass can be collected.</summary>
    public bool CheckBattlePassportRedPoint() => Period != 0 && (CheckCanGotAwards() || CheckCanGotWeekTask() || CheckCanGotSeasonTask());

    /// <summary>A match has given stars.</summary>
    public void UpdateAfterMatch(uint level, uint stars, uint weekStars)
    {
        (CurLv, CurStarCnt, WeekStar) = (level, stars, (int)weekStars);
        BPStarChgDlg.Invoke();
    }

    void Clear()
    {
        _allDatas = [];
        _passportLvUpDatas = [];
        _passportLvUpNeedStars.Clear();
        ClearTasks();
        ClearOffers();
        _passportShopDatas = [];
        SelfPlayerInfo.PlayerInfo.BattlePassportSpecialNameType = 0;
    }

    /// <summary>The free road needs no decision, so it opens by itself.</summary>
    void Activate()
    {
        Hall.Ask(new CSReqActivatePassport(), refused: Refusals.Show, quiet: true);
        _isFirst = true;
    }

    void WeekNtf(CSNtfBody news)
    {
        if (news.PassWeek != null)
            InitByLogin(news.PassWeek.Passport, seasonStart: false);
        PassportPassWeekDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassDay)]
    void NtfPassportPassDay(CSTcpMsg msg)
    {
        if (msg.Ntf?.PassDay == null)
            return;
        RenewDailyTasks();
        foreach (var offer in _passportShopDatas.Where(offer => offer.RefreshType == REFRESHTYPE.Day))
            offer.BuyNumber = 0;
        PassportPassDayDlg.Invoke();
        BattlePassportChgDlg.Invoke();
    }

    /// <summary>The open pass has counted the stars itself.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfUpgradeBattleStage)]
    void NtfBPLvChange(CSTcpMsg msg)
    {
        if (msg.Ntf?.UpgradeBattleStage is not { } news)
            return;
        if (CurLv == 1 && news.Level > 1)
            UIHallLuckyBag.Promote(eVornScene.LuckyBag_BPLvUp);
        if (CurLv != news.Level && !UIHallBattlePassport.HasInstance)
            CurStarCnt = news.BattleStar;
        CurLv = Math.Min(news.Level, MaxLv);
        LvDataChgDlg.Invoke(CurLv, false);
        BPStarChgDlg.Invoke();
        AudioManager.PlayEffect(LevelSound);
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassportOpen)]
    void NtfPassportOpen(CSTcpMsg msg)
    {
        if (msg.Ntf?.PassportOpen is not { Passport: { } pass })
            return;
        InitByLogin(pass, seasonStart: true);
        LobbyNewsDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassportClose)]
    void NtfPassportClose(CSTcpMsg msg)
    {
        if (msg.Ntf?.PassportClose is not { } news)
            return;
        foreach (var awards in (IList<Award>[])[news.PassportLevelAwards, news.PassportTaskAwards])
        {
            AwardConsumeHandler.AddAward(awards);
            passportLevelAwards.AddRange(awards);
        }
        if (news.ClosePeriod != Period)
            return;
        End();
        LobbyNewsDlg.Invoke();
    }

    void End()
    {
        Period = 0;
        OnPassportPeriodEnd.Invoke();
    }
}
