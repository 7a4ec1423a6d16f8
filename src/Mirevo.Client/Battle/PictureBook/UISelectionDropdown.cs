namespace Mirevo.Client.Battle;

/// <summary>A list of choices, filled from records. Its rows are copies of the link "UISelectionChild".</summary>
public class UISelectionDropdown : Component
{
    /// <summary>Number of rows in a block. The last row of a block has no line below it.</summary>
    const int RowsOfABlock = 5;

    readonly List<UISelectionChild> _listChild = [];
    Node? _uiSelectionChild;

    public void InitUI(List<SelectionData>? listItem)
    {
        FindTemplate();
        var count = _uiSelectionChild == null ? 0 : listItem?.Count ?? 0;
        for (var i = 0; i < count; i++)
        {
            if (i == _listChild.Count)
                _listChild.Add(_uiSelectionChild!.Copy(_uiSelectionChild.Parent).GetOrAdd<UISelectionChild>());
            _listChild[i].Node.SetActive(true);
            _listChild[i].InitUI(listItem![i], i, isEnd: i > 0 && i % RowsOfABlock == 0 || i == count - 1);
        }
        for (var i = count; i < _listChild.Count; i++)
            _listChild[i].Node.SetActive(false);
    }

    protected override void HookWake() => FindTemplate();

    void FindTemplate()
    {
        if (_uiSelectionChild is not null)
            return;
        _uiSelectionChild = Get<UILink>()?.Get("UISelectionChild");
        _uiSelectionChild?.SetActive(false);
    }
}
