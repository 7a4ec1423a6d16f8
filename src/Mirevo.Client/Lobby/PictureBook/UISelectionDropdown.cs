namespace Mirevo.Client.Lobby;

/// <summary>A list of choices, filled from records. Its rows are copies of the link "UISelectionChild".</summary>
public class UISelectionDropdown : Component
{
    /// <summary>Number of rows in a block. The last row of a block has no line below it.</summary>
    const int RowsOfABlock = 5;

    readonly List<UISelectionChild> listChild = [];
    Node? uiSelectionChild;

    public void InitUI(List<SelectionData>? listItem)
    {
        FindTemplate();
        var count = uiSelectionChild == null ? 0 : listItem?.Count ?? 0;
        for (var i = 0; i < count; i++)
        {
            if (i == listChild.Count)
                listChild.Add(uiSelectionChild!.Copy(uiSelectionChild.Parent).GetOrAdd<UISelectionChild>());
            listChild[i].Node.SetActive(true);
            listChild[i].InitUI(listItem![i], i, isEnd: i > 0 && i % RowsOfABlock == 0 || i == count - 1);
        }
        for (var i = count; i < listChild.Count; i++)
            listChild[i].Node.SetActive(false);
    }

    protected override void HookWake() => FindTemplate();

    void FindTemplate()
    {
        if (uiSelectionChild is not null)
            return;
        uiSelectionChild = Get<UILink>()?.Get("UISelectionChild");
        uiSelectionChild?.SetActive(false);
    }
}
