namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    public Button Button_Store;

    /// <summary>Closed and open.</summary>
    public UIImageSwitch ImageSwitch_Store;

    /// <summary>The cards stay for the next round.</summary>
    public UIImageSwitch ImageSwitch_Lock;

    /// <summary>Called when the player closes the shop with its button.</summary>
    [NotAuthored] public Action? ClickCloseStoreEvent;

    public void SetStoreTipsLockTipActive(bool isLocked) => ImageSwitch_Lock.SetImage(isLocked ? 1 : 0);

    void RegisterButtons()
    {
        Register(Button_Store.Node, OnClickHeroStore, () => new(Localization.GetText("Battle_Title_BuyChessman"),
            Localization.GetText("Battle_Guide_BubbleTip_3")));
        Register(GuideButton_ReadChessBook.Node, OnClickReadBookButton, static () =>
        {
            var game = BattleLogicHelper.GameData;
            return new(Localization.GetText("Battle_Title_ReadBook"),
                Localization.GetText("Battle_Guide_BubbleTip_1", [game.buy_exp_cost, game.buy_exp_get_exp]),
                Localization.GetText("Battle_Guide_BubbleTip_2"));
        });
    }

    void UnregisterButtons()
    {
        InputListenerManager.UnInputRegister(Button_Store.Node);
        InputListenerManager.UnInputRegister(GuideButton_ReadChessBook.Node);
        InputListenerManager.UnInputRegister(Button_Gold);
        InputListenerManager.UnInputRegister(Button_Level);
        InputListenerManager.UnInputRegister(Trans_SpModeExpPoint);
    }

    /// <param name="help">Shown as long as the button is held.</param>
    static void Register(Node button, Action click, Func<TextBubbleTipData> help) => InputListenerManager.RegisterInputEvent(button, new InputCallback
    {
        ClickCallBack = click,
        LongPressCallBack = () =>
            UIBubbleTips.OpenBubbleTip(BubbleTipType.Text,
                new BubbleTipViewData(button, help(), false, UIBubbleTipElement.AdaptionDir.Top)),
        CancelCallBack = static _ => UIBubbleTips.CloseBubbleTip(BubbleTipType.Text),
    }, PriorityType.UI);

    void OnClickHeroStore()
    {
        var shop = UIHeroSelectPanel.Instance;
        if (!shop.IsOpen)
        {
            shop.Open();
            return;
        }
        AudioManager.PlayEffect("Sound/UI:cheeseshopopen");
        ClickCloseStoreEvent?.Invoke();
        shop.CloseShop();
    }
}
