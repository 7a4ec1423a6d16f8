namespace Mirevo.Client.Battle;

/// <summary>An item that suits a hero, in words.</summary>
public class UIPicBookHeroInfoEquip : Component
{
    public UIImageSwitch picPanel;
    public Image picEquip;
    public Text TextName, Text_Des;

    public void InitUI(EquipmentRes item)
    {
        picPanel.SetImage(Math.Max(0, item.SheetData.quality - 1));
        picEquip.SetSpriteDynamic(UIBattleHelper.GetEquipIcon(item.SheetData.id));
        (TextName.Content, Text_Des.Content) = (item.LocalizationName, item.LocalizationDes);
    }
}
