namespace Mirevo.Client.Battle;

/// <summary>The tutorial's own layer above the match: its lessons, what keeps presses away, and the way out.</summary>
[ResourceConfig("UI/Templates/Guide/GuidePanel")]
public class GuidePanel : TemplateSingleton<GuidePanel>
{
    /// <summary>Lessons take its size.</summary>
    public RectNode Content;
    public RectNode ConfigContent;

    /// <summary>Comes when the player has looked at one tip for long.</summary>
    public Button Button_Leave;

    /// <summary>Keeps presses from everything that isn't framed.</summary>
    public Node ClickMask;

    float _deltaTime;
    ERoundPhase _curPhase;

    public void EnterOverView() => Button_Leave.Node.SetActive(true);

    protected override void Initialize()
    {
        InputListenerManager.RegisterInputEvent(Button_Leave.Node,
            new InputCallback { ClickCallBack = OnClickLeaveButton }, PriorityType.UITigger);
        Button_Leave.Node.SetActive(false);
        ClickMask.SetActive(false);
    }


    protected override void HookUpdate()
    {
        if (BattleLogicHelper.Context is { swigCPtr: not 0 } match && match.currentPhase != _curPhase)
            Record(_curPhase = match.currentPhase, match.currentRound);
        if (UIGuideTipView.Instance is { IsOpen: true })
        {
            _deltaTime += Time.Delta;
            if (_deltaTime >= CfgDataMgr.Instance.CommonCfgInfo?.NewPlayerGuideLeaveTime && !Button_Leave.Node.ActiveSelf)
                EnterOverView();
        }
        else if (_deltaTime > 0)
        {
            _deltaTime = 0;
            Button_Leave.Node.SetActive(false);
        }
    }

    static void Record(ERoundPhase phase, int round)
    {
        if (phase == ERoundPhase.RP_BATTLE)
            GuideManager.SendGuideNodeRecord($"RoundBattle_{round}", GuideMgr.GuideState.Over);
        else if (phase == ERoundPhase.RP_BUILD_FORMATION)
            GuideManager.SendGuideNodeRecord($"RoundPrepar_{round}", GuideMgr.GuideState.Over);
    }

    static void OnClickLeaveButton()
    {
        AudioManager.PlayEffect("Sound/UI/leavecheeseboard");
        UIPopupDialog.Confirm(Localization.GetText("Battle_GuideFinish_1"), static () =>
        {
            GuideMgr.Instance.SendGuideRecord(GuideManager.DeclinedRecord, GuideManager.DeclinedId, GuideMgr.GuideState.Over);
            GuideManager.Instance.LeaveGuide();
            if (UIHeroSelectPanel.HasInstance)
                UIHeroSelectPanel.Instance.CloseShop();
        }, yes: "Battle_GuideFinish_2", no: "Battle_GuideFinish_3");
    }
}
