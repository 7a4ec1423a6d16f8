using System.Text.Json.Nodes;
using Mirevo.BattleCore;
using Mirevo.TestKit;

namespace Mirevo.ContentBuilder.Tests;

/// <summary>What players read of a skill or an item is what the fight does.</summary>
public class DescriptionTests
{
    const int Skill = 3000010, Item = 6001, BuffOfItem = 210001;

    [Theory]
    [InlineData("""
        [{"op":"damage","select":"random_enemies","count":3,"value":[10,20,30],"type":"magic"},
         {"op":"mana","select":"random_enemies","count":3,"value":[-5,-5,-6]}]
        """, "Deals 10/20/30 magic damage to 3 random enemies. Takes 5/5/6 mana from them")] // the same three
    [InlineData("""
        [{"op":"heal","select":"all_allies","value":[10]},{"op":"damage","select":"all_enemies","value":[7],"type":"physical"}]
        """,
        "Heals all allies by 10. Deals 7 physical damage to all enemies")]
    [InlineData("""[{"op":"buff","select":"self","buff":200007,"time":[2,2.5,3.5]}]""", "Nobody can aim at it for 2/2.5/3.5s")]
    public void ASkillSaysWhomItReaches(string effects, string text) =>
        Assert.Equal(text, TextOf("skills", Skill, "effects", effects, Skill));

    /// <summary>As the fight multiplies it.</summary>
    [Fact]
    public void FireGrowsWithTheStars() =>
        Assert.Equal("+10/18/38 magic damage per hit, +5 armour", TextOf("buffs", BuffOfItem, "mods", """{"burn":10,"armour":5}""", Item));

    static string TextOf(string table, int row, string column, string value, int description)
    {
        var content = Path.Combine(Repository.Root, "content");
        var json = JsonNode.Parse(File.ReadAllText(Path.Combine(content, "battle/match.json")))!;
        json[table]!.AsArray().First(other => (int)other!["id"]! == row)![column] = JsonNode.Parse(value);
        var texts = TextTable.Read("texts/English", SourceTree.Read(content).Under("texts/English", ".txt"), new FaultList());
        var names = new Dictionary<int, string> { [130011] = "Clockwork Hound", [130021] = "Brass Colossus" };
        return new DescriptionWriter(MatchSource.Parse(json.ToJsonString()), texts, names).Write()
            .First(text => text.Key == DescriptionWriter.KeyOf(description)).Text;
    }
}
