namespace Mirevo.Client.Battle;

public partial class UIHeroSelectPanel
{
    public void Open() => UISwitchViewControl.Instance.OpenView(Node);

    public void CloseShop() => UISwitchViewControl.Instance.CloseView(Node, true);

    void OnOpen(object? isMute)
    {
        UIBattleInfoPanel.Instance.OnHeroSelectPanelOpen();
        if (Player is not { playerCPPCore.is_dead: false })
        {
            CloseShop();
            return;
        }
        var isNew = !IsOpen;
        if (isNew)
        {
            IsOpen = true;
            IsExitNewCardInfo = false;
            Content.SetActive(true);
            Rim.SetActive(true);
            ViewAnim.DoSetBool("IsOpen", true);
            ShowOdds(false);
            UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(false, default);
            ShowAround(isShopOpen: true);
            if (isMute is not true)
                AudioManager.PlayEffect("Sound/UI/cheeseshopopen");
        }
        FreshButtons();
        FreshCards();
        if (isNew && !_isLock)
            Deal();
    }

    void OnClose()
    {
        if (!IsOpen)
            return;
        IsOpen = IsClickClose = false;
        ViewAnim.DoSetBool("IsOpen", false);
        Content.SetActive(false);
        Rim.SetActive(false);
        ShowTab(MenuTab.No);
        if (BattleHeroTipShopElement.HasInstance)
            BattleHeroTipShopElement.Instance.CloseView();
        ShowAround(isShopOpen: false);
        FreshButtons();
    }

    static void ShowAround(bool isShopOpen)
    {
        UIBattleInfoPanel.Instance.ImageSwitch_Store.SetImage(isShopOpen ? 1 : 0);
        UIBattleInfoPanel.Instance.Rect_ChatPoint.SetActive(!isShopOpen);
        if (UIBattleGroupBuffPanel.HasInstance)
            UIBattleGroupBuffPanel.Instance.SetMinView(isShopOpen);
        UIBattleMirevoMode.Instance.SetGameMaskActive(isShopOpen, true);
        VoiceManager.Instance?.EnableUINvoice(!isShopOpen);
    }

    /// <summary>A new build phase opens the shop, unless the player has something in the hand. Then it waits.</summary>
    void BeginBuilding()
    {
        FreshButtons();
        IsExitNewCardInfo |= !BattleLogicHelper.MayAct;
        if (!BattleLogicHelper.MayPlay || !IsActiveAutoOpenStore || BattleLogicHelper.IsPause)
            return;
        if (UIBattleHelper.IsBusy || UIRoundSelectEquipPanel.Instance is { IsOpen: true })
            IsExitNewCardInfo = true;
        else
            Open();
        if (!_isLock)
            Deal();
    }

    void OnTouchDown()
    {
        if (BattleHeroTipShopElement.Instance is { CardShowData: not null } tip)
        {
            tip.CloseView();
            return;
        }
        var pressed = InputListenerManager.Instance.GetSelectObject(typeof(RectNode), typeof(HeroCardElement));
        IsClickClose = IsOpen
            && (pressed == null || pressed == Rect_GuideMask || pressed == UIBattleGroupBuffPanel.Instance?.Button_OpenUnActiveBuff.Node);
    }

    void OnTouchUp()
    {
        if (IsClickClose && !IsForbiddenClosePanel)
            CloseShop();
        IsClickClose = false;
        if (IsExitNewCardInfo && BattleLogicHelper.MayPlay && !UIBattleHelper.IsBusy
            && !UISwitchViewControl.Instance.CheckIsExitActiveView(BattleSwitchConfig.CenterArea))
            Open();
    }
}
