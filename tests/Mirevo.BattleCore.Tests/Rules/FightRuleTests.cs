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
    static Witness Duel(string sword = "{}", string coat = "{}", string skill = "[]", int seconds = 10,
        Action<Dictionary<int, JsonNode>>? change = null)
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

        var witness = new Witness();
        Fight.Run(MatchContent.FromSource(source.ToJsonString()), new FightSetup
        {
            Home = new(0, [new(Attacker, 1, 3, 3, [new(Sword, 1)])], []),
            Visitor = new(1, [new(Victim, 2, 3, 3, [new(Coat, 2)])], []),
            LongestTime = MatchClock.StepsOf(seconds * 1000),
        }, witness);
        return witness;

        Dictionary<int, JsonNode> Rows(string table) => source[table]!.AsArray().ToDictionary(row => (int)row!["id"]!, row => row!);
    }
}
