namespace Mirevo.Client.Economy;

/// <summary>Something that the award of a season asks for.</summary>
public class UISeasonTaskItem : UILink
{
    public Text textDesTitle, textDes;
    public Node Done;

    public void InitUI(SeasonTaskData task)
    {
        DoInitIfDont();
        (textDesTitle.Content, textDes.Content) = (task.titile, task.ProgressText);
        Done.SetActive(task.IsDone);
        textDes.Node.SetActive(!task.IsDone);
    }
}
