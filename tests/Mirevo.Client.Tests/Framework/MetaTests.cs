/*
 * Checks records attached to types, their storage, tagged values, number formats and reading
 * members by a path. The nested classes at the end supply the attributes that these helpers look
 * up. The static constructor scans this assembly first, because the types must be registered
 * before a holder can find them again by what it stored.
 */
using Mirevo.Client.Framework.Attr;

namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))] // formats relate to the number that was read last
public class MetaTests
{
    static MetaTests() => TypeFactory.Scan(typeof(MetaTests).Assembly);

    [Fact]
    public void HolderKeepsItsRecordOverStoringAndChange()
    {
        var holder = new SerializableMeta();
        holder.SetType(typeof(MetaSword));
        var stats = (SwordStats)holder.Meta!;
        stats.Damage = 7;
        // Setting the same type again must not replace the record, or the 7 would be lost.
        holder.SetType(typeof(MetaSword));
        Assert.Same(stats, holder.Meta);

        holder.OnBeforeSerialize();
        // Clearing Meta stands for loading: the record must come back from the stored form alone.
        holder.Meta = null;
        holder.OnAfterDeserialize();
        Assert.Equal((typeof(MetaSword), 7), (holder.Type!, ((SwordStats)holder.Meta!).Damage));

        holder.SetType(typeof(MetaBow));
        Assert.Equal(7, ((BowStats)holder.Meta!).Damage); // what both have is carried over
        // A type without a record of its own empties the holder.
        holder.SetType(typeof(string));
        Assert.Null(holder.Meta);
        // Only the first type of each DynMeta attribute is listed, in the order of the attributes.
        Assert.Equal([typeof(SwordStats), typeof(BowStats)], MetaHelper.GetDynMetaTypes(typeof(MetaSword))!);
    }

    [Fact]
    public void DictionaryIsStoredAsLists()
    {
        var dict = new SerializableDict<string, int> { ["a"] = 1, ["b"] = 2 };
        dict.OnBeforeSerialize();
        // With two keys and one value left, only the complete pair is restored.
        dict._values!.RemoveAt(1);
        dict.OnAfterDeserialize();
        Assert.Equal([new("a", 1)], dict);
    }

    [Fact]
    public void ValuesCarryTheirType()
    {
        // A letter in front tells the type. Unreadable content or an empty text gives false
        // instead of an exception.
        Assert.Equal(("G5", "Ox"), (DataTypeUtil.ToStringWithTag(5), DataTypeUtil.ToStringWithTag("x")));
        Assert.True(DataTypeUtil.ToObjectWithTag("G5", out var value) && value is 5);
        Assert.False(DataTypeUtil.ToObjectWithTag("Gx", out _) || DataTypeUtil.ToObjectWithTag("P{}", out _)
            || DataTypeUtil.ToObjectWithTag("", out _));
        // The exclamation mark turns the check round: 1 is listed and fails, 3 is not and passes.
        var hidden = new DependonMemeberAttribute("!Kind", 1, 2);
        Assert.Equal((false, true, false), (hidden.Check(1), hidden.Check(3), hidden.Check(new[] { 5, 5 })));
        // The second argument is added to the index, so element 0 shows as 1.
        Assert.Equal("Star 1", new ElementShowNameAttribute("Star {0}", 1).GetShowName(0));
    }

    /// <summary>
    /// Flags are combined bit by bit, and one can change another's result: 0x400 turns 2.5 into 2,
    /// but with 0x10 added 2.1 becomes 3.
    /// </summary>
    [Theory]
    [InlineData(.1234, 0x2 | 0x1000, "12.34%")]
    [InlineData(.1234, 0x4 | 0x1000, "123.40‰")]
    [InlineData(2.5, 0x400, "2")]
    [InlineData(2.1, 0x400 | 0x10, "3")]
    [InlineData(1.5, 0x800, "1.5")]
    [InlineData(2, 0x800, "2.0")]
    [InlineData(2, 0x800 | 0x80, "2")]
    [InlineData(-2.7, 0x1 | 0x8, "2")]
    public void NumbersAreFormatted(double value, int format, string expected) =>
        Assert.Equal(expected, ObjectMemberReflector.FormatDoubleVal(value, format));

    [Fact]
    public void PathsLeadThroughRecords()
    {
        var army = new Army { Swords = [new() { Damage = 1 }, new() { Damage = 2 }, new() { Damage = 3 }], Speed = FixedMath.Half };
        Assert.Equal(2, Read("Swords[1].Damage"));
        // An index past the end takes the last element, and -1 gives the number of elements.
        Assert.Equal(3, Read("Swords[9].Damage"));
        Assert.Equal(3, Read("Swords[-1]"));
        // ignoreDepth drops steps from the end of the path, so this returns the record that holds
        // Damage.
        Assert.Same(army.Swords[1], ObjectMemberReflector.GetMemberValue(army, "Swords[1].Damage", ignoreDepth: 1));
        // The attribute on Speed makes the raw 500_000 read as .5.
        Assert.Equal(.5f, Read("Speed"));
        Assert.Equal("50%", Read("%2%Speed"));
        // Depends on the read of Speed just before: 2 - 0.5 = 1.5. Another read in between would
        // change the result.
        Assert.Equal("1.5", Read("%16384%Swords[1].Damage")); // less the number read last
        Assert.Equal("", Read("{Army:5}Speed"));
        // A bad index or an unknown member gives null rather than an exception.
        Assert.Null(Read("Swords[x].Damage"));
        Assert.Null(Read("Nothing.Damage"));

        object? Read(string path) => ObjectMemberReflector.GetCustomMemberValue(army, path);
    }

    class Army
    {
        public SwordStats[] Swords = [];
        [FixedNumber] public long Speed;
    }

    [TypeRegister, ResMeta(typeof(SwordStats)), DynMeta(typeof(SwordStats), typeof(string)), DynMeta(typeof(BowStats), typeof(SwordStats))]
    class MetaSword;

    [TypeRegister, ResMeta(typeof(BowStats))]
    class MetaBow;

    class SwordStats : DynMeta { public int Damage; }

    /// <summary>
    /// Range has no counterpart in SwordStats, so Damage is the field that can be carried over
    /// between the two.
    /// </summary>
    class BowStats : DynMeta { public int Damage = 0, Range = 1; }
}
