using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>
/// The tutorial: a real match against computers that is steered by lessons. It exists only in that match; its static members know at any
/// time how far the player has come.
/// </summary>
[AutoCreateSingleton]
public partial class GuideManager : ComponentSingleton<GuideManager>
{
    const int Lessons = 3;
    const string LessonKey = "UI/Templates/Guide/GuideLessen_";

    /// <summary>Names by which the match remembers its steps. The number of a step is its place.</summary>
    public static readonly List<string> MustGuidStepIndex =
    [
        "GuideNode_01", "GuideNode_02", "StoreGuide_1", "StoreGuide_2", "StoreClose_FirstBuy", "handpresenter_01", "handpresenter_02",
        "Swtich_DeployChess", "GoldExpTip_1", "GoldExpTip_2", "BuyChess_Round2_01", "HandToBattle_Round2", "EnterBattle_Round2",
        "BattleFailTip_01", "BattleFailTip_02", "BuyStarUp_01", "BuyStarUp_02", "StoreClose_StarUpBuy", "Assembly_01", "Assembly_02",
        "Assembly_03", "Assembly_04", "Assembly_05", "Assembly_06", "Assembly_07", "Assembly_08", "IdentityGuide_02", "IdentityGuide_03",
        "StoreClose_IdentityBuy", "IdentityGuide_04", "GroupBuffTip_01", "GroupBuffTip_02", "GuideOver_1",
    ];

    /// <summary>Steps that are done, in the order in which they ended.</summary>
    public readonly List<IGuideNode> OverNodes = [];

    readonly List<GuideNodeView> _curGuideNodes = [];
    readonly List<IGuideNode> _mustStepNodes = [];
    Routine? _guideRoutine;

    public enum State { None, Run, Over }

    /// <summary>True if the current battle is the tutorial.</summary>
    public static bool IsGuide => BattleLogicHelper.CreateInfo is { IsGuide: true };

    /// <summary>What a running tutorial asks of the match's windows.</summary>
    public GuideDataSet DataSet { get; } = new();

    /// <summary>Called once when the tutorial ends.</summary>
    public Action? UnstallCallback { get; set; }

    public State CurState { get; private set; }

    /// <summary>The step that was reached when the match was entered; 0 for the first time.</summary>
    public int FinishGuideIndex { get; private set; } = -1;

    /// <summary>Begins the lessons of the tutorial's match.</summary>
    public static void LoadGuide()
    {
        CreateInstance();
        for (var id = 1; id <= Lessons; id++)
            if (Instance.GetConfig(id) is { } lesson)
                Instance._curGuideNodes.AddRange(lesson.GuideLesson.GuideShowNodes);
        Instance.Install();
    }

    /// <summary>Ends the tutorial for good, and its match with it.</summary>
    public void LeaveGuide()
    {
        try
        {
            SetGuideProgress(GuideProgressState.Over);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "The end of the tutorial");
        }
        DestroyInstance();
        BattleState2.Instance.SendPlayerEscape();
    }

    /// <summary>Number of a record for the server.</summary>
    public uint GetGuideIndex(string key)
    {
        var place = Array.IndexOf(_firstGuideList, key);
        if (place < 0 && _curGuideNodes.FindIndex(step => step.Node?.GetNodeKey() == key) is >= 0 and var step)
            place = _firstGuideList.Length + step;
        return (uint)Math.Max(0, place);
    }

    public override void Initialize()
    {
        if (UIBattleMirevoMode.HasInstance)
            GuidePanel.CreateInstance(UIBattleMirevoMode.Instance.GuidePoint);
    }

    public override void Uninitialize()
    {
        foreach (var step in _curGuideNodes)
            step.Node?.Clear();
        GuidePanel.DestroyInstance();
        StopAllRoutines();
        InputSet.Restore();
        UnstallCallback?.Invoke();
        UnstallCallback = null;
        CurState = State.None;
    }

    internal void Install()
    {
        if (_guideRoutine is not null)
            return;
        CurState = State.Run;
        _guideRoutine = StartRoutine(Teach());
    }

    /// <summary>Null if the lesson is missing.</summary>
    internal GuideConfig? GetConfig(int id)
    {
        if (!GuidePanel.HasInstance
            || GuideConfig.Create(LessonKey + id, GuideConfig.UseBundle, GuidePanel.Instance.ConfigContent) is not { } lesson)
            return null;
        lesson.RectNode.Fill();
        return lesson;
    }

    IEnumerator Teach()
    {
        yield return Wait.While(static () => UIBattleMirevoMode.Instance is { IsInitOver: false });
        foreach (var step in _curGuideNodes)
            if (step.Node is { } node && node.CheckIsMustStep())
                _mustStepNodes.Add(node);
        FinishGuideIndex = Math.Clamp(MatchRules.Game.guide_step, 0, MustGuidStepIndex.Count - 1);
        DebugLogger.LogStep($"Guide:: GuideIndex {FinishGuideIndex} presentationRoot:{BattleLogicHelper.Context.guide_step}");
        if (FinishGuideIndex > 0)
        {
            GuideMgr.Instance.LastGuideSequeuence = (uint)FinishGuideIndex;
            StartRoutine(GoOnAfterReturn());
        }
        var isTaught = FinishGuideIndex == MustGuidStepIndex.Count - 1;
        MultiStartupNode(isMustGuideOver: !isTaught);
        if (isTaught)
            _mustStepNodes.Clear();
        while (_mustStepNodes.Count > 0)
            yield return null;
        CurState = State.Over;
        SetGuideProgress(GuideProgressState.Over);
    }

    /// <summary>The clock may have been stopped when the program ended.</summary>
    static IEnumerator GoOnAfterReturn()
    {
        yield return Wait.Seconds(1);
        if (UIGuideTipView.Instance is not { IsOpen: true })
            BattleLogicHelper.IsPause = false;
    }

    /// <summary>All steps wait side by side for their moment.</summary>
    /// <param name="isMustGuideOver">Else only steps begin that have no name, as they are for the screen alone.</param>
    void MultiStartupNode(bool isMustGuideOver)
    {
        foreach (var step in _curGuideNodes)
        {
            if (step.Node is not { } node || !isMustGuideOver && node.GetNodeKey() != "")
                continue;
            node.OverCallback += OnOverNode;
            var isDone = FinishGuideIndex > 0 && MustGuidStepIndex.IndexOf(node.GetNodeKey()) is >= 0 and var index
                && index <= FinishGuideIndex;
            DebugLogger.LogStep($"Guide:: Enter {node.GetNodeKey()} {isDone}");
            StartRoutine(node.Enter(isDone));
        }
    }

    void OnOverNode(IGuideNode node)
    {
        node.OverCallback -= OnOverNode;
        OverNodes.Add(node);
        _mustStepNodes.Remove(node);
        if (MustGuidStepIndex.IndexOf(node.GetNodeKey()) is var index && index <= FinishGuideIndex
            || BattleLogicHelper.LockController is not { swigCPtr: not 0 } controller)
            return;
        controller.req_SetGuideStep(index);
        DebugLogger.LogStep($"Guide:: Finish : {node.GetNodeKey()} {index}");
    }
}
