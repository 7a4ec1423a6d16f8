namespace Mirevo.Desktop.Tests.Battle;

public class ContainerTests
{
    public static TheoryData<string, Action<int_vector>, string> ValueVectorCases => new()
    {
        { "add", v => v.Add(9), "1 2 3 9" },
        { "add own element", v => v.Add(v[0]), "1 2 3 1" },
        { "add itself", v => v.AddRange(v), "1 2 3 1 2 3" },
        { "insert at the end", v => v.Insert(3, 9), "1 2 3 9" },
        { "insert beyond the end", v => v.Insert(4, 9), "ArgumentOutOfRangeException" },
        { "insert itself in the middle", v => v.InsertRange(1, v), "1 1 2 3 2 3" },
        { "read at the count", v => _ = v[3], "ArgumentOutOfRangeException" },
        { "write at -1", v => v[-1] = 9, "ArgumentOutOfRangeException" },
        { "remove nothing at the end", v => v.RemoveRange(3, 0), "1 2 3" },
        { "remove more than there is", v => v.RemoveRange(2, 2), "ArgumentOutOfRangeException" },
        { "remove with a count that overflows", v => v.RemoveRange(1, int.MaxValue), "ArgumentOutOfRangeException" },
        { "remove a value", v => v.Remove(2), "1 3" },
        { "remove an absent value", v => v.Remove(7), "1 2 3" },
        { "reverse a part", v => v.Reverse(1, 2), "1 3 2" },
        { "overwrite beyond the end", v => v.SetRange(2, v), "ArgumentOutOfRangeException" },
        { "add nothing", v => v.AddRange(default), "ArgumentNullException" },
        { "reserve", v => v.reserve(100), "1 2 3" },
        { "shrink below the count", v => v.Capacity = 2, "ArgumentOutOfRangeException" },
        { "copy into a short array", v => v.CopyTo(new int[2]), "ArgumentException" },
        { "clear", v => v.Clear(), "" },
    };

    public static TheoryData<string, Action<chess_vec>, string> RecordVectorCases => new()
    {
        { "add own element until it grows", v => { for (var i = 0; i < 9; i++) v.Add(v[0]); }, "1 2 3 1 1 1 1 1 1 1 1 1" },
        { "add no record", v => v.Add(default), "ArgumentNullException" },
        { "replace by own element", v => v[2] = v[0], "1 2 1" },
        { "read at the count", v => _ = v[3], "ArgumentOutOfRangeException" },
        { "remove the first", v => v.RemoveAt(0), "2 3" },
        { "insert itself", v => v.InsertRange(0, v), "1 2 3 1 2 3" },
        { "reverse", v => v.Reverse(), "3 2 1" },
    };

    public static TheoryData<string, Action<character_row>, string> ArrayCases => new()
    {
        { "write", a => a[7] = a[0], "1 2 3 0 0 0 0 1" },
        { "write beyond the end", a => a[8] = a[0], "ArgumentOutOfRangeException" },
        { "write no record", a => a[0] = default, "ArgumentNullException" },
        { "fill with own element", a => a.Fill(a[1]), "2 2 2 2 2 2 2 2" },
        { "reverse a part", a => a.Reverse(0, 4), "0 3 2 1 0 0 0 0" },
        { "swap with nothing", a => a.Swap(default), "ArgumentNullException" },
    };

    public static TheoryData<string, Action<int_map>, string> MapCases => new()
    {
        { "set a new key", m => m[-5] = 50, "-5:50 1:10 3:30" },
        { "set an old key", m => m[3] = 31, "1:10 3:31" },
        { "add an old key", m => m.Add(3, 31), "ArgumentException" },
        { "read an absent key", m => _ = m[2], "ArgumentOutOfRangeException" },
        { "remove", m => m.Remove(1), "3:30" },
        { "remove an absent key", m => m.Remove(2), "1:10 3:30" },
        { "clear", m => m.Clear(), "" },
    };

