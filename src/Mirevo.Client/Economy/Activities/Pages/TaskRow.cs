namespace Mirevo.Client.Economy;

/// <summary>
/// A task: what it gives, how far the player is, and the button that collects the award or leads to where it can be done.
/// </summary>
public class TaskRow : Component, IScrollViewFillItem
{
    [Optional] public Text? Des;

    /// <summary>In place of the buttons, for what can't be done yet.</summary>
    [Optional] public Text? Opens;
    public Text Count;
    public Image Bar;
    public GoodsStrip Awards;
    public Node Ready, btnGet, btnGo, Got;

    TaskInfo? _task;

    public virtual void SetFillParam(object? p, int idx)
    {
        if (p is not TaskInfo task)
            return;
        _task = task;
        Des?.Content = task.Title == "" ? task.Des : Localization.GetText("Common_Fact", task.Title, new Markup(task.Des));
        Count.Content = task.CanShowProcess ? task.ProcessText.Trim('(', ')') : "";
        Bar.Node.Parent!.SetActive(task.CanShowProcess);
        Bar.FillAmount = task.CurProgRatio;
        Awards.Show(task.BaseData.Awards);
        Opens?.Content = task.Opens;
        Ready.SetActive(CanGet);
        btnGet.SetActive(CanGet);
        btnGo.SetActive(CanGo && !task.IsFinish);
        Got.SetActive(task.IsGot);
    }

    bool CanGet => _task is { CanGot: true, Opens: "" };

    bool CanGo => _task is { IsGot: false, Go: not null, Opens: "" };

    public void Collect() => _task?.ReqGetTaskAward();

    public void Go() => _task?.Go?.Invoke();

    /// <summary>Beside the buttons, a row does what they do, or tells why there is nothing to do.</summary>
    public void Press()
    {
        if (CanGet)
            Collect();
        else if (CanGo)
            Go();
        else if (_task is { Opens: not "" })
            UIPopupTips.Show(_task.Opens);
        else if (_task != null)
            UIPopupTips.ShowLocalized(_task.IsGot ? "BattlePassport_Tips_8" : "BattlePassport_Tips_1");
    }
}
