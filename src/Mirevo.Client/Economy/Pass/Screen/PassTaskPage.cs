namespace Mirevo.Client.Economy;

/// <summary>A page of the pass with tasks.</summary>
public abstract class PassTaskPage : UIAttach
{
    public ScrollViewFiller SVF;

    /// <summary>Template of the rows.</summary>
    public UIBattlePassportWeakTaskItem TaskItem;

    /// <summary>Those to show now, in their order.</summary>
    protected abstract List<BPTaskData> Tasks { get; }

    /// <summary>The rows. A task stays where it is when its award is collected, so that nothing moves away below the mouse.</summary>
    protected List<BPTaskData> Shown { get; private set; } = [];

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
        Follow(RefreshView, pass.DataChgDlg, pass.TaskProcessChgDlg, pass.UnlockStateDlg, pass.PassportPassDayDlg);
        When(pass.TaskFinishDlg, ShowTaken);
    }

    protected virtual void RefreshView() => Show(Tasks);

    /// <summary>An award was collected.</summary>
    protected virtual void ShowTaken() => SVF.RefreshItems();

    protected void Show(List<BPTaskData> tasks)
    {
        SVF.ItemsParams = Shown = tasks;
        SVF.RefreshItems();
    }
}
