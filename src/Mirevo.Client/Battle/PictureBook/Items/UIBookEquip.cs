namespace Mirevo.Client.Battle;

/// <summary>The picture of an item in the book.</summary>
[ResourceConfig("UI/Templates/Hall/PicBook/UIBookEquip")]
public class UIBookEquip : Component
{
    public UIImageSwitch picPanel;
    public Image picEquipIcon;
    public Node goChoose;

    Action<EquipmentRes>? _clicked;

    public EquipmentRes Equipment { get; private set; }

    public static UIBookEquip? Take() => SceneObjectPoolMgr.Alloc<UIBookEquip>();

    public void InitUI(EquipmentRes equipment, bool isChoose, Action<EquipmentRes>? clicked = null)
    {
        (Equipment, _clicked) = (equipment, clicked);
        Node.SetActive(true);
        goChoose.SetActive(isChoose);
        picPanel.SetImage(Math.Max(0, equipment.SheetData.quality - 1));
        picEquipIcon.SetSpriteDynamic(UIBattleHelper.GetEquipIcon(equipment.SheetData.id));
    }

    public void OnEquipClick() => _clicked?.Invoke(Equipment);
}
