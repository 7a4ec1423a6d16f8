namespace Mirevo.Client.Battle;

/// <summary>A section of the warehouse: a title and its items, three in a row.</summary>
public class UIEquipLabel : Component
{
    public Text Txt_Title;
    public RectNode Content;

    readonly List<UIEquipElement> _elements = [];

    public IReadOnlyList<UIEquipElement> EquipViews => _elements;

    /// <param name="items">Hidden without any.</param>
    public void UpdateView(List<EquipSource> items)
    {
        Node.SetActive(items.Count > 0);
        for (var i = 0; i < Math.Max(items.Count, _elements.Count); i++)
        {
            if (i == _elements.Count)
            {
                if (UIBattleHelper.CreatEquipElement(default) is not { } made)
                    return;
                made.Node.ResetTransfrom(Content);
                _elements.Add(made);
            }
            if (i < items.Count)
                _elements[i].FreshView(items[i]);
            else
                _elements[i].CloseView();
        }
    }

    protected override void HookDestroy()
    {
        foreach (var element in _elements)
            SceneObjectPoolMgr.Recycle(element.Node);
        _elements.Clear();
    }
}
