using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>
/// Explains something at its moment: the clock stops, a control is framed, and the step ends when the player has done what it asks for. It
/// never keeps the match waiting: after a minute, or with its round, it ends by itself.
/// </summary>
public class GuideNode_ActionTip : GuideNode
{
    /// <summary>Seconds.</summary>
    const float Patience = 60, ResumeDelay = 1, Absence = .5f;

    /// <summary>Shared: the next tip keeps the clock stopped.</summary>
    static Routine? _resumeBattleRoutine;

    /// <summary>One after another, before it starts.</summary>
    public List<IGuideCheck> StartUpChecks = [];

    /// <summary>Seconds.</summary>
    public float DelayerTime = .2f;

    /// <summary>Without these there is nothing to explain, or nothing more.</summary>
    public List<IGuideCheck> Needs = [];

    /// <summary>If all hold before it starts, there is nothing to explain.</summary>
    public List<IGuideCheck> OverChecks = [];

    /// <summary>The step waits while one of them isn't as it should be.</summary>
    public List<IActiveView> WeakSwitchChecks = [];

    public UINoviceTipConfig? NoviceTipConfig;
    public List<IDateSet> StartUpSets = [], EnterSets = [], LeaveSets = [];

    /// <summary>Bring back what is framed when the player has closed it.</summary>
    public List<IDateSet> ShowSets = [];

    /// <summary>Only what is framed can be pressed while the step runs, and after it.</summary>
    public bool IsEnterBlockActive = true, IsLeaveBlockActive = true;

    /// <summary>The round it belongs to. 0 for none.</summary>
    public int Round;

    /// <summary>The match's tip that helps from now on whoever didn't do it in time. 0 for none.</summary>
    public int LaterTip;

    /// <summary>The clock goes on, and other tips come first.</summary>
    [Authored] bool _isWeakTip;

    readonly GuideMultiCheck _startCheck = new(), _overCheck = new();
    Routine? _checks;
    bool _isDone;

    bool HasNeeds => Needs.TrueForAll(static check => check.IsMet);

    bool IsPast => Round > 0 && BattleLogicHelper.Context.currentRound > Round;

    /// <summary>Whoever lets the computer play isn't asked to do anything.</summary>
    static bool IsAutoPlay => BattleLogicHelper.HostPlayer is { IsTrust: true };

    /// <summary>Explained between fights only: a fight that is shown doesn't stop with the clock.</summary>
    bool IsItsMoment => CheckContinuedCondition() && !IsOtherTipOpen
        && (Round == 0 || BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BUILD_FORMATION);

    /// <summary>What the player is asked to use can be seen, or has only made room for a drag or the camera.</summary>
    bool IsTargetThere => Tip is not { GuideWindowType: GuideTipViewData.GuideWindow.Presenter, Target.ActiveSelf: false }
        || UIBattleHelper.IsHandFull || UIBattleMirevoPresenter.Instance is { IsZoomIn: true };

    static bool IsOtherTipOpen => UIGuideTipView.Instance is { IsOpen: true, IsWeakTip: false };

    GuideTipViewData? Tip => NoviceTipConfig?.NoviceData is { GuideWindowType: not GuideTipViewData.GuideWindow.None } tip ? tip : null;

    public override bool CheckIsMustStep() => true;

    /// <summary>False if the step has to wait for something again. Gifts to choose from lie over most of what is explained.</summary>
    public bool CheckContinuedCondition() => !(_isWeakTip && IsOtherTipOpen) && UIRoundSelectEquipPanel.Instance is not { IsOpen: true }
        && WeakSwitchChecks.TrueForAll(static view => view.GetSetValue() == view.GetCurValue());

