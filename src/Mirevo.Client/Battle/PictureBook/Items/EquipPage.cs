namespace Mirevo.Client.Battle;

/// <summary>All items, and beside them how the chosen one is made and what it is good for.</summary>
public abstract class EquipPage<T> : BookPage<T> where T : EquipPage<T>
{
    const float ScrollSpeed = 2;

    /// <summary>Pattern of an item.</summary>
    public UIBookEquip UIBookEquip;
    public GridLayout Content;
    public ScrollView Items;
    public UIEquipAnimCtrl Recipes;

    readonly List<UIBookEquip> _cells = [];

    public override void OnTemplateWake() => UIBookEquip.Node.SetActive(false);

    public override void InitUI(object? arg = null)
    {
        if (EquipRows.GetAllEquipmentRes is [var first, ..])
            ShowAllEquip(first);
    }

    void ShowAllEquip(EquipmentRes item)
    {
        Recipes.FreshView(item, FreshEquipShow);
        FreshEquipShow(item);
    }

    void FreshEquipShow(EquipmentRes chosen)
    {
        _cells.ShowFor(EquipRows.GetAllEquipmentRes, UIBookEquip, Content.Node,
            (cell, item) => cell.InitUI(item, item.SheetData.id == chosen.SheetData.id, ShowAllEquip));
        if (_cells.Find(cell => cell.Equipment.SheetData.id == chosen.SheetData.id) is { } shown)
            ScrollRectExtension.DragTargetToViewPort(Items, shown.RectNode, null, ScrollSpeed);
    }
}

public class UIPicBookEquip : EquipPage<UIPicBookEquip>;

public class UIPicBookBattleEquip : EquipPage<UIPicBookBattleEquip>;
