namespace Mirevo.Client.Economy;

/// <summary>A page of the pass with tasks.</summary>
public abstract class PassTaskPage : UIAttach
{
    public ScrollViewFiller SVF;

    /// <summary>Template of the rows.</summary>
    public UIBattlePassportWeakTaskItem TaskItem;

    /// <summary>Those to show now, in their order.</summary>
    protected abstract List<BPTaskData> Tasks { get; }

    protected override void AfterTemplateWake()
    {
        base.AfterTemplateWake();
        TaskItem.Node.SetActive(false);
        SVF.Template = TaskItem.Node;
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        var pass = BattlePassportMgr.Instance;
        Follow(RefreshView, pass.DataChgDlg, pass.TaskFinishDlg, pass.TaskProcessChgDlg, pass.UnlockStateDlg, pass.PassportPassDayDlg);
    }

    protected virtual void RefreshView()
    {
        SVF.ItemsParams = Tasks;
        SVF.RefreshItems();
    }
}