    public override IEnumerator Enter(bool isForceOver)
    {
        _isDone = isForceOver;
        NoviceTipConfig?.Node.SetActive(false);
        if (!_isDone)
            yield return AwaitMoment();
        if (!_isDone)
        {
            if (Key != "")
                GuideManager.SendGuideNodeRecord(Key, GuideMgr.GuideState.Over);
            GuidePanel.Instance?.ClickMask.SetActive(IsEnterBlockActive);
        }
        yield return Change(StartUpSets);
        if (!_isDone)
        {
            NoviceTipConfig?.Node.SetActive(true);
            if (Tip is { } tip && UIGuideTipView.Instance is { } view)
            {
                if (!_isWeakTip)
                {
                    StopClock();
                    UIHeroSelectPanel.Instance?.CloseLists();
                }
                yield return view.FreshView(tip, _isWeakTip);
            }
        }
        yield return Run();
    }

    public override IEnumerator Run()
    {
        if (!_isDone)
            yield return Wait.Seconds(DelayerTime);
        yield return Change(EnterSets);
        if (!_isDone && OverChecks.Count > 0)
        {
            _checks = Guide.StartRoutine(_overCheck.Run(OverChecks));
            var (end, seenAt, isSought) = (Time.UnscaledNow + Patience, Time.UnscaledNow, false);
            while (!_overCheck.IsOver && !IsPast && !IsAutoPlay && HasNeeds && Time.UnscaledNow < end)
            {
                if (!CheckContinuedCondition())
                {
                    Clear();
                    Guide.StartRoutine(Enter(isForceOver: false));
                    yield break;
                }
                if (IsTargetThere)
                    (seenAt, isSought) = (Time.UnscaledNow, false);
                else if (Time.UnscaledNow > seenAt + Absence)
                {
                    if (isSought)
                        break; // sold, or given away
                    yield return Change(ShowSets);
                    (seenAt, isSought) = (Time.UnscaledNow, true);
                }
                yield return null;
            }
        }
        yield return Leave();
    }

    public override IEnumerator Leave()
    {
        if (!_isDone)
            AudioManager.PlayEffect("Sound/UI:systemhintoptimistic");
        if (LaterTip > 0 && !OverChecks.TrueForAll(static check => check.IsMet))
            TipsManager.Allow(LaterTip);
        _isDone |= IsPast || IsAutoPlay;
        yield return Change(LeaveSets);
        GuidePanel.Instance?.ClickMask.SetActive(IsLeaveBlockActive);
        Clear();
        Over();
    }

    public override void Clear()
    {
        NoviceTipConfig?.Node.SetActive(false);
        if (Tip is { } tip && UIGuideTipView.Instance is { } view && view.ViewData == tip)
        {
            view.CloseView();
            _resumeBattleRoutine ??= Guide.StartRoutine(ResumeBattle());
        }
        _startCheck.Clear();
        _overCheck.Clear();
        _checks?.Stop();
        _checks = null;
    }

    static void StopClock()
    {
        Guide.StopRoutine(_resumeBattleRoutine);
        _resumeBattleRoutine = null;
        BattleLogicHelper.IsPause = true;
    }

    public static IEnumerator ResumeBattle()
    {
        yield return Wait.Seconds(ResumeDelay);
        BattleLogicHelper.IsPause = false;
    }

    /// <summary>Finds out whether there is still anything to explain.</summary>
    IEnumerator AwaitMoment()
    {
        var checks = Guide.StartRoutine(_startCheck.Run(StartUpChecks));
        while (!_startCheck.IsOver && !IsPast)
            yield return null;
        checks?.Stop();
        _startCheck.Clear();
        while (!IsPast && !IsItsMoment)
            yield return null;
        _isDone = IsPast || IsAutoPlay || !HasNeeds
            || OverChecks.Count > 0 && OverChecks.TrueForAll(static check => check.IsMet);
    }

    /// <summary>What was done before, or isn't explained, doesn't begin a fight, pay anybody or close what the player looks at.</summary>
    IEnumerator Change(List<IDateSet> changes)
    {
        foreach (var change in changes)
            if (!_isDone || change is not (EnterBattle or GoldSet or CloseAllActiveWindow))
                yield return change.Action();
    }
}
