namespace Mirevo.Client.Battle;

public partial class UIEquipComposeTreePanel
{
    /// <summary>What can be made of the item, the item, and what it is made of.</summary>
    public RectNode Center;
    public GridLayout UpperBranch, DownBranch;
    public RectNode Image_TopLine, Image_BaseLine;
    public Text Text_Name, Text_Des;

    readonly OwnedItems _owned = new();

    ItemTree<UIEquipElement> _tree;

    /// <summary>The item in the middle. Empty while closed.</summary>
    public EquipSource Shown { get; private set; }

    /// <summary>The player's items have changed.</summary>
    public void FreshView(bool isNewData)
    {
        if (!IsOpen || !Shown.IsValid)
            return;
        _tree.Show(Shown.Id);
        MarkOwned();
        (Text_Name.Content, Text_Des.Content) = (Shown.Res.LocalizationName, Shown.Res.LocalizationDes);
        CheckEquipCanCompose();
        CheckComposeEquipButton(isNewData);
        Layout.Now(Content);
    }

    void Show(EquipSource source)
    {
        if (source.Id == Shown.Id)
            return;
        AudioManager.PlayEffect("Sound/UI:commontab");
        Shown = source;
        FreshView(true);
    }

    void MoveToMiddle(EquipSource item, Vector3 from)
    {
        Shown = item;
        FreshView(true);
        _tree.Glide(from);
    }

    void ClearTree()
    {
        _tree.Clear();
        Shown = default;
    }

    ItemTree<UIEquipElement> MakeTree() => new(UpperBranch, Image_TopLine, Center, DownBranch, Image_BaseLine,
        static id => UIBattleHelper.CreatEquipElement(new EquipSource(id, EquipSource.State.InComposeTree)),
        static element =>
        {
            element.ClearView();
            SceneObjectPoolMgr.Recycle(element.Node);
        });

    /// <summary>What the player has counts for the middle first, then for one part each.</summary>
    void MarkOwned()
    {
        _owned.Read();
        var parts = Shown.Res.SrcEquipemnts.Length;
        for (var i = 0; i <= parts && i < _tree.Nodes.Count; i++)
        {
            var (element, isOwned) = (_tree.Nodes[i], _owned.Take(_tree.Nodes[i].EquipSrc.Id));
            element.IsHave = isOwned;
            element.IsSelect = i == 0;
            element.IsMissing = i > 0 && !isOwned;
        }
    }

    /// <summary>Marks what the player can make now.</summary>
    void CheckEquipCanCompose()
    {
        if (Shown.isTemp || UIBattleEquipPanel.Instance is not { } house)
            return;
        var pieces = UIBattleHelper.GetOwnPieces().FindAll(static piece => piece.hasEquipments);
        foreach (var element in _tree.Nodes)
        {
            var id = element.EquipSrc.Id;
            element.IsCompose = house.CurCanComposeEquipList.Contains(id);
            element.CurComposeType = !element.IsCompose ? UIEquipElement.ComposeType.None
                : (CanMake(id, default) ? UIEquipElement.ComposeType.InWaveHouse : 0)
                | (pieces.Exists(piece => CanMake(id, piece.CharacterData.equips)) ? UIEquipElement.ComposeType.InChessman : 0);
        }
    }
}
