namespace Mirevo.Client.Battle;

public partial class UIEquipComposeTreePanel
{
    const float MoveTime = .22f;

    /// <summary>What can be made of the item, the item, and what it is made of.</summary>
    public RectNode UpperBranch, Center, DownBranch;
    public Node Image_TopLine, Image_BaseLine;
    public Text Text_Name, Text_Des;

    readonly List<UIEquipElement> _elements = [];
    readonly OwnedItems _owned = new();

    UIEquipElement? _middle;
    Tween _move;

    /// <summary>The item in the middle. Empty while closed.</summary>
    public EquipSource Shown { get; private set; }

    /// <summary>The player's items have changed.</summary>
    public void FreshView(bool isNewData)
    {
        if (!IsOpen || !Shown.IsValid)
            return;
        var item = Shown;
        ClearTree();
        Shown = item;
        _owned.Read();
        _middle = Add(item.Id, Center);
        _middle!.IsSelect = true;
        _middle.IsHave = _owned.Take(item.Id);
        foreach (var part in item.Res.SrcEquipemnts)
        {
            var element = Add(part, DownBranch);
            var isOwned = _owned.Take(part);
            (element!.IsHave, element.IsMissing) = (isOwned, !isOwned);
        }
        foreach (var result in item.Res.DestEquipments)
            Add(result, UpperBranch);
        (Text_Name.Content, Text_Des.Content) = (item.Res.LocalizationName, item.Res.LocalizationDes);
        Branch(DownBranch, Image_BaseLine, item.Res.SrcEquipemnts.Length);
        Branch(UpperBranch, Image_TopLine, item.Res.DestEquipments.Length);
        CheckEquipCanCompose();
        CheckComposeEquipButton(isNewData);
        Layout.Now(Content);
    }

    void Show(EquipSource source)
    {
        if (source.Id == Shown.Id)
            return;
        HudSound.Play("Sound/UI:commontab");
        Shown = source;
        FreshView(true);
    }

    /// <summary>The pressed item glides into the middle; the others appear around it.</summary>
    void MoveToMiddle(EquipSource item)
    {
        var from = _elements.Find(element => element.EquipSrc.Id == item.Id)?.Node.Position;
        Shown = item;
        FreshView(true);
        if (from is not { } start || _middle is not { } middle)
            return;
        var target = middle.Node.Position;
        middle.Node.Position = start;
        _move = Tween.Move(middle.Node, target, MoveTime);
    }

    void ClearTree()
    {
        _move.Kill();
        foreach (var element in _elements)
        {
            element.ClearView();
            SceneObjectPoolMgr.Recycle(element.Node);
        }
        _elements.Clear();
        (_middle, Shown) = (null, default);
    }

    UIEquipElement? Add(uint id, RectNode row)
    {
        if (UIBattleHelper.CreatEquipElement(new EquipSource(id, EquipSource.State.InComposeTree)) is not { } element)
            return null;
        element.Node.ResetTransfrom(row);
        _elements.Add(element);
        return element;
    }

    static void Branch(RectNode row, Node line, int count)
    {
        row.SetActive(count > 0);
        line.SetActive(count > 0);
    }

    /// <summary>Marks what the player can make now.</summary>
    void CheckEquipCanCompose()
    {
        if (Shown.isTemp || UIBattleEquipPanel.Instance is not { } house)
            return;
        foreach (var element in _elements)
            element.IsCompose = house.CurCanComposeEquipList.Contains(element.EquipSrc.Id);
    }
}
