namespace Mirevo.Client.Battle;

/// <summary>In matches for money: what is played for. A click lists what each place would win now.</summary>
sealed class PotView(UIBattleInfoPanel hud)
{
    /// <summary>Null in other matches.</summary>
    public UIRankGoldTip? Places { get; private set; }

    public void Begin()
    {
        if (!FobblesHelper.FobblesModeEnable)
            return;
        hud.Button_Pot.OnClick.Add(OnClick);
        hud.SNtips.Initialize();
        Places = SceneObjectPoolMgr.Alloc<UIRankGoldTip>(hud.Rect_RankGoldPoint);
        Places?.Initialize();
        Close();
    }

    public void End()
    {
        if (Places != null)
            SceneObjectPoolMgr.Recycle(Places.Node);
        Places = null;
    }

    public void Show(ERoundPhase phase)
    {
        var isBuilding = phase == ERoundPhase.RP_BUILD_FORMATION;
        hud.SNtips.Node.SetActive(isBuilding && FobblesHelper.FobblesModeEnable);
        if (!isBuilding)
            Close();
    }

    public void Count()
    {
        if (FobblesHelper.FobblesModeEnable)
            hud.SNtips.FreshUI();
    }

    /// <summary>The shop needs the room.</summary>
    public void Open()
    {
        if (UIHeroSelectPanel.Instance is { IsOpen: true } || Places is not { Node.ActiveSelf: false })
            return;
        Places.Node.SetActive(true);
        Places.FreshUI();
    }

    public void Close() => Places?.Node.SetActive(false);

    void OnClick()
    {
        AudioManager.PlayEffect("Sound/UI/commonbtn");
        if (Places is { Node.ActiveSelf: true })
            Close();
        else
            Open();
    }
}
