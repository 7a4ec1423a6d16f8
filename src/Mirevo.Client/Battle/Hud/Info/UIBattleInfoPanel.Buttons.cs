namespace Mirevo.Client.Battle;

public partial class UIBattleInfoPanel
{
    public Button Button_Store;

    /// <summary>Closed and open.</summary>
    public UIImageSwitch ImageSwitch_Store;

    /// <summary>The cards stay for the next round.</summary>
    public UIImageSwitch ImageSwitch_Lock;

    /// <summary>In a melee: its sign, and the rule as long as that is held.</summary>
    public Button Button_MeleeRuleAction;
    public Image MeleeButtonImage;
    public UIMeleeRuleWindow MeleeRuleWindow;

    /// <summary>Says what the number of pieces means, as long as that is held.</summary>
    public Node ChessCountTipWindow;

    /// <summary>Called when the player closes the shop with its button.</summary>
    public readonly Signal ClickCloseStoreEvent = new();

    public void SetStoreTipsLockTipActive(bool isLocked) => ImageSwitch_Lock.SetImage(isLocked ? 1 : 0);

    void RegisterButtons()
    {
        UIBubbleTips.RegisterButton(Button_Store.Node, OnClickHeroStore, static () => new(Localization.GetText("Battle_Title_BuyChessman"),
            UIHeroSelectPanel.SecretReason ?? Localization.GetText("Battle_Guide_BubbleTip_3")));
        UIBubbleTips.RegisterButton(GuideButton_ReadChessBook.Node, OnClickReadBookButton, static () =>
        {
            var game = MatchRules.Game;
            return new(Localization.GetText("Battle_Title_ReadBook"),
                Localization.GetText("Battle_Guide_BubbleTip_1", [game.buy_exp_cost, game.buy_exp_get_exp]),
                Localization.GetText("Battle_Guide_BubbleTip_2"));
        });
        Hold(Button_MeleeRuleAction.Node, () => MeleeRuleWindow.Node, PriorityType.UI);
        Hold(ChessmanCountPoint, () => ChessCountTipWindow, PriorityType.SceneTrigger, "Sound/UI/tipsopen", "Sound/UI/tipsclose");
    }

    /// <summary>The rules of players' maps tell those of the melee, too.</summary>
    void InstallMelee()
    {
        var match = BattleLogicHelper.CreateInfo!;
        Button_MeleeRuleAction.Node.SetActive(match is { IsMeleeModel: true, Workshop: null });
        if (!match.IsMeleeModel)
            return;
        MeleeButtonImage.SetSpriteDynamic($"MeleeIcon_{match.MeleeRule}");
        MeleeRuleWindow.Install();
    }

    /// <summary>Shows a window as long as a button is held.</summary>
    /// <param name="window">Asked for it when it is needed: some are made only then.</param>
    /// <param name="fill">Writes what it tells of the player being watched.</param>
    static void Hold(Node button, Func<Node> window, PriorityType priority, string? opening = null,
        string? closing = null, Action? fill = null)
    {
        InputListenerManager.RegisterInputEvent(button, new InputCallback
        {
            PressCallBack = () => Show(true, opening),
            CancelCallBack = _ => Show(false, closing),
        }, priority);

        void Show(bool isShown, string? sound)
        {
            if (isShown && Player is null)
                return;
            if (isShown)
                fill?.Invoke();
            window().SetActive(isShown);
            if (sound is not null)
                AudioManager.PlayEffect(sound);
        }
    }

    void OnClickHeroStore()
    {
        var shop = UIHeroSelectPanel.Instance;
        if (!shop.IsOpen)
        {
            shop.Open();
            return;
        }
        AudioManager.PlayEffect("Sound/UI:cheeseshopopen");
        ClickCloseStoreEvent.Invoke();
        shop.CloseShop();
    }
}
