/*
 * Shows one stage of the new player's tasks, with its first award to click on. SetContent keeps
 * the task, and OnClickTask decides by it later: an award that is ready is requested, any other
 * only opens the goods' details.
 */
namespace Mirevo.Client.Economy;

/// <summary>An award for so many finished tasks.</summary>
public class NewPlayerRewardView : Component
{
    public GoodsStrip Award;
    public Text Target;
    public Node Ready, Got;

    TaskInfo? _data;

    public void SetContent(TaskInfo task)
    {
        _data = task;
        Target.Content = task.TargetProg.ToCachedString();
        Ready.SetActive(task.CanGot);
        Got.SetActive(task.IsGot);
        Award.Show(task.BaseData.Awards.Take(1), OnClickTask);
    }

    void OnClickTask(UIGoodsItem cell)
    {
        if (_data is not { CanGot: true } task)
            FunctionSkip.OpenUIByGoodsData(cell.goodData, cell.Node, eTipsPos.Above);
        else if (SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.ActivityNewplayer))
            task.ReqGetTaskAward();
    }
}
