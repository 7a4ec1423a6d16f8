namespace Mirevo.Client.Battle;

/// <summary>In matches for money: what is played for. A click lists what each place would win now.</summary>
public partial class UIBattleInfoPanel
{
    public UIScrollNumbersTips SNtips;
    public UIRankGoldTip tipscs;
    public Button Button_Pot;

    /// <summary>The shop needs the room.</summary>
    public void OpenRankGoldTips()
    {
        if (UIHeroSelectPanel.Instance is { IsOpen: true } || tipscs.Node.ActiveSelf)
            return;
        tipscs.Node.SetActive(true);
        tipscs.FreshUI();
    }

    public void CloseRankGoldTips() => tipscs.Node.SetActive(false);

    void InstallPot()
    {
        if (!FobblesHelper.FobblesModeEnable)
            return;
        Button_Pot.OnClick.Add(OnClickPot);
        SNtips.Initialize();
        tipscs.Initialize();
    }

    void OnClickPot()
    {
        HudSound.Play("Sound/UI/commonbtn");
        if (tipscs.Node.ActiveSelf)
            CloseRankGoldTips();
        else
            OpenRankGoldTips();
    }

    void ShowPot(ERoundPhase phase)
    {
        var isBuilding = phase == ERoundPhase.RP_BUILD_FORMATION;
        SNtips.Node.SetActive(isBuilding && FobblesHelper.FobblesModeEnable);
        if (!isBuilding)
            CloseRankGoldTips();
    }

    void FreshPot()
    {
        if (FobblesHelper.FobblesModeEnable)
            SNtips.FreshUI();
    }
}
