namespace Mirevo.Client.Battle;

/// <summary>A hero in the list of a match.</summary>
public class UIBookBattleHero : Component, IScrollViewFillItem
{
    public UIImageSwitch picRank;
    public Image headIcon, picSkillIcon;
    public Text textHoreName, textValue;
    public Image[] Signs = [];

    /// <summary>Around the skill and the synergies.</summary>
    public Node[] Marks = [];

    /// <summary>Asks the team mate for the piece.</summary>
    public Node Button_Askfor;

    ChessCardRes? _hero;

    UIPicBookBattleHero? Page => GetAbove<UIPicBookBattleHero>();

    public void SetFillParam(object? p, int idx)
    {
        if (p is not ChessCardRes hero)
            return;
        _hero = hero;
        picRank.SetImage((int)hero.Quality);
        headIcon.SetSpriteDynamic(UIBattleHelper.GetHeroIcon(hero.CardResId));
        picSkillIcon.SetSpriteDynamic(hero.GetSkillIconName);
        (textHoreName.Content, textValue.Content) = (hero.LocalizedName, Utility.ToCachedString((int)hero.BuyPrice));
        Signs.ShowSynergies(hero);
        Button_Askfor.SetActive(BattleLogicHelper.CreateInfo is { IsWatch: false, Mode: BattleMode.MirevoTeam });
        var chosen = Page?.Chosen ?? default;
        Marks[0].SetActive(chosen == (hero.CardResId, 0u));
        for (var i = 1; i < Marks.Length; i++)
            Marks[i]
                .SetActive(chosen.Hero == hero.CardResId && chosen.Synergy != 0
                    && hero.Synergies.ElementAtOrDefault(i - 1) == chosen.Synergy);
    }

    public void OnSkillBtn()
    {
        if (_hero is not null)
            Page?.ShowSkill(_hero);
    }

    /// <param name="place">Of the sign.</param>
    public void OnSign(int place)
    {
        if (_hero?.Synergies.ElementAtOrDefault(place) is { } synergy and not 0)
            Page?.ShowSynergy(_hero, synergy);
    }

    public void AskForChessman()
    {
        if (_hero is null || BattleLogicHelper.HostController is not { swigCPtr: not 0 } controller)
            return;
        controller.req_RequestTeamMateChess((uint)_hero.SheetData.id);
        UIBattleHelper.ShowErrorPopTips("UIBattle_TeamPvp_06");
    }
}
