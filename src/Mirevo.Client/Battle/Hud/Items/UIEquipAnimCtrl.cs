namespace Mirevo.Client.Battle;

/// <summary>
/// The recipes of the picture book: an item between what can be made of it and what it is made of.
/// A press on one of the others puts that into the middle.
/// </summary>
public class UIEquipAnimCtrl : Component
{
    /// <summary>Rows with more items than this get smaller.</summary>
    const int Roomy = 3;

    [Optional] public ScrollView? scrollRect;
    public RectNode Content, Center;

    /// <summary>What can be made of the item, and what it is made of.</summary>
    public GridLayout UpperBranch, DownBranch;
    public RectNode Image_TopLine, Image_BaseLine;
    public Text Text_Name, Text_Des;

    /// <summary>Where the old tree lies while it leaves.</summary>
    public RectNode AnimContent;

    /// <summary>Pattern of an item.</summary>
    public UIBookEquipTree uIBookEquipTree;

    /// <summary>Gaps in short and in long rows.</summary>
    public float NormalSpacing = 60, ExtendSpacing = 20;

    /// <summary>Items in short rows, and how much each further one takes off.</summary>
    public float NormalScaleSize = 1.4f, ZoomScaleSize = .1f;

    /// <summary>An item at its own size.</summary>
    public float IconSize = 60;

    /// <summary>25 moves a tree in a fifth of a second.</summary>
    public float Speed = 25;

    ItemTree<UIBookEquipTree>? _tree;
    Action<EquipmentRes>? _clickEquipCallback;
    int _shown;

    /// <param name="callback">Told of each item that is pressed.</param>
    public void FreshView(EquipmentRes item, Action<EquipmentRes>? callback)
    {
        if (item.SheetData.id == _shown)
            return;
        _clickEquipCallback = callback;
        Show(item);
    }

    public void CloseView()
    {
        _tree?.Clear();
        (_clickEquipCallback, _shown) = (null, 0);
    }

    protected override void HookDestroy() => CloseView();

    void Show(EquipmentRes item, UIBookEquipTree? pressed = null)
    {
        var id = (uint)(_shown = item.SheetData.id);
        _tree ??= new(UpperBranch, Image_TopLine, Center, DownBranch, Image_BaseLine, AnimContent, Speed, Make,
            static node => node.Node.Destroy());
        Shape(UpperBranch, item.DestEquipments.Length);
        Shape(DownBranch, item.SrcEquipemnts.Length);
        if (pressed == null)
            _tree.Show(id);
        else
            _tree.Leave(pressed, id);
        var parts = item.SrcEquipemnts.Length;
        for (var i = 0; i < _tree.Nodes.Count; i++)
        {
            var node = _tree.Nodes[i];
            node.IsSelect = i == 0;
            if (i > 0)
                node.Node.Name = i <= parts ? $"itemSrc{i - 1}" : $"itemDest{i - 1 - parts}";
        }
        (Text_Name.Content, Text_Des.Content) = (item.LocalizationName, item.LocalizationDes);
        Layout.Now(Content);
        if (scrollRect != null)
            scrollRect.NormalizedPosition = Vector2.One;
        _tree.Arrive();
    }

    void Shape(GridLayout row, int count)
    {
        var size = NormalScaleSize - ZoomScaleSize * Math.Max(0, count - Roomy);
        row.CellSize = new Vector2(IconSize * size);
        row.Spacing = new Vector2((count > Roomy ? ExtendSpacing : NormalSpacing) * size, 0);
    }

    UIBookEquipTree Make(uint id)
    {
        var node = uIBookEquipTree.Node.Copy(Content).Get<UIBookEquipTree>()!;
        node.FreshView(new EquipmentRes(id));
        node.RegisterActiveEvent(OnPressed);
        return node;
    }

    void OnPressed(UIBookEquipTree node)
    {
        if (_tree!.IsMoving)
            return;
        var item = node.EquipSrc;
        if (item.SheetData.id != _shown)
            Show(item, node);
        _clickEquipCallback?.Invoke(item);
    }
}
