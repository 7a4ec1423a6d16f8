using Mirevo.TestKit;

namespace Mirevo.ContentBuilder.Tests;

/// <summary>Somebody copies the rows of a hero and its skill, and forgets all the other files.</summary>
public class NewHeroTests
{
    const string Match = "battle/match.json";

    [Theory]
    [InlineData("a \"ChessList\"")]
    [InlineData("art/models/h099.model")]
    [InlineData("'hero_1099'")]
    [InlineData("'IconHero_1099'")]
    [InlineData("'skill_h099'")]
    [InlineData("no effect 'splash_cast_skyherd'")]
    [InlineData("tables/chessshareinfo.json")]
    [InlineData("texts/battle/Chinese.txt: 110991 = …")]
    [InlineData("texts/battle/Chinese.txt: 3000990 = …")]
    public void TheBuildNamesWhatANewHeroLacks(string part) =>
        Assert.Contains(_faults, fault => fault.Text.Contains(part, StringComparison.Ordinal));

    [Fact]
    public void ItNamesTheRowsOfTheNewHeroOnly() => Assert.All(_faults, fault => Assert.Contains("099", _rows[fault.Line - 1]));

    static readonly string[] _rows = [.. File.ReadLines(Path.Combine(Repository.Root, "content", Match)).SelectMany(WithCopy)];

    static readonly SourceFault[] _faults = Build();

    static string[] WithCopy(string row) => row.Contains("{\"id\": 110641,") || row.Contains("{\"id\": 300064")
        ? [row.TrimEnd(',') + ",", row.Replace("064", "099").Replace(" 641,", " 991,").Replace("Cloud Quake", "Cloud Splash")] : [row];

    static SourceFault[] Build()
    {
        var rows = new SourceFile(Match, System.Text.Encoding.UTF8.GetBytes(string.Join('\n', _rows)));
        var content = SourceTree.Read(Path.Combine(Repository.Root, "content"));
        var sources = new SourceTree(((string[])["art", "effects", "tables", "texts"]).SelectMany(folder => content.Under(folder)).Append(rows));
        var faults = new FaultList();
        var build = new Build(sources, faults, new Store(Path.GetTempPath()), new Package(Path.GetTempPath(), faults));
        foreach (var step in (IContentStep[])[new ArtStep(), new MatchStep(), new EffectStep(), new TextStep(), new TableStep(),
            new BattlePartsStep(), new BattleTableStep()])
            faults.Try(() => step.Plan(build));
        return faults.Sorted();
    }
}
