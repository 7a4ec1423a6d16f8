namespace Mirevo.Client.Economy;

/// <summary>Before the player buys a pass, offers a better one for a little more.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIPopupUpgradePassport")]
[Until(Stay.Page)]
public class UIPopupUpgradePassport : UIClosableMenu<UIPopupUpgradePassport>
{
    public UIPassportAdvance Better;
    public Text TxtName, TxtAdditionalCost;

    PassportData _curData, _upData;

    public static void OpenUI(PassportData curData, PassportData upData)
    {
        ShowPopup(BattlePassportMgr.GetResKey(nameof(UIPopupUpgradePassport)), true);
        if (HasInstance)
            Instance.Fill(curData, upData);
    }

    public void TakeBetter() => Pay(_upData, isUpgrade: true);

    public void KeepChoice() => Pay(_curData, isUpgrade: false);

    /// <summary>The price on the card can be pressed, too.</summary>
    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(BattlePassportMgr.Instance.BuyPassportSucceedNtf, _ => Close());
    }

    void Fill(PassportData current, PassportData better)
    {
        (_curData, _upData) = (current, better);
        var pass = BattlePassportMgr.Instance;
        pass.SendPassportQuorrEvent(PassportEventViewType.UIPopupUpgradePassport, PassportEventViewType.UIBuyPassport);
        Better.InitUI(CfgDataMgr.Instance.GetPassportTypeDataByTypeId(better.TypeId));
        TxtName.Content = Localization.GetText($"BattlePass_recommend_WindowTitle_{better.TypeId}");
        TxtAdditionalCost.Content =
            Localization.GetText("BattlePass_recommend_UIContent_1", $"{(long)pass.PriceOf(better).Now - pass.PriceOf(current).Now:N0}");
    }

    void Pay(PassportData chosen, bool isUpgrade)
    {
        Close();
        BattlePassportMgr.SendPassportBuyUpgradeEvent(_upData.TypeId, _curData.TypeId, isUpgrade);
        BattlePassportMgr.Instance.OnPayPassport(chosen, succeedCallback: static () => BattlePassportMgr.Instance
            .SendPassportQuorrEvent(PassportEventViewType.BuyPassportSucceed, PassportEventViewType.UIPopupUpgradePassport));
    }
}
