/*
 * Builds text key and sprite names from the quality's number: 3 gives Bag_SellQua_3 and
 * ui_ty_pz_3.
 */
namespace Mirevo.Client.Economy;

public class UIBagQualityBtn : BagFilterBtn<ITEMQUALITY>
{
    protected override void Show(ITEMQUALITY value)
    {
        Txt.Content = Localization.GetText($"Bag_SellQua_{(int)value}", true);
        Txt.Color = value == ITEMQUALITY.Null ? Plain : GlobalConfig.Instance.GetQualityColorBagTxt((int)value);
        Img.SetSpriteDynamic($"ui_ty_pz_{(int)value}");
        // For Null the mark keeps the sprite it already has.
        if (value != ITEMQUALITY.Null)
            Selected.SetSpriteDynamic($"ui_qztj_pinzhi_xuanzhong_{(int)value}");
    }
}
