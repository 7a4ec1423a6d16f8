namespace Mirevo.Client.Economy;

/// <summary>Tasks for the whole time of the pass.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIHallBPSeasonTaskView")]
public class UIHallBPSeasonTaskView : PassTaskPage
{
    public override uint param => AttachTab.UIHallBPSeasonTaskView;

    protected override List<BPTaskData> Tasks => BattlePassportMgr.Instance.GetCurSeasonTaskDatas();

    public static UIHallBPSeasonTaskView? OpenUI(Node parent) =>
        Create(BattlePassportMgr.GetResKey(nameof(UIHallBPSeasonTaskView)), true, parent) as UIHallBPSeasonTaskView;
}
