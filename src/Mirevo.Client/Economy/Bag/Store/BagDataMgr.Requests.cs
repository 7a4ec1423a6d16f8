namespace Mirevo.Client.Economy;

public partial class BagDataMgr
{
    static void TellDone(ITEMTYPE type, string key) => UIPopupTips.Show($"{GoodsData.TypeName(type)} {Localization.GetText(key, true)}");
}
