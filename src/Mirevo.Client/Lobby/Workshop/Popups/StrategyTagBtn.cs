/*
 * A button for one tag: InitUI binds tag and handler, and a click passes the tag on to the owner,
 * which calls UpdateBtn to move the mark.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A tag of maps to choose.</summary>
public class StrategyTagBtn : UILink
{
    public Text nameTxt;
    public Node Selected;

    WorkshopFilterStrategyTagData _data = new();
    Action<WorkshopFilterStrategyTagData>? _onClick;

    public void OnClick() => _onClick?.Invoke(_data);

    public void InitUI(WorkshopFilterStrategyTagData tag, WorkshopFilterStrategyTagData current,
        Action<WorkshopFilterStrategyTagData> onClick)
    {
        (_data, _onClick) = (tag, onClick);
        nameTxt.Content = tag.Name;
        UpdateBtn(current);
    }

    /// <summary>
    /// Compares ids, because UIMapsTag builds its entry for all maps anew for each list.
    /// </summary>
    public void UpdateBtn(WorkshopFilterStrategyTagData current) => Selected.SetActive(current.Id == _data.Id);
}
