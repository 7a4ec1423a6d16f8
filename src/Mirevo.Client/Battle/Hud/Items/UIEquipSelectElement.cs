namespace Mirevo.Client.Battle;

/// <summary>A gift: what it does, and what can be made of it.</summary>
public class UIEquipSelectElement : Component
{
    public Text Text_Title, Text_EquipDes;
    public Image Image_EquipIcon;
    public UIImageSwitch ImageSwitch_Rank;
    public GridLayout Horizon_ComposeEquip;
    public Button Button_Select;

    /// <summary>Way from the middle of a gift to that of the recipes beside it.</summary>
    const float RecipesDistance = 346;

    readonly List<UIEquipElement> _composeEquipElments = [];
    UIBattleEquipDragHandler? _dragHandler;

    /// <summary>Number among the gifts of its round.</summary>
    public int Index { get; private set; }

    public EquipSource Data { get; private set; }

    public void SetData(int index, uint item) => (Index, Data) = (index, new EquipSource(item, EquipSource.State.InRoundChoose));

    /// <summary>Call it when the gift has its place.</summary>
    public void FreshView()
    {
        if (Data.Res.SheetData.id == 0)
        {
            Node.SetActive(false);
            LogHandler.Instance.AddException($"{Data.Id}装备选择id不存在");
            return;
        }
        (Text_Title.Content, Text_EquipDes.Content) = (Data.Res.LocalizationName, Data.Res.LocalizationDes);
        Image_EquipIcon.SetSpriteDynamic(UIBattleHelper.GetEquipIcon((int)Data.Id));
        ImageSwitch_Rank.SetImage(Math.Max(0, Data.Res.SheetData.quality - 1));
        ShowResults();
    }

    /// <summary>Keeps its place also while it can't be seen.</summary>
    public void SetVisible(bool isVisible) => Node.GetOrAdd<CanvasGroup>().Alpha = isVisible ? 1 : 0;

    /// <summary>Marks what the recipes show.</summary>
    public void UpdateSelectStateByID(uint item)
    {
        foreach (var element in _composeEquipElments)
            element.IsSelect = element.EquipSrc.Id == item;
    }

    protected override void HookStart()
    {
        Button_Select.OnClick.Add(OnClickSelect);
        _dragHandler = new(OnItemInput);
    }

    protected override void HookDestroy()
    {
        _dragHandler?.Dispose();
        foreach (var element in _composeEquipElments)
            SceneObjectPoolMgr.Recycle(element.Node);
        _composeEquipElments.Clear();
    }

    /// <summary>What the player could make at once with the gift is bright.</summary>
    void ShowResults()
    {
        var results = Data.Res.DestEquipments;
        var place = RectNode.LocalPosition.X + RectNode.Rect.Center.X;
        var recipes = new Vector2(place < 0 ? place + RecipesDistance : place - RecipesDistance, 0);
        for (var i = 0; i < Math.Max(results.Length, _composeEquipElments.Count); i++)
        {
            if (i == _composeEquipElments.Count)
            {
                if (UIBattleHelper.CreatEquipElement(default) is not { } made)
                    return;
                made.Node.ResetTransfrom(Horizon_ComposeEquip.Node);
                _composeEquipElments.Add(made);
            }
            var element = _composeEquipElments[i];
            element.CloseView();
            if (i >= results.Length)
                continue;
            element.FreshView(new EquipSource(results[i], EquipSource.State.InRoundChoose)
            {
                dragHandlerKey = Index + 1,
                selectPlaneIndex = Index,
                extComposeTreeOffset = recipes,
            });
            var canMake = UIRoundSelectEquipPanel.Instance.CheckEquipCanCompose(results[i], Data.Id);
            (element.IsCompose, element.IsMissing) = (canMake, !canMake);
        }
    }

    bool OnItemInput(EquipSource item, InputListener.State state)
    {
        if (state != InputListener.State.Click || item.CurState != EquipSource.State.InRoundChoose || item.dragHandlerKey != Index + 1
            || !Node.ActiveInTree)
            return false;
        UpdateSelectStateByID(item.Id);
        return true;
    }

    void OnClickSelect()
    {
        AudioManager.PlayEffect("Sound/UI/battlebtn");
        UIRoundSelectEquipPanel.Instance.OnSelectEquip(this);
    }
}
