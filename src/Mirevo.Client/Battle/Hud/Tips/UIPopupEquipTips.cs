namespace Mirevo.Client.Battle;

/// <summary>Explains an item next to its picture. Closes on any press outside.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupEquipTips"), AutoCreateSingleton]
[Until(Stay.Battle)]
public class UIPopupEquipTips : UIPopupBesideTip<UIPopupEquipTips>
{
    const float PictureSize = .85f;

    [Authored] Node _content;
    [Authored] Text _textName, _textDes;
    UIBookEquip? _uIBookEquip;
    EPopupType _popType;

    public enum EPopupType
    {
        AutoPos = 0,
        /// <summary>Not supported yet: the window opens empty.</summary>
        FixPos = 1,
    }

    /// <param name="targetPoint">Ignored, like the next two.</param>
    public static void OpenUI(Node? obj, EquipmentRes equipment, EPopupType popType, RectNode? targetPoint,
        bool isOpenEquip, bool skillShortDesc)
    {
        if (Instance is not { } tip)
            return;
        tip._popType = popType;
        if (popType == EPopupType.AutoPos && obj is RectNode target)
            tip.Show(target, equipment);
    }

    protected override void OnInitialize()
    {
        FindPanel("Panle");
        When(Localization.DataChgDlg, Close);
    }

    protected override void HookUpdate()
    {
        if (_popType == EPopupType.AutoPos && PressOutside.Of(traRoot))
            Close();
    }

    void Show(RectNode target, EquipmentRes equipment)
    {
        Node.SetActive(true);
        if (_uIBookEquip == null && (_uIBookEquip = UIBookEquip.Take()) != null)
        {
            _uIBookEquip.Node.SetActive(true);
            _uIBookEquip.Node.ResetTransfrom(_content);
            _uIBookEquip.Node.LocalScale = new Vector3(PictureSize);
        }
        _uIBookEquip?.InitUI(equipment, false);
        (_textName.Content, _textDes.Content) = (equipment.LocalizationName, equipment.LocalizationDes);
        PlaceBeside(target, eTipsPos.Auto);
        traRoot.SetActive(true);
    }
}
