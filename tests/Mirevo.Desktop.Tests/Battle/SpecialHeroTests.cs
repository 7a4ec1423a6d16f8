using Mirevo.Client.Battle;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>Heroes of special matches have more to say: a skill that takes time to read, and leaders that gather attack.</summary>
[Collection(nameof(Battle))]
public class SpecialHeroTests : IDisposable
{
    const int Kettleburn = 110011, LongSkill = 3150112, Leader = 150131;

    [Fact]
    public void TheyExplainMore()
    {
        using var match = new ShownMatch("match");
        MakeSpecial();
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

    public void Dispose() => ConfigManagerProcessor.ReleaseAllConfig();

    /// <summary>The tables have no such hero yet.</summary>
    static void MakeSpecial()
    {
        var (skills, heroes) = (SkillConfigManager.instance!, BattleCharacterConfigManager.instance!);
        ref var hero = ref heroes.GetDataByIndex(heroes.FindIndexById(Kettleburn));
        var skill = skills.FindIndexById(hero.skill_id);
        skills.GetDataByIndex(skill).id = LongSkill;
        ((Dictionary<ulong, int>)skills.GeteId2IndexMap())[LongSkill] = skill;
        (hero.id, hero.skill_id) = (Leader, LongSkill);
        BattleChessCardResManager.Instance.Reload();
    }
}
