namespace Mirevo.Client.Battle;

/// <summary>What lies behind the tabs of the shop, and the line-up that the player follows: its pieces are marked.</summary>
public partial class UIHeroSelectPanel
{
    public Button BtnRecommend, BtnOrangeCard;
    public UIHeroSelectPanelRecommend RecommendCpn;
    public UIHeroSelectPanelOrangeCard OrangeCardCpn;

    MenuTab _tab;

    public enum MenuTab { No, Formation, Probability, OrangeCard }

    /// <summary>The line-up that the player follows. Null for none.</summary>
    public RecommendData? SaveRecommendData { get; private set; }

    /// <summary>Line-ups for this player: the one chosen in the lobby, then the game's own, the best first.</summary>
    public List<RecommendData> RecommendDataList
    {
        get
        {
            var offered = LineUpAdvice.Ranked(BattleLogicHelper.LockPlayer!);
            if (Advice.RecommendSet is not "" and var chosen && Advice.GetRecommendByID(chosen) is { } lineUp)
                offered.Insert(0, new RecommendData(lineUp));
            return offered;
        }
    }

    static FormationRecommendManager Advice => FormationRecommendManager.Instance;

    static bool MayRecommend =>
        BattleLogicHelper.CreateInfo is { IsMeleeModel: false, IsGuide: false, IsWatch: false, PvpMode: not PVPMODE.CombatTraining };

    /// <summary>Follows the player's setting. Also for the tutorial.</summary>
    public void SetRecommendEnable(bool enable)
    {
        BtnRecommend.Node.SetActive(enable && MayRecommend);
        if (!BtnRecommend.Node.ActiveSelf)
        {
            SaveRecommendData = null;
            if (_tab == MenuTab.Formation)
                ShowTab(MenuTab.No);
        }
        TryRefreshRecommend();
    }

    /// <summary>All line-ups of the game count as equal, so this looks at their rows too.</summary>
    public bool IsFollowed(RecommendData lineUp) => SaveRecommendData is { } followed && lineUp == followed && lineUp.Data == followed.Data;

    /// <param name="lineUp">Null to follow none.</param>
    public void Follow(RecommendData? lineUp)
    {
        SaveRecommendData = lineUp;
        AccountProfile.SetProfileUint(AccountProfileKey.FollowedLineUp, lineUp is { IsConfig: true, Data: { } chosen } ? chosen.Id : 0);
        TryRefreshRecommend();
        if (lineUp is null)
            return;
        UIPopupTips.Show(Localization.GetText("UIBattle_RecommendSetTip"));
        if (BattleState2.IsInstanceActive && lineUp is { IsConfig: true, Data: { } row })
            BattleState2.Instance.SendBattleQuorrInfo(QUORRTYPE.BattleFormation, [2, row.Id]);
    }

    /// <summary>Marks the cards that belong to the line-up.</summary>
    public void TryRefreshRecommend()
    {
        var lineUp = MayRecommend && GameSettings.Instance.RecommendClickOn && Player == BattleLogicHelper.HostPlayer
            ? SaveRecommendData : null;
        foreach (var card in HeroSelectList)
            card.SetRecommend(card.Data.IsNotNull && lineUp?.IsShopCardInRecommend(card.Data.Res!.CardResId) == true);
    }

    /// <summary>The player has chosen another line-up, or it has become known.</summary>
    void OnRecommendSet()
    {
        if (SaveRecommendData is { } followed && (followed.IsConfig
                ? AccountProfile.GetProfileUint(AccountProfileKey.FollowedLineUp, 0) == 0 : followed.ID != Advice.RecommendSet))
            Follow(null);
        FollowChosen();
        TryRefreshRecommend();
        FreshLineUps();
    }

    /// <summary>
    /// The cards of the line-up that the player has chosen, in an earlier match or in the lobby, are marked from the beginning.
    /// </summary>
    void FollowChosen()
    {
        if (SaveRecommendData is null && AccountProfile.GetProfileUint(AccountProfileKey.FollowedLineUp, 0) is not 0 and var row)
        {
            SaveRecommendData = CfgDataMgr.Instance.RecommandList((uint)BattleLogicHelper.CreateInfo!.PvpMode)
                ?.Find(lineUp => lineUp.Data?.Id == row);
            SaveRecommendData?.ToChessmanCards();
        }
        if (SaveRecommendData is null && Advice.GetRecommendByID(Advice.RecommendSet) is { } lineUp)
            SaveRecommendData = new RecommendData(lineUp);
    }

    void FreshLineUps()
    {
        if (_tab == MenuTab.Formation)
            RecommendCpn.RefreshView();
    }

    void InitTabs()
    {
        BtnRecommend.OnClick.Add(() => OnClickTab(MenuTab.Formation));
        BtnOrangeCard.OnClick.Add(() => OnClickTab(MenuTab.OrangeCard));
        ShowTab(MenuTab.No);
        FollowChosen();
    }

    /// <summary>The lists lie over the bench.</summary>
    public void CloseLists() => ShowTab(MenuTab.No);

    void OnClickTab(MenuTab tab)
    {
        AudioManager.PlayEffect("Sound/UI/commontab");
        ShowTab(_tab == tab ? MenuTab.No : tab);
    }

    void ShowTab(MenuTab tab)
    {
        _tab = tab;
        RecommendCpn.SetVisible(tab == MenuTab.Formation);
        OrangeCardCpn.SetVisible(tab == MenuTab.OrangeCard);
    }
}
