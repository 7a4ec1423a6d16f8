namespace Mirevo.BattleCore.Tests;

public class ContentTests
{
    [Fact]
    public void TheContentIsSound() => Assert.Empty(ContentCheck.Problems(MatchSource.Parse(Given.Source)));

    [Theory]
    [InlineData("\"skill_id\": 3000020", "\"skill_id\": 3000021999", "110021")]
    [InlineData("\"alv2_num\": 4", "\"alv2_num\": 2", "341001")]
    [InlineData("\"alv3_num\": 5", "\"alv3_num\": 50", "341001")]
    [InlineData("\"material_1\": 6002", "\"material_1\": 6001", "6016")]
    [InlineData("\"0\": 75000000", "\"0\": 75000001", "Normal001")]
    [InlineData("\"Modeid\": 8", "\"Modeid\": 9", "Melee84")]
    [InlineData("{\"id\": 120011, \"x\": 4, \"y\": 3}", "{\"id\": 120011, \"x\": 3, \"y\": 3}", "Normal001")]
    [InlineData("\"id\": 342006", "\"id\": 342008", "342008")]
    public void AFaultIsNamedWithItsRow(string sound, string broken, string row)
    {
        var place = Given.Source.IndexOf(sound, StringComparison.Ordinal);
        var source = Given.Source[..place] + broken + Given.Source[(place + sound.Length)..];
        Assert.Contains(ContentCheck.Problems(MatchSource.Parse(source)), problem => problem.Contains(row));
    }

    [Fact]
    public void PackagedDataEqualsItsSource()
    {
        var source = MatchSource.Parse(Given.Source);
        var read = ConfigBlob.Read(source.Config.Write());

        Assert.Equal(source.Config.Rows.Select(Text), read.Rows.Select(Text));
        Assert.Equal(Text(source.Config.Core), Text(read.Core));

        static string Text(ConfigSection section) =>
            section.Name + string.Concat(section.Keys.Select(key => $"|{key}={section.Text(key)}"));
    }

    [Fact]
    public void StarsGrowOutOfTheFirstRow()
    {
        var (first, row) = (Given.Content.Characters[110011], Given.Content.Characters[110013]);
        Assert.Equal((3, 13, 110011), (row.Star, row.SortIndex, row.BaseId));
        Assert.Equal((Grown(first.Hp), Grown(first.AttackMin), Grown(first.AttackMax)), (row.Hp, row.AttackMin, row.AttackMax));
        Assert.Equal((5, 10, 15), (row.Price, row.Armour, row.MagicDefence));

        static int Grown(int value) => (int)Math.Round(value * 3.8m, MidpointRounding.AwayFromZero);
    }

    [Fact]
    public void NoTierOfASynergyGivesLessThanTheOneBefore()
    {
        var worse = from synergy in Given.Content.SynergiesInOrder
                    from tiers in synergy.Tiers.Zip(synergy.Tiers.Skip(1))
                    from gain in GainsOf(tiers.First).Zip(GainsOf(tiers.Second))
                    where gain.Second.Value < gain.First.Value
                    select $"{synergy.Name} with {tiers.Second.Needs}: {gain.Second.What}";
        Assert.Empty(worse);

        static IEnumerable<(string What, double Value)> GainsOf(SynergyRow.Tier tier)
        {
            var buff = Given.Content.Buffs[tier.BuffId];
            var better = tier.Scope == SynergyScope.Enemy ? -1 : 1;
            return
            [
                .. Enum.GetValues<Mod>().Select(mod => (mod.ToString(), (double)better * buff.Mods[mod])),
                ("Guard", buff.Gift.Guard),
                ("Training", buff.Gift.Training),
                ("Catch", buff.Gift.Catch == 0 ? 0 : 1.0 / buff.Gift.Catch),
            ];
        }
    }

    [Fact]
    public void DamagedDataIsRefusedAndNothingElseHappens()
    {
        var bytes = MatchSource.Parse(Given.Source).Config.Write();
        var random = new Random(1);
        for (var i = 0; i < 300; i++)
        {
            var damaged = i % 2 == 0 ? bytes[..random.Next(bytes.Length)] : (byte[])bytes.Clone();
            if (i % 2 != 0)
                damaged[random.Next(bytes.Length)] ^= (byte)(1 << random.Next(8));
            try
            {
                ConfigBlob.Read(damaged);
                Assert.True(i % 2 != 0, "A cut-off file was accepted.");
            }
            catch (InvalidDataException)
            {
            }
        }
    }
}
