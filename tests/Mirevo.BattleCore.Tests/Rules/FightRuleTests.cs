using System.Text.Json.Nodes;

namespace Mirevo.BattleCore.Tests;

/// <summary>One hero hits another with round numbers, so that each rule can be worked out by hand.</summary>
public class FightRuleTests
{
    const int Attacker = 110011, Victim = 110021;
    const int Sword = 6001, Coat = 6002;

    [Theory]
    [InlineData("{}", 100)]
    [InlineData("""{"atk":50}""", 150)]
    [InlineData("""{"atk_pct":50}""", 150)]
    [InlineData("""{"crit":100}""", 200)]
    public void ABlowTakesWhatTheAttackerIsWorth(string sword, int damage) =>
        Assert.All(Duel(sword: sword).Blows, blow => Assert.Equal(damage, blow.Damage.Actual));

    /// <summary>Players compare the number with that of the table, which they see without items.</summary>
    [Fact]
    public void ASwordLeavesTheSpeedAsItIs() =>
        Assert.All(Given.Content.Characters.Values.Where(hero => hero.Kind == CharacterKind.Hero), hero =>
            Assert.Equal(Given.Content.Skills[hero.AttackId].Cooldown,
                RuleFunctions.Attributes(Given.Content, hero.Id, [Sword]).Values.AttackCooldown));

    [Fact]
    public void FireBurnsThroughArmourButNotThroughMagicDefence()
    {
        var blows = Duel(sword: """{"burn":40}""", coat: """{"mr":50}""").Blows;
        Assert.Equal([(100, DamageType.Physical), (20, DamageType.Magic)],
            blows.Take(2).Select(blow => (blow.Damage.Actual, blow.Damage.Type)));
    }

    [Fact]
    public void AShieldIsUsedUpBeforeAnybodyIsHurt() =>
        Assert.Equal([10_000, 10_000, 9_900], Duel(coat: """{"shield_pct":2}""").Blows.Take(3).Select(blow => blow.Damage.HpLeft));

    [Fact]
    public void WhoStealsLifeGetsItsShareOfEachBlow()
    {
        var stolen = Duel(sword: """{"vamp":50}""", change: heroes => heroes[Victim]["atk_range"] = 150).Stolen;
        Assert.NotEmpty(stolen);
        Assert.All(stolen, amount => Assert.Equal(50, amount));
    }

    [Fact]
    public void TenBlowsFillTheManaForASkill()
    {
        var skills = Duel(seconds: 15).Skills.Select(skill => skill.Skill).ToList();
        Assert.Equal(10, skills.IndexOf(Given.Content.Characters[Attacker].SkillId));
    }

    /// <summary>Forty for all of the health, and fifteen at most.</summary>
    [Theory]
    [InlineData(1000, 4)]
    [InlineData(5000, 15)]
    public void AWoundGivesManaByItsDepth(int attack, int mana)
    {
        var fight = Duel(seconds: 1, change: heroes => (heroes[Attacker]["atk_min"], heroes[Attacker]["atk_max"]) = (attack, attack));
        Assert.Equal(mana, Assert.Single(fight.Blows).Unit.Mana);
    }

    [Fact]
    public void WhoIsDazedDoesNothingUntilItEnds()
    {
        var fight = Duel(skill: """[{"op":"buff","select":"target","buff":200001,"time":[3]}]""", change: heroes =>
        {
            heroes[Attacker]["magic"] = 100;
            heroes[Victim]["atk_range"] = 150;
        });
        var begin = fight.Skills.First(skill => skill.Skill == Given.Content.Characters[Attacker].SkillId).Step;
        var struck = fight.Blows.Where(blow => blow.Unit.Player == 0).Select(blow => blow.Step - begin).Where(step => step > 0).ToList();
        Assert.InRange(struck.Min(), MatchClock.StepsOf(3000), MatchClock.StepsOf(5000));
    }

    [Theory]
    [InlineData("""{"mr":40,"armour":90}""", 120)]
    [InlineData("""{"mr":-20}""", 240)]
    [InlineData("""{"mr":95}""", 40)] // eighty at most
    [InlineData("""{"mr":40,"reduce_pct":50}""", 60)]
    public void MagicDefenceTakesItsShareOfMagicOnly(string coat, int damage)
    {
        var blows = Duel(coat: coat, skill: """[{"op":"damage","select":"target","type":"magic","value":[200]}]""", change: FullOfMana).Blows;
        Assert.All(blows.Where(blow => blow.Damage.IsSkill), blow => Assert.Equal((damage, DamageType.Magic),
            (blow.Damage.Actual, blow.Damage.Type)));
        Assert.Contains(blows, blow => blow.Damage.IsSkill);
    }

    /// <summary>Emboldened and Fierce give 30 % of attack each. The skill comes only once in this time.</summary>
    [Fact]
    public void DifferentBuffsAddUpAndTheSameOneOnlyBeginsAnew()
    {
        var fight = Duel(seconds: 8, skill: """
            [{"op":"buff","select":"self","buff":200004,"time":[5]},{"op":"buff","select":"self","buff":200004,"time":[5]},
             {"op":"buff","select":"self","buff":200014,"time":[3]}]
            """, change: FullOfMana);
        Assert.Equal([160, 130, 100], fight.Blows.Select(blow => blow.Damage.Actual).Distinct());
    }

    [Fact]
    public void TheNearestIsStruckFirstAndThenUntilItFalls()
    {
        var fight = Duel(seconds: 30, change: heroes =>
        {
            heroes[Attacker]["atk_range"] = 900;
            (heroes[Victim]["hp"], heroes[Victim]["hp_max"]) = (250, 250);
        }, victims: [(0, 0), (4, 2), (4, 3), (0, 3)]);
        Assert.Equal([(3, 4), (3, 5), (7, 4), (7, 7)], fight.Blows.Select(blow => (blow.Unit.X, blow.Unit.Y)).Distinct());
        Assert.Equal(4, fight.Blows.Count(blow => blow.Damage.HpLeft == 0));
    }

