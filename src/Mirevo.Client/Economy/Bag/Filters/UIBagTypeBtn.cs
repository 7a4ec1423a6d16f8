/*
 * Shows a goods type by name and icon, with a text and sprite of its own for Null.
 */
namespace Mirevo.Client.Economy;

public class UIBagTypeBtn : BagFilterBtn<ITEMTYPE>
{
    protected override void Show(ITEMTYPE value)
    {
        Txt.Content = value == ITEMTYPE.Null ? Localization.GetText("Bag_SellQua_0", true) : GoodsData.TypeName(value);
        Txt.Color = Plain;
        var sprite = value == ITEMTYPE.Null ? "ui_ty_pz_0" : $"ck_type_{(int)value}";
        // A type without a sprite in the atlas shows text only.
        Img.Node.SetActive(UIAtlasManager.Instance.CheckHasSprite(sprite));
        if (Img.Node.ActiveSelf)
            Img.SetSpriteDynamic(sprite);
    }
}
