using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Gives quiet hints in ordinary matches, and asks whether they are wanted when nobody opens them.</summary>
public class TipsManager : ComponentSingleton<TipsManager>, IEventHandler<PlayerSwitchEvent>, IEventHandler<PlayerDataUpdateEvent>,
    IEventHandler<PhaseChangeEvent>
{
    const string CountKey = "ContinuousCloseDynamicTipsCount";

    /// <summary>Seconds by which a phase's banner comes later than the phase.</summary>
    const float BannerDelay = .3f;

    /// <summary>Seconds between two looks at whether a tip that is shown still fits.</summary>
    const float LookPause = .25f;

    static int _debugOnlyCheckTipsIndex = -1;

    readonly Dictionary<int, int> _tipsIndexToLastShowRound = [];
    TipsConfig? _config;
    Routine? _coming;
    bool _isForeverCloseChecking;

    /// <summary>The log tells whenever a tip fits, and why it doesn't come all the same.</summary>
    public bool ShowDebug { get; set; }

    /// <summary>Tips in a row that weren't opened, also in earlier matches.</summary>
    public int ContinuousCloseTipsCount
    {
        get => Math.Max(0, Prefs.GetInt(CountKey));
        set
        {
            Prefs.SetInt(CountKey, Math.Max(0, value));
            if (!_isForeverCloseChecking && _config is { } config && value >= config.ContinuousCloseTipsCountLimit)
                CloseTipsForever(config);
        }
    }

    /// <summary>The player wants tips, and can use them now.</summary>
    public bool TipsActive => !_isForeverCloseChecking
        && BattleLogicHelper.HostPlayer is { playerCPPCore.is_dead: false, IsTrust: false } host
        && host == BattleLogicHelper.LockPlayer && GameSettings.Instance.BattleTipsOn;

    /// <summary>Banners come first, and the tutorial explains one thing at a time.</summary>
    static bool IsPlaceTaken => !UIDynamicTips.Instance.HasRoom || UITopTipWindow.Instance is { IsBannerShown: true }
        || UIGuideTipView.Instance is { IsOpen: true };

    /// <summary>For the tutorial, which has no tips otherwise.</summary>
    public static void Allow(int tipsIndex)
    {
        CreateInstance();
        foreach (var tip in Instance._config?.TipsList ?? [])
            if (tip.BookPageIndex != tipsIndex)
                tip.UnInitialize();
    }

    /// <summary>Only this tip comes up from now on; below 0 all do.</summary>
    public static void Debug_OnlyCheckTips(int index)
    {
        _debugOnlyCheckTipsIndex = index;
        if (!HasInstance)
            return;
        DestroyInstance();
        CreateInstance();
        Instance.ShowDebug = index >= 0;
    }

    /// <summary>Shows a tip now, whatever the match is like.</summary>
    public static void Debug_ShowTips(int tipsIndex)
    {
        if (!HasInstance || Instance._config?.TipsList.FindLast(tip => tip.BookPageIndex == tipsIndex) is not { } tip)
            return;
        tip.CheckTips();
        Instance.Show(tip);
    }

    public override void Initialize()
    {
        _config = TipsConfig.Create(Node);
        if (_config is not { TipsList.Count: > 0, TipsShowCoolDown: { } pause })
            return;
        foreach (var tip in _config.TipsList)
            if (Debug_CanCheckTips(tip.BookPageIndex))
                tip.Initialize(OnTipsCheckPass);
        pause.Initialize();
        UIDynamicTips.CreateInstance();
        When(GameSettings.Instance.BattleTipsSetChangeCallback, _ => ContinuousCloseTipsCount = 0);
        var events = BattleLogicHelper.EventQueue;
        AtEnd(events.Begin<PlayerSwitchEvent>(this));
        AtEnd(events.Begin<PlayerDataUpdateEvent>(this));
        AtEnd(events.Begin<PhaseChangeEvent>(this));
    }

    public override void Uninitialize()
    {
        UIDynamicTips.DestroyInstance();
        if (_isForeverCloseChecking)
            UIPopupTimeCountBar.DestroyInstance();
        _config?.TipsList.ForEach(static tip => tip.UnInitialize());
    }

    /// <summary>The player looks at another board.</summary>
    public void OnProcess(ref PlayerSwitchEvent eventData)
    {
        if (eventData.IsLock && eventData.Id != BattleLogicHelper.HostPlayer?.ID)
            UIDynamicTips.Instance.CloseTips();
    }

    public void OnProcess(ref PlayerDataUpdateEvent eventData)
    {
        if (eventData.DataType != PlayerDataUpdateEvent.Type.Death || BattleLogicHelper.HostPlayer is not { } host
            || host.playerCPPCore.swigCPtr != eventData.PlayerPresenter.swigCPtr)
            return;
        UIDynamicTips.Instance.CloseTips();
        if (_isForeverCloseChecking)
            UIPopupTimeCountBar.DestroyInstance();
    }

    /// <summary>Makes room for the banner.</summary>
    public void OnProcess(ref PhaseChangeEvent eventData) => UIDynamicTips.Instance.CloseTips();

    /// <summary>Whether a tip that fits may be shown now.</summary>
    public bool CanShowTips(Tips tips)
    {
        if (_config is not { TipsShowCoolDown: { } pause } config || !TipsActive)
            return false;
        var obstacle = !pause.IsCoolDown ? "提示显示间隔时间未结束"
            : _tipsIndexToLastShowRound.TryGetValue(tips.BookPageIndex, out var round)
                && BattleLogicHelper.Context.currentRound - round < config.SameTipsCoolDownRoundCount ? "同一提示X回合内不能触发两次"
            : UIBattleInfoPanel.Instance is { GiveUpTip.IsOpen: true } ? "正在组队模式投降"
            : null;
        if (ShowDebug)
        {
            DebugLogger.LogStep($"测试: {tips} 提示触发!!!");
            if (obstacle is not null)
                DebugLogger.LogStep($"但是: {obstacle}, 因此没有显示");
        }
        return obstacle is null;
    }

    static bool Debug_CanCheckTips(int tipsIndex)
    {
        if (_debugOnlyCheckTipsIndex == tipsIndex)
            DebugLogger.LogStep($"测试_唯一激活提示 : {tipsIndex}");
        return _debugOnlyCheckTipsIndex < 0 || _debugOnlyCheckTipsIndex == tipsIndex;
    }

    void OnTipsCheckPass(Tips tips)
    {
        if (_coming is null or { IsOver: true } && CanShowTips(tips))
            _coming = StartRoutine(ShowWhileItFits(tips));
    }

    /// <summary>After the banner, unless its reason is gone by then: it hasn't been seen, and may come again.</summary>
    IEnumerator ShowWhileItFits(Tips tips)
    {
        var (phase, earliest) = (BattleLogicHelper.Context.currentPhase, Time.Now + BannerDelay);
        while (Time.Now < earliest || IsPlaceTaken)
        {
            yield return null;
            if (!TipsActive || BattleLogicHelper.Context.currentPhase != phase || !tips.Fits)
                yield break;
        }
        _tipsIndexToLastShowRound[tips.BookPageIndex] = BattleLogicHelper.Context.currentRound;
        _config!.TipsShowCoolDown!.StartCooling();
        Show(tips);
        while (UIDynamicTips.Instance is { IsShown: true } bubble)
        {
            if (IsPlaceTaken || !TipsActive || !tips.Fits)
                bubble.CloseTips();
            yield return Wait.Seconds(LookPause);
        }
    }

    void Show(Tips tips) => UIDynamicTips.Instance.ShowTips(tips, () => OnClickOpenTips(tips.BookPageIndex), Dismiss, Dismiss);

    void Dismiss() => ContinuousCloseTipsCount++;

    void OnClickOpenTips(int tipsIndex)
    {
        ContinuousCloseTipsCount = 0;
        UIBattlePicBook.OpenUI(AttachTab.UIPicBattleOperation, tipsIndex - 1);
    }

    void CloseTipsForever(TipsConfig config)
    {
        _isForeverCloseChecking = true;
        UIPopupTimeCountBar.Open(Localization.GetText("CloseDynamicTipsContent"), config.ForeverCloseTimeLimit, () =>
        {
            GameSettings.Instance.BattleTipsOn = false;
            _isForeverCloseChecking = false;
            UIBattleHelper.ShowErrorPopTips("Battle_Error_15");
        }, () => _isForeverCloseChecking = false);
        ContinuousCloseTipsCount = 0;
    }
}
