namespace Mirevo.Client.Battle;

/// <summary>Buttons that open something: the shop, the menu, the book and the record.</summary>
static class HudButtons
{
    public static void Register(UIBattleInfoPanel hud)
    {
        UIBubbleTips.RegisterButton(hud.Button_Store.Node, () => OnClickShop(hud), static () => new(
            Localization.GetText("Battle_Title_BuyChessman"),
            UIHeroSelectPanel.SecretReason ?? Localization.GetText("Battle_Guide_BubbleTip_3")));
        hud.Button_Set.OnClick.Add(OnClickMenu);
        hud.Button_BaiKe.OnClick.Add(OnClickBook);
        hud.Button_Record.OnClick.Add(OnClickRecord);
    }

    static void OnClickShop(UIBattleInfoPanel hud)
    {
        var shop = UIHeroSelectPanel.Instance;
        if (!shop.IsOpen)
        {
            shop.Open();
            return;
        }
        AudioManager.PlayEffect("Sound/UI:cheeseshopopen");
        hud.ClickCloseStoreEvent.Invoke();
        shop.CloseShop();
    }

    static void OnClickMenu()
    {
        AudioManager.PlayEffect("Sound/UI/General_Button_2");
        UIBattleMenu.Show();
    }

    static void OnClickBook()
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        UIBattlePicBook.OpenUI(AttachTab.UIPicBookBattleHero);
    }

    static void OnClickRecord()
    {
        var record = UIMatchRecordPanel.Instance;
        if (record.IsOpen)
            UISwitchViewControl.Instance.CloseView(record.Node, true);
        else
            UISwitchViewControl.Instance.OpenView(record.Node);
    }
}
