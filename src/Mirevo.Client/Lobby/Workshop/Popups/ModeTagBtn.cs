/*
 * A button for one group of tags: InitUI binds group and handler, and a click passes the group on.
 * The owner then calls UpdateBtn on its buttons to move the mark.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A kind of maps to choose.</summary>
public class ModeTagBtn : UILink
{
    public Text nameTxt;
    public Node Selected;

    WorkshopLibraryFilterTagData _data = new();
    Action<WorkshopLibraryFilterTagData>? _onClick;

    public void OnClick() => _onClick?.Invoke(_data);

    public void InitUI(WorkshopLibraryFilterTagData data, WorkshopLibraryFilterTagData curData,
        Action<WorkshopLibraryFilterTagData> onClick)
    {
        (_data, _onClick) = (data, onClick);
        nameTxt.Content = data.ModeTagData.Name;
        UpdateBtn(curData);
    }

    /// <summary>
    /// Compares the groups themselves, not their ids as StrategyTagBtn does.
    /// </summary>
    public void UpdateBtn(WorkshopLibraryFilterTagData curData) => Selected.SetActive(curData == _data);
}
