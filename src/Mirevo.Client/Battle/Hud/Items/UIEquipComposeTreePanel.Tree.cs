namespace Mirevo.Client.Battle;

public partial class UIEquipComposeTreePanel
{
    /// <summary>What can be made of the item, the item, and what it is made of.</summary>
    public RectNode Center;
    public GridLayout UpperBranch, DownBranch;
    public RectNode Image_TopLine, Image_BaseLine;
    public Text Text_Name, Text_Des;

    /// <summary>Where the old tree lies while it leaves.</summary>
    public RectNode AnimContent;

    /// <summary>25 moves a tree in a fifth of a second.</summary>
    public float Speed = 25;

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
        Describe(isNewData);
    }

    /// <summary>Puts another item of the tree into the middle.</summary>
    public void FreshSelect(UIEquipElement pressed)
    {
        if (_tree.IsMoving || pressed == _tree.Nodes[0])
            return;
        AudioManager.PlayEffect("Sound/UI:commonbtn");
        Shown = pressed.EquipSrc;
        _tree.Leave(pressed, Shown.Id);
        Describe(isNewData: true);
        _tree.Arrive();
    }

    void Show(EquipSource source)
    {
        if (source.Id == Shown.Id)
            return;
        AudioManager.PlayEffect("Sound/UI:commontab");
        Shown = source;
        FreshView(true);
    }

    void Describe(bool isNewData)
    {
        MarkOwned();
        (Text_Name.Content, Text_Des.Content) = (Shown.Res.LocalizationName, Shown.Res.LocalizationDes);
        CheckEquipCanCompose();
        CheckComposeEquipButton(isNewData);
        Layout.Now(Content);
    }

    void ClearTree()
    {
        _tree.Clear();
        Shown = default;
    }

    ItemTree<UIEquipElement> MakeTree() => new(UpperBranch, Image_TopLine, Center, DownBranch, Image_BaseLine, AnimContent, Speed,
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
        var (isGift, isComplete) = (ShowState == EquipSource.State.InRoundChoose, parts > 0);
        for (var i = 0; i <= parts && i < _tree.Nodes.Count; i++)
        {
            var element = _tree.Nodes[i];
            var isOwned = _owned.Take(element.EquipSrc.Id);
            element.IsSelect = i == 0;
            if (i == 0 || !isGift)
                element.IsHave = isOwned;
            else
                element.ImgOwnedFlag?.SetActive(isOwned);
            if (i == 0)
                continue;
            element.IsMissing = !isOwned;
            isComplete &= isOwned;
        }
        if (isGift)
            _tree.Nodes[0].ImgComposeEnableFlag?.SetActive(isComplete);
    }

    /// <summary>Marks what the player can make now. Recipes of somebody else's item and of gifts only explain.</summary>
    void CheckEquipCanCompose()
    {
        if (Shown.isTemp || UIBattleEquipPanel.Instance is not { } house)
            return;
        foreach (var element in _tree.Nodes)
            element.IsCompose = _isOwn && house.CurCanComposeEquipList.Contains(element.EquipSrc.Id);
    }
}
