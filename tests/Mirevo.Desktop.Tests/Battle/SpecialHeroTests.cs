namespace Mirevo.Desktop.Tests.Battle;

/// <summary>
/// Heroes that gather attack, and those of special matches: a skill that takes time to read, and cards that upgrade others.
/// </summary>
[Collection(nameof(Battle))]
public class SpecialHeroTests : IDisposable
{
    const int Kettleburn = 110011, Hero = 110071, LongSkill = 3150112, Upgrader = 150061;

    [Fact]
    public void TheyExplainMore()
    {
        using var match = new ShownMatch("match");
        LengthenSkill();
        match.Server.addChessToBag(match.Index, Kettleburn, 0);
        match.Run(1);
        var piece = UIBattleHelper.GetOwnPieces()[0];
        UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(true, piece);
        match.Run(.5f);
        var tip = BattleHeroTipElement.Instance;
        match.Until(() =>
        {
            match.Player.playerCPPCore.juntuan_atk_plus.setitem((int)piece.CharacterData.handle, 12); // the match's next news take it away
            return tip.Text_SkillPlus.Node.ActiveSelf;
        });
        Assert.Equal("12", tip.Text_SkillPlus.Content);

        match.Press(tip.Button_Skill);
        match.Run(.5f);
        var bubbles = UIBubbleTips.Instance;
        Assert.Equal((false, true), (bubbles.CheckAcitve(BubbleTipType.Skill), bubbles.CheckAcitve(BubbleTipType.Skill2)));
        bubbles.GetBubbleView<SkillTipElement2>(BubbleTipType.Skill2)!.Close();
        Assert.False(bubbles.CheckAcitve(BubbleTipType.Skill2));

        var shop = BattleHeroTipShopElement.Instance;
        shop.FreshView(new CardShowView(piece));
        Assert.Equal((false, true), (shop.Text_SkillDes.Node.ActiveSelf, shop.LongSkillDes.ActiveSelf));
    }

    [Fact]
    public void ACardLightsUpWhatItWouldUpgrade()
    {
        using var match = new ShownMatch("match");
        match.CloseShop();
        Rename(Kettleburn, Upgrader);
        BattleChessCardResManager.Instance.Reload();
        foreach (var hero in new[] { Hero, Kettleburn })
            match.Cheat(CheatCode.AddChessOnHand, hero);
        match.Run(1);
        var bench = UIChessmanPresenterPanel.Instance.HandCards;

        match.Drag(bench[1].Node.Position, bench[0].Node.Position, () =>
        {
            Assert.Equal((true, false), (bench[0].IsCanStarUpBySkillEffect, bench[1].IsCanStarUpBySkillEffect));
            Assert.False(UIBattleMirevoPresenter.Instance.IsSwappingPreview);
        });
        Assert.False(bench[0].IsCanStarUpBySkillEffect);
    }

    public void Dispose() => ConfigManagerProcessor.ReleaseAllConfig();

    static void LengthenSkill()
    {
        var (skills, heroes) = (SkillConfigManager.instance!, BattleCharacterConfigManager.instance!);
        ref var hero = ref heroes.GetDataByIndex(heroes.FindIndexById(Kettleburn));
        var skill = skills.FindIndexById(hero.skill_id);
        skills.GetDataByIndex(skill).id = LongSkill;
        ((Dictionary<ulong, int>)skills.GeteId2IndexMap())[LongSkill] = skill;
        hero.skill_id = LongSkill;
        BattleChessCardResManager.Instance.Reload();
    }

    /// <summary>The tables have no such heroes yet.</summary>
    static ref BattleCharacterData Rename(int hero, int id)
    {
        var heroes = BattleCharacterConfigManager.instance!;
        ref var row = ref heroes.GetDataByIndex(heroes.FindIndexById(hero));
        row.id = id;
        return ref row;
    }
}
