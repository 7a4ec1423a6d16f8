namespace Mirevo.Client.Battle;

/// <summary>The large banners of a match. A new one takes the place of the old one.</summary>
[ResourceConfig("UI/Templates/Battle/Common/UITopTipWindow"), Until(Stay.Battle)]
public partial class UITopTipWindow : UIMenu<UITopTipWindow>, IEventHandler<PlayerSwitchEvent>
{
    /// <summary>Seconds until the winner has struck the loser: that must not be covered.</summary>
    const float BlowTime = 1.5f;

    /// <summary>Of the gold below a banner, and below what some banners tell beside it.</summary>
    const float GoldTop = 192, LowGoldTop = 276;

    /// <summary>Of the buttons that watchers have where banners come for players.</summary>
    const float WatchersRow = 46;

    /// <summary>Parent of all banners. Hidden behind the news of the player's end.</summary>
    public RectNode BannerRoot;
    public Animator GameStartTipAnim, RoundTipAnim, WinTipAnim, FailTipAnim, DrewTipAnim;

    /// <summary>Narrow: the enemy's pieces arrive below it.</summary>
    public Animator BattleStartTipAnim;
    public Text Text_GameStartTipContent, Text_BattleStartTipContent, Text_GameStartExTip, Text_RoundTipContent,
        Text_RoundExTip, Text_WinTipContent;
    public UITopTipGoldTip GoldTip;
    public UIBattleGameStartExt GameStartExt;
    public UIBattleRoundExt RoundExt;
    public UIBattleFailExt FaileExt;
    public UIBattleWinExt WinExt;

    /// <summary>Called when such a banner appears.</summary>
    public readonly Signal GameStartEvent = new(), RoundStartEvent = new(), BattleStartEvent = new();

    /// <summary>Show and hide the present banner. Only one is ever pending: a late one must not touch the next banner.</summary>
    Action? _show, _hide;

    uint _watched;

    /// <summary>A banner is there, or about to come.</summary>
    public bool IsBannerShown => _hide is not null;

    Animator?[] Banners => [GameStartTipAnim, BattleStartTipAnim, RoundTipAnim, WinTipAnim, FailTipAnim, DrewTipAnim];

    /// <param name="adjust">The gold comes a little lower.</param>
    public void ShowTopTipBox(TipWindow tp, string content, string exContent, bool adjust)
    {
        if (BattleLogicHelper.LockPlayer is not { playerCPPCore: { swigCPtr: not 0 } player })
            return;
        CloseWindow();
        _watched = BattleLogicHelper.LockPlayer.ID;
        BannerRoot.SetActive(!player.is_dead && !UIBattlePlayerFinish.HasInstance);
        BannerRoot.AnchoredPosition = new Vector2(0, BattleLogicHelper.CreateInfo!.IsWatch ? -WatchersRow : 0);
        GoldTip.RectNode.AnchoredPosition = new Vector2(0, adjust ? -LowGoldTop : -GoldTop);
        var rules = BattleLogicHelper.ModeCfg.Common;
        var game = MatchRules.Game;
        switch (tp)
        {
            case TipWindow.GameStart:
                Text_GameStartTipContent.Content = content;
                Show(GameStartTipAnim, game.wait_palyer_time);
                GameStartEvent.Invoke();
                break;
            case TipWindow.BattleStart:
                (Text_BattleStartTipContent.Content, Text_GameStartExTip.Content) = (content, exContent);
                Show(BattleStartTipAnim, rules.BeforBattleTime);
                GameStartExt.FreshView();
                BattleStartEvent.Invoke();
                break;
            case TipWindow.Round:
                (Text_RoundTipContent.Content, Text_RoundExTip.Content) = (content, exContent);
                Show(RoundTipAnim, rules.RoundPrepareTime);
                RoundStartEvent.Invoke();
                break;
            case TipWindow.Win: Show(WinTipAnim, game.cur_round_BattleEndTime, BlowTime); break;
            case TipWindow.Fail:
                Show(FailTipAnim, game.cur_round_BattleEndTime, BlowTime);
                FaileExt.FreshView();
                break;
            case TipWindow.Drew: Show(DrewTipAnim, game.cur_round_BattleEndTime); break;
        }
    }

    /// <param name="bshow">Also shows the gold and the damage of late rounds.</param>
    public void ShowTopTipBox_Round(TipWindow tp, string content, string exContent, int tiredDamage, int totalGold, bool bshow)
    {
        ShowTopTipBox(tp, content, exContent, bshow);
        RoundExt.Node.SetActive(bshow);
        if (bshow)
            RoundExt.FreshView(totalGold, tiredDamage);
    }

    public void ShowTopTipBox_Win(TipWindow tp, bool isPlayerRound, int winComb)
    {
        ShowTopTipBox(tp, "", "", false);
        WinExt.Node.SetActive(false); // the banner itself counts them
        Text_WinTipContent.SetLocalizationText(winComb > 1 && isPlayerRound ? "UIBattle_WinCombo" : "Battle_Tips_3", winComb);
    }

    /// <summary>Comes with the banner, if that is still to come.</summary>
    public void ShowGoldTip(bool isPlayAnim, GoldViewData?[] goldDatas)
    {
        GoldTip.FreshView(goldDatas, isPlayAnim);
        GoldTip.Node.SetActive(_show is null);
    }

    public void ShowGloldAnim(Vector3 position) => GoldTip.OnlyPlayAnim(position);

    public void CloseWindow()
    {
        Forget();
        foreach (var banner in Banners)
            banner?.Node.SetActive(false);
        ClearExtras();
    }

    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (eventData.IsLock && eventData.Id != _watched) // the same player may just have come to another board
            CloseWindow();
    }

    protected override void OnInitialize()
    {
        CloseWindow();
        ShowPause(false);
        Button_Resume.OnClick.Add(OnClickResumeGame);
        AtEnd(BattleEventFilterMgr.Instance.FilterPlayerSwitch.Begin(this, BattleEventFilterType.All));
    }

    protected override void OnUninitialize()
    {
        Forget();
    }

    /// <param name="milliseconds">How long it stays.</param>
    /// <param name="delay">Seconds until it comes.</param>
    void Show(Animator banner, int milliseconds, float delay = 0)
    {
        _show = () =>
        {
            _show = null;
            banner.Node.SetActive(true);
            banner.DoSetTrigger("IsShow");
            GoldTip.Node.SetActive(true);
        };
        if (delay > 0)
            Scheduler.Instance.AddSingleTask(_show, delay);
        else
            _show();
        _hide = () =>
        {
            _hide = null;
            banner.DoSetTrigger("IsHide");
            ClearExtras();
        };
        Scheduler.Instance.AddSingleTask(_hide, delay + milliseconds / 1000f);
    }

    /// <summary>What stands below the banners goes with them: the pieces are behind it.</summary>
    void ClearExtras()
    {
        GameStartExt.Node.SetActive(false);
        RoundExt.Node.SetActive(false);
        GoldTip.ClearView();
    }

    void Forget()
    {
        foreach (var task in (ReadOnlySpan<Action?>)[_show, _hide])
            if (task is not null && Scheduler.HasInstance)
                Scheduler.Instance.RemoveTask(task);
        _show = _hide = null;
    }
}
