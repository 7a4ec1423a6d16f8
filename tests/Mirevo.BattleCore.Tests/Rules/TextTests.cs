using System.Text.Json.Nodes;

namespace Mirevo.BattleCore.Tests;

public class TextTests
{
    static readonly ConfigBlob config = MatchSource.Parse(Given.Source).Config;

    [Theory]
    [InlineData("Hero_Name_005", "Tinderjaw", "火绒颚")]
    [InlineData("Hero_Desc_005", "Emberkin, Barkborn Tinker.", "烬裔，木灵工匠。")]
    [InlineData("Entity_1001300_Name", "Kettleburn", "沸壶客")]
    [InlineData("Skill_Desc_3000060", "Deals 198/317/515 magic damage to 3 random enemies. Takes 20/25/35 mana from them.",
        "对随机3名敌人造成198/317/515点魔法伤害。夺走这些单位20/25/35点法力。")]
    [InlineData("Skill_Desc_3000320", "Deals 162/259/421 magic damage to all enemies within range 2. Dazes them for 1/1.5/2.5 s.",
        "对周围2格内的所有敌人造成162/259/421点魔法伤害。使这些单位眩晕1/1.5/2.5秒。")]
    [InlineData("Skill_Desc_3000050", "Summons Brass Colossus.", "召唤黄铜巨像。")]
    [InlineData("Skill_Desc_6029", "+20 % critical hits, +28 mana at the start.", "暴击率+20%，初始法力+28。")]
    [InlineData("Skill_Desc_6066", "Gives 6 experience.", "获得6点经验。")]
    public void NumbersBecomeWords(string key, string english, string chinese)
    {
        Assert.Equal(english, BattleTexts.English(config)[key]);
        Assert.Equal(chinese, BattleTexts.Chinese(config, Names)[key]);
    }

    [Fact]
    public void BothLanguagesSayTheSameThings() => Assert.Equal(BattleTexts.English(config).Keys, BattleTexts.Chinese(config, Names).Keys);

    [Fact]
    public void AMissingNameIsNamed()
    {
        var names = JsonNode.Parse(Names)!;
        names["items"]!.AsObject().Remove("6012");
        Assert.Contains("6012", Assert.Throws<InvalidDataException>(() => BattleTexts.Chinese(config, names.ToJsonString())).Message);
    }

    static string Names => File.ReadAllText(Path.Combine(Given.Folder, "names-zh.json"));
}