    [Fact]
    public void WhoRidesToItsVictimStrikesWhenItHasLanded()
    {
        var fight = Duel(change: heroes =>
        {
            FullOfMana(heroes);
            heroes[Attacker]["atk_range"] = 900;
        }, skill: """
            [{"op":"leap","select":"farthest_enemy","object":500007},{"op":"damage","select":"target","value":[500]}]
            """, victims: [(4, 3), (4, 0)]);
        var cast = fight.Skills.First(skill => skill.Skill == Given.Content.Characters[Attacker].SkillId).Step;
        var blow = fight.Blows.First(blow => blow.Damage.IsSkill);
        Assert.Equal((3, 7), (blow.Unit.X, blow.Unit.Y));
        Assert.Equal(MatchClock.StepsOf(300 * 1000 / 900), blow.Step - cast);
        Assert.Equal((3, 6), (fight.Units[(0, 1)].X, fight.Units[(0, 1)].Y));
    }

    /// <summary>One shot for all, and what comes with it.</summary>
    [Fact]
    public void AHailStrikesEverybodyAtOnce()
    {
        var fight = Duel(seconds: 3, change: FullOfMana, skill: """
            [{"op":"damage","select":"enemies_near_target","radius":2,"value":[500],"object":500012},
             {"op":"buff","select":"enemies_near_target","radius":2,"buff":200005,"time":[9]}]
            """, victims: [(4, 3), (4, 1), (4, 0)]);
        Assert.Equal([(3, 4), (3, 6)], fight.Blows.Where(blow => blow.Damage.IsSkill).Select(blow => (blow.Unit.X, blow.Unit.Y)));
        Assert.Single(fight.Blows.Where(blow => blow.Damage.IsSkill).Select(blow => blow.Step).Distinct());
        Assert.True(fight.Blows[^1].Damage.Actual > 100); // bewitched, and so without armour
    }

    [Fact]
    public void NobodyAimsAtWhoIsHidden()
    {
        var fight = Duel(skill: """[{"op":"buff","select":"self","buff":200007,"time":[4]}]""", change: heroes =>
        {
            FullOfMana(heroes);
            heroes[Victim]["atk_range"] = 150;
        });
        var hidden = fight.Skills.First(skill => skill.Skill == Given.Content.Characters[Attacker].SkillId).Step;
        var struck = fight.Blows.Where(blow => blow.Unit.Player == 0).Select(blow => blow.Step - hidden).Where(step => step > 10).ToList();
        Assert.InRange(struck.Min(), MatchClock.StepsOf(4000), MatchClock.StepsOf(6000));
    }

    static void FullOfMana(Dictionary<int, JsonNode> heroes) => heroes[Attacker]["magic"] = 100;

    /// <summary>After twenty seconds, by twelve hundredths each second.</summary>
    [Fact]
    public void ALongFightGrowsHarder()
    {
        var blows = Duel(seconds: 30).Blows;
        Assert.All(blows,
            blow => Assert.Equal(100 + 12 * Math.Max(0, (blow.Step - MatchClock.StepsOf(20_000) + 30) / 30), blow.Damage.Actual));
        Assert.True(blows[^1].Damage.Actual > 200);
    }

    /// <summary>The attacker takes 100 at each blow. The victim has 10,000, no defence, and can't reach anybody.</summary>
    /// <param name="sword">What the attacker's item changes; the coat is the victim's.</param>
    /// <param name="victims">Where they stand, if there are several.</param>
    static Witness Duel(string sword = "{}", string coat = "{}", string skill = "[]", int seconds = 10,
        Action<Dictionary<int, JsonNode>>? change = null, (int X, int Y)[]? victims = null)
    {
        var source = JsonNode.Parse(Given.Source)!;
        var heroes = Rows("characters");
        foreach (var (id, attack, range) in new[] { (Attacker, 100, 150), (Victim, 100, 0) })
            foreach (var (name, value) in new[]
            {
                ("hp", 10_000), ("hp_max", 10_000), ("hp_recover", 0), ("magic", 0), ("magic_max", 100),
                ("physic_defence", 0), ("magic_defence", 0), ("dodge", 0), ("movable", 0), ("atk_min", attack),
                ("atk_max", attack), ("atk_range", range),
            })
                heroes[id][name] = value;
        var (items, buffs) = (Rows("equipment"), Rows("buffs"));
        foreach (var (item, mods) in new[] { (Sword, sword), (Coat, coat) })
            buffs[(int)items[item]["buff1_id"]!]["mods"] = JsonNode.Parse(mods);
        Rows("skills")[(int)heroes[Attacker]["skill_id"]!]["effects"] = JsonNode.Parse(skill);
        change?.Invoke(heroes);

        var others = (victims ?? [(3, 3)]).Select((cell, i) => new LineupPiece(Victim, i + 2, cell.X, cell.Y, [new(Coat, i + 2)]));
        var witness = new Witness();
        Fight.Run(MatchContent.FromSource(source.ToJsonString()), new FightSetup
        {
            Home = new(0, [new(Attacker, 1, 3, 3, [new(Sword, 1)])], []),
            Visitor = new(1, [.. others], []),
            LongestTime = MatchClock.StepsOf(seconds * 1000),
        }, witness);
        return witness;

        Dictionary<int, JsonNode> Rows(string table) => source[table]!.AsArray().ToDictionary(row => (int)row!["id"]!, row => row!);
    }
}
