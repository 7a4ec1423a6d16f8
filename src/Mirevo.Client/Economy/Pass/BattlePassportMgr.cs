namespace Mirevo.Client.Economy;

/// <summary>
/// The player's battle pass. It has two roads: the free one is open while a pass is running, which <see cref="Period"/> tells; the paid one
/// also needs <see cref="IsValid"/>. Each of its houses does one thing; others reach them through the members below.
/// </summary>
public partial class BattlePassportMgr : Singleton<BattlePassportMgr>, IPlayerData
{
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

    internal readonly PassAwards Awards;
    readonly PassLevels _levels;
    readonly PassChoice _choice;
    readonly PassTasks _tasks;
    readonly PassShop _shop;
    readonly PassTypes _types;
    readonly PassAdvice _advice;
    readonly PassReminder _reminder;
    long _beginTime, _endTime;
    bool _isFirst;

    public BattlePassportMgr()
    {
        Awards = new(this);
        _levels = new(this);
        _choice = new(this);
        _tasks = new(this);
        _shop = new(this);
        _types = new(this);
        _advice = new(this);
        _reminder = new(this);
    }

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        AtEnd(HallConnector.Instance.Network.RegisterMsgCallback(_tasks));
        When(SelfPlayerInfo.WeekNtfDlg, WeekNtf);
    }

    public void Login(CSRspLogin reply)
    {
        _advice.Begin(reply.UlmaraUrl);
        InitByLogin(reply.Passport, seasonStart: false);
    }

    public void Logout()
    {
        Clear();
        passportLevelAwards.Clear();
        (Period, _levels.Level, _levels.Stars, _isFirst) = (0, 0, 0, false);
        _choice.Clear();
        _advice.Clear();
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
        (Period, CurWeek, WeekStar) = (pass.Period, pass.WeekIndex, (int)pass.WeekBattleStar);
        (_levels.Level, _levels.Stars) = (pass.Level, pass.Star);
        (_beginTime, _endTime, _isFirst) = (pass.BeginTime, pass.EndTime, false);
        (LastBuyConsume, IsShowRecommend) = (pass.LastBuyConsumes, pass.IsRecommend);
        if (pass is { Type: PASSPORTTYPE.PassportUnactivated, Period: not 0 })
            Activate();
        _levels.Read();
        Awards.Read(pass);
        _tasks.Read(pass);
        _shop.Read(pass);
        _types.Read(pass);
        _types.ShowName();
        _advice.Ask();
        TellSources();
        if (!seasonStart)
            DataChgDlg.Invoke();
    }

    /// <summary>A match has given stars.</summary>
    public void UpdateAfterMatch(uint level, uint stars, uint weekStars)
    {
        (_levels.Level, _levels.Stars, WeekStar) = (level, stars, (int)weekStars);
        BPStarChgDlg.Invoke();
    }

    void Clear()
    {
        Awards.Clear();
        _levels.Clear();
        _tasks.Clear();
        _types.Clear();
        _shop.Clear();
        SelfPlayerInfo.PlayerInfo.BattlePassportSpecialNameType = 0;
    }

    /// <summary>The free road needs no decision, so it opens by itself.</summary>
    void Activate()
    {
        Hall.Ask(new CSReqActivatePassport(), refused: Refusals.Show, quiet: true);
        _isFirst = true;
    }

    /// <summary>Whoever looks for one of the awards is led to the pass.</summary>
    void TellSources()
    {
        FunctionSkip.RemoveSkipData(nameof(UIHallBattlePassport), 0);
        if (Period == 0)
            return;
        var awards = Awards.Rows.SelectMany(row => IsValid ? row.BaseData.Awards.Concat(row.BaseData.ChargeAwards) : row.BaseData.Awards)
            .Concat(_tasks.All.SelectMany(static task => task.BaseData.Awards))
            .Concat(_shop.Offers.SelectMany(static offer => offer.Data.Awards));
        foreach (var id in awards.Select(static award => award.Id).Distinct())
            FunctionSkip.FunSkipData(id, nameof(UIHallBattlePassport), 0);
    }

    void WeekNtf(CSNtfBody news)
    {
        if (news.PassWeek != null)
            InitByLogin(news.PassWeek.Passport, seasonStart: false);
        PassportPassWeekDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassDay)]
    void NtfPassportPassDay(CSNtfPassDayBody news)
    {
        _tasks.BeginDay();
        _shop.BeginDay();
        PassportPassDayDlg.Invoke();
        BattlePassportChgDlg.Invoke();
    }

    /// <summary>The open pass has counted the stars itself.</summary>
    [CsTcpMsgCallback(CSMsgID.NtfUpgradeBattleStage)]
    void NtfBPLvChange(CSNtfUpgradeBattleStage news)
    {
        if (CurLv == 1 && news.Level > 1)
            UIHallLuckyBag.Promote(eVornScene.LuckyBag_BPLvUp);
        if (CurLv != news.Level && !UIHallBattlePassport.HasInstance)
            _levels.Stars = news.BattleStar;
        _levels.Level = Math.Min(news.Level, MaxLv);
        LvDataChgDlg.Invoke(CurLv, false);
        BPStarChgDlg.Invoke();
        AudioManager.PlayEffect(LevelSound);
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassportOpen)]
    void NtfPassportOpen(CSNtfPassportOpen news)
    {
        if (news.Passport is not { } pass)
            return;
        InitByLogin(pass, seasonStart: true);
        LobbyNewsDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassportClose)]
    void NtfPassportClose(CSNtfPassportClose news)
    {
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
