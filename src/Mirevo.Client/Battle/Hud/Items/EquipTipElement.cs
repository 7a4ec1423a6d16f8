/*
 * Fills a tip with an item's name and description and, if the item has a recipe, builds one
 * picture per part under the compose point. The pictures built while refreshing are kept in a
 * list, and closing uses that list to clear each one and give its node back to the pool.
 */
namespace Mirevo.Client.Battle;

/// <summary>Explains an item, and what it is made of.</summary>
[BubbleTipsUI, BubbleTip(BubbleTipType.Equip), ResourceConfig("UI/Templates/Battle/Tips/Element/EquipTipElement")]
public class EquipTipElement : UIBubbleTipElement
{
    public Text Text_Name, Text_Des;

    /// <summary>Hidden for items that aren't made.</summary>
    public Node Text_material;
    public RectNode EquipComposPoint;

    readonly List<UIEquipElement> _childObjList = [];

    protected override void OnFresh()
    {
        var item = new EquipmentRes(ViewData?.Data as uint? ?? 0);
        (Text_Name.Content, Text_Des.Content) = (item.LocalizationName, item.LocalizationDes);
        Text_material.SetActive(item.SrcEquipemnts.Length > 0);
        EquipComposPoint.SetActive(item.SrcEquipemnts.Length > 0);
        foreach (var part in item.SrcEquipemnts)
        {
            // One failed picture ends the loop. Those built before it are already listed, so
            // closing still recycles them.
            if (UIBattleHelper.CreatEquipElement(new EquipSource(part)) is not { } element)
                return;
            element.Node.ResetTransfrom(EquipComposPoint);
            _childObjList.Add(element);
        }
    }

    protected override void OnClose()
    {
        foreach (var element in _childObjList)
        {
            element.ClearView();
            SceneObjectPoolMgr.Recycle(element.Node);
        }
        _childObjList.Clear();
    }
}
