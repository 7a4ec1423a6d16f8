namespace Mirevo.Client.Battle;

/// <summary>A hero in the list of a match.</summary>
public class UIBookBattleHero : Component, IScrollViewFillItem
{
    public UIImageSwitch picRank;
    public Image headIcon;
    public Text textHoreName, textValue;
    public UISkillItem UISkillItem;

    /// <summary>Pattern of a race or class.</summary>
    public UIHeroText UIHeroText;

    /// <summary>Asks the team mate for the piece.</summary>
    public Node Button_Askfor;

    readonly List<UIHeroText> _signs = [];
    ChessCardRes? _hero;

    UIPicBookBattleHero? Page => GetAbove<UIPicBookBattleHero>();

    public void SetFillParam(object? p, int idx)
    {
        _hero = p as ChessCardRes;
        if (_hero is not { } hero)
            return;
        picRank.SetImage((int)hero.Quality);
        headIcon.SetSpriteDynamic(UIBattleHelper.GetHeroIcon(hero.CardResId));
        textHoreName.ShowName(hero);
        textValue.Content = Utility.ToCachedString((int)hero.BuyPrice);
        var chosen = Page?.Chosen ?? default;
        UISkillItem.InitUI(hero.GetSkillIconName, chosen == (hero.CardResId, 0u), OnSkillBtn);
        _signs.ShowFor([.. hero.Synergies], UIHeroText, UIHeroText.Node.Parent!, (sign, synergy) =>
        {
            sign.InitUI(synergy, OnBtnClick);
            sign.SetChoose(chosen == (hero.CardResId, synergy));
        });
        Button_Askfor.SetActive(BattleLogicHelper.CreateInfo is
            { IsWatch: false, TeamGroup: TEAMGROUP.TypeCompetotpr, Mode: BattleMode.MirevoTeam });
    }

    public void AskForChessman()
    {
        if (_hero is null || BattleLogicHelper.HostController is not { swigCPtr: not 0 } controller || !UIBattleHelper.CheckNoPause())
            return;
        controller.req_RequestTeamMateChess((uint)_hero.SheetData.id);
        UIBattleHelper.ShowErrorPopTips("UIBattle_TeamPvp_06");
    }

    protected override void HookWake() => UIHeroText.Node.SetActive(false);

    void OnSkillBtn() => Page?.UpdateAllSkill(_hero!);

    void OnBtnClick(uint synergy) => Page?.UpdateAllHeroText(_hero!, synergy);
}
