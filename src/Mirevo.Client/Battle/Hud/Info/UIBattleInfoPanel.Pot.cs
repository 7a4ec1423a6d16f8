namespace Mirevo.Client.Battle;

/// <summary>In matches for money: what is played for. A click lists what each place would win now.</summary>
public partial class UIBattleInfoPanel
{
    public UIScrollNumbersTips SNtips;
    public Button Button_Pot;

    /// <summary>How many pieces there are. In these matches it stands on the table.</summary>
    public Node ChessmanCountControlPoint;

    /// <summary>Where the list appears.</summary>
    public RectNode Rect_RankGoldPoint;

    /// <summary>Null in other matches.</summary>
    [NotAuthored] public UIRankGoldTip? tipscs;

    /// <summary>The shop needs the room.</summary>
    public void OpenRankGoldTips()
    {
        if (UIHeroSelectPanel.Instance is { IsOpen: true } || tipscs is not { Node.ActiveSelf: false })
            return;
        tipscs.Node.SetActive(true);
        tipscs.FreshUI();
    }

    public void CloseRankGoldTips() => tipscs?.Node.SetActive(false);

    void InstallPot()
    {
        if (!FobblesHelper.FobblesModeEnable)
            return;
        Button_Pot.OnClick.Add(OnClickPot);
        SNtips.Initialize();
        tipscs = SceneObjectPoolMgr.Alloc<UIRankGoldTip>(Rect_RankGoldPoint);
        tipscs?.Initialize();
        CloseRankGoldTips();
    }

    void OnClickPot()
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        if (tipscs is { Node.ActiveSelf: true })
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

    void ReturnPot()
    {
        if (tipscs != null)
            SceneObjectPoolMgr.Recycle(tipscs.Node);
        tipscs = null;
    }
}
