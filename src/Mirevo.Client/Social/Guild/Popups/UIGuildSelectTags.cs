namespace Mirevo.Client.Social;

/// <summary>Up to three tags for a guild.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIGuildSelectTags")]
[With<UIHallGuildMain>]
[With<UIHallGuildCreateDetails>]
public class UIGuildSelectTags : UIClosableMenu<UIGuildSelectTags>
{
    const int Most = 3;

    public UIGuildTagItem TagItem;

    readonly List<UIGuildTagItem> _items = [];
    readonly List<int> _selectTags = [];
    Action<IReadOnlyCollection<int>> _chosen;

    public static void OpenUI(IEnumerable<int> tags, Action<IReadOnlyCollection<int>> chosen)
    {
        ShowPopup();
        Instance._chosen = chosen;
        Instance._selectTags.Clear();
        Instance._selectTags.AddRange(tags.Take(Most));
        Instance.ShowTags();
    }

    public void OnBtnChange()
    {
        _chosen(_selectTags);
        Close();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        TagItem.Node.SetActive(false);
    }

    void ShowTags() => _items.ShowFor(CfgDataMgr.Instance.GetGuildTagsByType((int)GuildTagType.Tag) ?? [], TagItem, TagItem.Node.Parent!,
        (item, tag) => item.Set(tag, _selectTags.Contains(tag.Id), Turn));

    /// <summary>One always stays.</summary>
    void Turn(int tag)
    {
        if (_selectTags.Count > 1 && _selectTags.Remove(tag))
            ShowTags();
        else if (_selectTags.Count < Most && !_selectTags.Contains(tag))
        {
            _selectTags.Add(tag);
            ShowTags();
        }
    }
}
