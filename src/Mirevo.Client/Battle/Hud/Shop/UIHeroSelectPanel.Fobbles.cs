using RefreshStatus = Mirevo.Client.Battle.FobblesHelper.RefreshStatus;

namespace Mirevo.Client.Battle;

/// <summary>In matches that are played for money, some new cards are free, and those beyond the gold cost of what is played for.</summary>
public partial class UIHeroSelectPanel
{
    public UIFobblesButtonCD BtnFresh_Fobbles;

    /// <summary>What the player has left of it.</summary>
    public Text FobblesMoney;
    public Image Image_FobblesMoney;

    static int RefreshCost =>
        FobblesHelper.FobblesModeEnable ? FobblesHelper.GoldReFreshCost : MatchRules.Game.refresh_shop_cost;

    void InitFobbles() => BtnFresh_Fobbles.Btn.OnClick.Add(OnClickFreshFobbles);

    void InstallFobbles()
    {
        if (!FobblesHelper.FobblesModeEnable || FobblesHelper.MoneyData is not { } money)
            return;
        Image_FobblesMoney.SetSpriteDynamic(money.Icon);
        BtnFresh_Fobbles.ImgCurrency.SetSpriteDynamic(money.Icon);
    }

    /// <summary>Free cards come before items, and items before what costs something.</summary>
    void FreshFobbles()
    {
        if (!FobblesHelper.FobblesModeEnable)
            return;
        var player = Player!.playerCPPCore;
        var isVisiting = BattleLogicHelper.HostPlayer is { } own && own != Player; // then the way back stands there
        FobblesMoney.Node.Parent!.SetActive(FobblesHelper.TokensRefreshEnable && !isVisiting);
        FobblesMoney.Content = Utility.ToCachedString(player.current_ttq);
        var (status, hasItem) = (FobblesHelper.CheckReFreshStatus(), BtnFresh_Low.Node.ActiveSelf);
        var isShown = BattleLogicHelper.MayPlay && !IsForbiddenFreshButton;
        GuideButton_Fresh.Node.SetActive(isShown && status == RefreshStatus.GoldEnable && !hasItem);
        BtnFresh_Fobbles.Node.SetActive(isShown && (status == RefreshStatus.FreeEnable || status != RefreshStatus.GoldEnable && !hasItem));
        BtnFresh_Low.Node.SetActive(hasItem && status != RefreshStatus.FreeEnable);
        BtnFresh_Fobbles.Node.GetOrAdd<GrayGraphics>().SetGray(status == RefreshStatus.ReachMax);
        BtnFresh_Fobbles.RootValue.SetActive(status == RefreshStatus.MoneyEnable);
        BtnFresh_Fobbles.TxtValue.Content = Utility.ToCachedString(player.refresh_shop_costs);
        BtnFresh_Fobbles.TxtTip.Content = status switch
        {
            RefreshStatus.FreeEnable => Localization.GetFact("MoneyBattle_des_7", player.free_shop_refresh_count),
            RefreshStatus.ReachMax => Localization.GetText("MoneyBattle_des_6"),
            _ => "",
        };
    }

    void OnClickFreshFobbles()
    {
        if (!UIBattleHelper.CheckMayAct())
            return;
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        var status = FobblesHelper.CheckReFreshStatus();
        if (status == RefreshStatus.ReachMax)
            return;
        if (status == RefreshStatus.MoneyEnable && Player!.playerCPPCore is var player && player.current_ttq < player.refresh_shop_costs)
        {
            if (FobblesHelper.MoneyData is { Type: ITEMTYPE.Money or ITEMTYPE.Diamond } money)
                UIBattleHelper.ShowErrorPopTips(money.Type == ITEMTYPE.Money ? "BattlePassport_Shop_5" : "BattlePassport_Shop_6");
            return;
        }
        Refresh(BtnFresh_Fobbles);
    }
}
