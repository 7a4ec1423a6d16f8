/*
 * Shows the player's pass coins and the offers they can buy, and redraws both whenever one of the
 * pass or bag signals followed in HookEnable fires.
 */
namespace Mirevo.Client.Economy;

/// <summary>What the pass sells for its coins.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIHallBPShopView")]
public class UIHallBPShopView : UIAttach
{
    public Text PassportCoinText;

    /// <summary>Template of the offers, and the grid that contains them.</summary>
    public UIBPShopItem Item;
    public Node Items;

    readonly List<UIBPShopItem> _items = [];

    public override uint param => AttachTab.UIHallBPShopView;

    public static UIHallBPShopView? OpenUI(Node parent) =>
        Create(BattlePassportMgr.GetResKey(nameof(UIHallBPShopView)), true, parent) as UIHallBPShopView;

    protected override void AfterTemplateWake()
    {
        base.AfterTemplateWake();
        // Item is only the pattern that RefreshView hands to ShowFor, so it must not stand in the
        // grid as an offer itself.
        Item.Node.SetActive(false);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        var pass = BattlePassportMgr.Instance;
        Follow(RefreshView, pass.NtfPassportShopDlg, pass.DataChgDlg, pass.UnlockStateDlg, pass.PassportPassDayDlg, pass.ClickLvAwardDlg,
            BagDataMgr.Instance.DataChangeDlg);
    }

    void RefreshView()
    {
        PassportCoinText.Content = ((long)BattlePassportMgr.PassportCoin).ToGroupedString();
        // The list is built anew at each refresh, so cells are filled from the current offers and
        // not from those of an earlier call.
        _items.ShowFor([.. BattlePassportMgr.Instance.GetShopDatas()], Item, Items, static (item, offer) => item.Fill(offer));
    }
}