    [Fact]
    public void AVectorIsMadeOfWhateverHoldsItems()
    {
        using var listed = new int_vector([1, 2]);
        using var copied = new int_vector(listed);
        using var queried = new int_vector(Enumerable.Range(1, 2));
        Assert.All([listed, copied, queried], vector => Assert.Equal("1 2", string.Join(" ", vector)));
    }

    [Theory]
    [MemberData(nameof(ValueVectorCases))]
    public void ValueVector(string what, Action<int_vector> change, string expected)
    {
        using var vector = new int_vector(new[] { 1, 2, 3 });
        Check(what, () => change(vector), expected, "1 2 3", () => string.Join(" ", vector));
    }

    [Theory]
    [MemberData(nameof(RecordVectorCases))]
    public void RecordVector(string what, Action<chess_vec> change, string expected)
    {
        using var vector = new chess_vec(0);
        using var scratch = new ChessCharacter(0);
        for (scratch.id = 1; scratch.id <= 3; scratch.id++)
            vector.Add(scratch);
        Check(what, () => change(vector), expected, "1 2 3", () => string.Join(" ", vector.Select(piece => piece.id)));
    }

    [Theory]
    [MemberData(nameof(ArrayCases))]
    public void FixedArray(string what, Action<character_row> change, string expected)
    {
        using var array = new character_row((nint)0);
        for (var i = 0; i < 3; i++)
            SetId(array[i], i + 1);
        Check(what, () => change(array), expected, "1 2 3 0 0 0 0 0", () => string.Join(" ", array.Select(piece => piece.id)));
    }

    [Theory]
    [MemberData(nameof(MapCases))]
    public void Map(string what, Action<int_map> change, string expected)
    {
        using var map = new int_map((nint)0);
        map[3] = 30;
        map[1] = 10;
        Check(what, () => change(map), expected, "1:10 3:30", () => string.Join(" ", map.Select(pair => $"{pair.Key}:{pair.Value}")));
    }

    [Fact]
    public void RecordsHoldTheirOwnCopies()
    {
        using var groups = new character_group_vec((nint)0);
        using (var group = new CharacterGroup(0))
        using (var piece = new ChessCharacter(0))
        {
            SetId(piece, 7);
            group.target.Add(piece);
            groups.Add(group);
            SetId(group.target[0], 8);
        }
        using var copy = groups.getitemcopy(0);
        groups.Clear();
        Assert.Equal(7u, copy.target[0].id);
    }

    [Fact]
    public void WalkNoticesAChangedCount()
    {
        using var vector = new uint_vector(new[] { 4u, 5u });
        using var walk = vector.GetEnumerator();
        Assert.Equal("Enumeration not started.", Assert.Throws<InvalidOperationException>(() => walk.Current).Message);
        Assert.True(walk.MoveNext());
        vector.Add(6);
        Assert.False(walk.MoveNext());
        Assert.Equal("Collection modified.", Assert.Throws<InvalidOperationException>(() => walk.Current).Message);
        Assert.Throws<InvalidOperationException>(walk.Reset);
    }

    [Fact]
    public void FieldsKeepTheirWidth()
    {
        using var drop = new DropItem(0) { x = (char)0x141, drop_idx = (char)200, drop_from_player = true };
        Assert.Equal((0x41, 200, true), (drop.x, drop.drop_idx, drop.drop_from_player));

        using var player = new player(0) { gold = 3_000_000_000, control_uid = "Zoë" };
        Assert.Equal((3_000_000_000u, "Zoë"), (player.gold, player.control_uid));

        using var result = new SingleBattleResult(0) { result_hash = ulong.MaxValue };
        Assert.Equal(ulong.MaxValue, result.result_hash);
    }

    static void SetId(ChessCharacter piece, int id) => piece.id = (uint)id;

    /// <summary>Either the new content is as expected, or the expected error came up and nothing changed.</summary>
    static void Check(string what, Action change, string expected, string before, Func<string> content)
    {
        if (expected.EndsWith("Exception"))
        {
            Assert.Equal(expected, Assert.ThrowsAny<Exception>(change).GetType().Name);
            expected = before;
        }
        else
        {
            change();
        }
        Assert.True(content() == expected, $"{what}: {content()} where {expected} was expected");
    }
}
