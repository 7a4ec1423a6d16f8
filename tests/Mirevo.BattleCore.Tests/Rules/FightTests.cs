namespace Mirevo.BattleCore.Tests;

public class FightTests
{
    [Fact]
    public void LogsTellTheSameStoryAsTheResult()
    {
        var random = new Random(5);
        var log = new FightLog();
        for (var i = 0; i < 200; i++)
        {
            var setup = RandomFight(random);
            var result = Fight.Run(Given.Content, setup, log);
            var reader = new FightLogReader(log.Finish(HeaderOf(result)));

            var witness = new Witness();
            var steps = 1;
            while (!reader.Advance(witness))
                steps++;
            Assert.Equal((result.Steps, 0, 0, 0), (steps, witness.ShotsInTheAir, witness.EnemiesHelped, witness.Overfull));
            foreach (var unit in result.Units)
            {
                var seen = witness.Units[(unit.Side, unit.Handle)];
                Assert.Equal(unit.Survived, seen.IsAlive);
                Assert.Equal(unit.Survived, seen.Hp > 0);
                Assert.Equal((unit.X, unit.Y), (seen.X, seen.Y));
            }

            // The result does not depend on who listens.
            Assert.Equal(result.Units, Fight.Run(Given.Content, setup).Units);
        }
    }

    [Fact]
    public void ALogPlaysAgainFromTheStart()
    {
        var log = new FightLog();
        var result = Fight.Run(Given.Content, RandomFight(new Random(9)), log);
        var reader = new FightLogReader(log.Finish(HeaderOf(result)));
        var again = new FightLog();
        for (var i = 0; i < 40; i++)
            reader.Advance(again);
        again.Finish(default);

        reader.Rewind();
        while (!reader.Advance(again))
        {
        }
        Fight.Run(Given.Content, RandomFight(new Random(9)), log);
        Assert.Equal(log.Finish(HeaderOf(result)), again.Finish(HeaderOf(result)));
    }

    [Fact]
    public void ADamagedLogIsRefusedBeforeItPlays()
    {
        var log = new FightLog();
        var bytes = log.Finish(HeaderOf(Fight.Run(Given.Content, RandomFight(new Random(3)), log)));
        var random = new Random(4);
        var refused = 0;
        for (var i = 0; i < 300; i++)
        {
            var damaged = i % 2 == 0 ? bytes[..random.Next(bytes.Length)] : (byte[])bytes.Clone();
            if (i % 2 != 0)
                damaged[random.Next(bytes.Length)] ^= (byte)(1 << random.Next(8));
            try
            {
                var reader = new FightLogReader(damaged);
                var witness = new Witness();
                while (!reader.Advance(witness))
                {
                }
            }
            catch (InvalidDataException)
            {
                refused++;
            }
        }
        Assert.InRange(refused, 150, 300);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1000, 3768)]
    [InlineData(-1000, -3768)]
    [InlineData(100000, 9000)]
    [InlineData(-100000, -10000)]
    public void ArmourBlocksItsShare(int armour, int share) => Assert.Equal(share, RuleFunctions.ArmourShare(armour));

    [Fact]
    public void BothSidesHaveEqualChances()
    {
        // The same line-up on both sides: what is left is the order of moves, which the seed decides.
        var random = new Random(11);
        int home = 0, visitor = 0;
        for (var i = 0; i < 400; i++)
        {
            var fight = RandomFight(random);
            var twins = new FightSetup { Home = fight.Home, Visitor = fight.Home with { Player = 1 }, Seed = fight.Seed };
            var winner = Fight.Run(Given.Content, twins).Winner;
            home += winner == 0 ? 1 : 0;
            visitor += winner == 1 ? 1 : 0;
        }
        Assert.InRange(home, visitor - 60, visitor + 60);
    }

    /// <summary>The same two heroes on both sides; only the home side has the synergy.</summary>
    [Fact]
    public void ASynergyReachesOnlyWhomItIsFor()
    {
        var content = Given.Content;
        var heroes = content.Modes["Normal001"].Heroes;
        var changes = 0;
        foreach (var row in content.SynergiesInOrder)
        {
            var ids = new[] { heroes.First(id => content.Characters[id].Kinship.Has(row.Id)),
                heroes.First(id => !content.Characters[id].Kinship.Has(row.Id)) };
            var scope = row.Tiers[0].Scope;
            var (plain, lifted) = (Seen(ids), Seen(ids, new LineupBuff(row.Id, 1, scope)));
            foreach (var (who, before) in plain)
            {
                var isMeant = scope switch { SynergyScope.Enemy => who.Side == 1, SynergyScope.Team => who.Side == 0, _ => who == (0, 1) };
                if (lifted[who].AtFirst != before.AtFirst)
                    changes++;
                if (!isMeant)
                    Assert.True(before.AtFirst == lifted[who].AtFirst, $"{row.Id} changes {who}");
            }
        }
        Assert.InRange(changes, 5, 100);

        static Dictionary<(int Side, int Handle), Witness.Seen> Seen(int[] ids, params LineupBuff[] synergies)
        {
            var pieces = ids.Select((id, i) => new LineupPiece(id, i + 1, i, 0, [])).ToArray();
            var witness = new Witness();
            Fight.Run(Given.Content,
                new FightSetup { Home = new(0, pieces, synergies), Visitor = new(1, pieces, []), LongestTime = 1 }, witness);
            return witness.Units;
        }
    }

    static FightHeader HeaderOf(FightResult result) => new(1, 0, 1, result.Steps, result.Survivors(0).Count(), result.Survivors(1).Count());

    static FightSetup RandomFight(Random random)
    {
        return new FightSetup { Home = Side(0), Visitor = Side(1), Seed = (ulong)random.NextInt64() };

        FightSide Side(int player)
        {
            var ids = Given.Content.Modes["Normal001"].Heroes;
            var items = Given.Content.Equipment.Values.Where(item => !item.IsConsumable).Select(item => item.Id).Order().ToArray();
            var cells = Enumerable.Range(0, 32).ToArray();
            random.Shuffle(cells);
            var pieces = new LineupPiece[random.Next(1, 11)];
            for (var i = 0; i < pieces.Length; i++)
            {
                var item = new Item(items[random.Next(items.Length)], i + 1);
                var id = ids[random.Next(ids.Length)] + random.Next(3);
                pieces[i] = new LineupPiece(id, i + 1, cells[i] % 8, cells[i] / 8, [item, default]);
            }
            var synergies = RuleFunctions.Synergies(Given.Content, pieces.Select(piece => piece.Id).ToArray());
            return new FightSide(player, pieces, [.. RuleFunctions.Active(Given.Content, synergies)]);
        }
    }
}
