namespace Mirevo.Client.Battle;

/// <summary>Explains an item next to its picture. Closes on any press outside.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupEquipTips"), AutoCreateSingleton]
[Until(Stay.Battle)]
public class UIPopupEquipTips : UIPopupBesideTip<UIPopupEquipTips>
{
    const float PictureSize = .85f;

    Node equipContent;
    Text textName, textDes;
    UIBookEquip? uIBookEquip;
    EPopupType _popType;

    public enum EPopupType
    {
        AutoPos = 0,
        /// <summary>Not supported yet: the window opens empty.</summary>
        FixPos = 1,
    }

    /// <param name="targetPoint">Ignored, like the next two.</param>
    public static void OpenUI(Node? obj, EquipmentRes equipment, EPopupType popType, RectNode? targetPoint, bool isOpenEquip, bool skillShortDesc)
    {
        if (Instance is not { } tip)
            return;
        tip._popType = popType;
        if (popType == EPopupType.AutoPos && obj is RectNode target)
            tip.Show(target, equipment);
    }

    protected override void OnInitialize()
    {
        var link = FindPanel("Panle");
        (equipContent, textName, textDes) = (link.Get("Content")!, link.Get<Text>("textName")!, link.Get<Text>("textDes")!);
        Localization.DataChgDlg += Close;
    }

    protected override void OnUninitialize() => Localization.DataChgDlg -= Close;

    protected override void HookUpdate()
    {
        if (_popType == EPopupType.AutoPos && PressOutside.Of(traRoot))
            Close();
    }

    void Show(RectNode target, EquipmentRes equipment)
    {
        Node.SetActive(true);
        if (uIBookEquip == null && (uIBookEquip = UIBookEquip.Take()) != null)
        {
            uIBookEquip.Node.SetActive(true);
            uIBookEquip.Node.ResetTransfrom(equipContent);
            uIBookEquip.Node.LocalScale = new Vector3(PictureSize);
        }
        uIBookEquip?.InitUI(equipment, false);
        (textName.Content, textDes.Content) = (equipment.LocalizationName, equipment.LocalizationDes);
        PlaceBeside(target, eTipsPos.Auto);
        traRoot.SetActive(true);
    }
}
