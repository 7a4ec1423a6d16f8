using ByteVec2 = Mirevo.Client.Framework.Vec2<byte, ushort>;
using IntVec2 = Mirevo.Client.Framework.Vec2<int, long>;
using SbyteVec2 = Mirevo.Client.Framework.Vec2<sbyte, short>;
using ShortVec2 = Mirevo.Client.Framework.Vec2<short, int>;
using UshortVec2 = Mirevo.Client.Framework.Vec2<ushort, uint>;

namespace Mirevo.Client.Tests.Framework;

public class SmallTypeTests
{
    [Fact]
    public void VectorsWrapAndFitIntoTheirKeys()
    {
        Assert.Equal(new ByteVec2(0, 2), new ByteVec2(255, 1) + new ByteVec2(1, 1));
        Assert.Equal(new SbyteVec2(-128, -5), -new SbyteVec2(-128, 5));
        Assert.Equal(131073u, (uint)new UshortVec2(1, 2));
        Assert.Equal(4 * 65536 + 3, (int)new ShortVec2(3, 4));
        foreach (var v in new[] { new IntVec2(3, -4), new(-1, 7), IntVec2.MinValue, IntVec2.MaxValue })
            Assert.Equal(v, (IntVec2)(long)v);
        Assert.Equal("<3,-4>", $"{new IntVec2(3, -4)}");
    }

    [Fact]
    public void IdsAreUsedAgainLastReturnedFirst()
    {
        var ids = new IdGenerator();
        Assert.Equal([1u, 2u, 3u], Enumerable.Range(0, 3).Select(_ => ids.Get()));
        ids.Return(2);
        ids.Return(1);
        Assert.Equal([1u, 2u, 4u], Enumerable.Range(0, 3).Select(_ => ids.Get()));
        ids.Reset();
        Assert.Equal(1u, ids.Get());
    }

    [Fact]
    public void BiDictionaryFindsBothWaysOrChangesNothing()
    {
        var map = new BiDictionary<string, int>();
        map.Add("a", 1);
        Assert.Throws<ArgumentException>(() => map.Add("b", 1));
        Assert.False(map.ContainsKey("b"));
        Assert.Equal("a", map.GetReversed(1));
        map.Remove("a", 1);
        Assert.False(map.TryGetValueReversed(1, out _));
    }

    [Fact]
    public void OperatorsWorkOnTypeParameters()
    {
        Assert.Equal(44, GenericOperators.Add((byte)200, (byte)100));
        Assert.Equal(uint.MaxValue, GenericOperators.Sub(0u, 1u));
        Assert.Equal('\0', GenericOperators.Inc('\uffff'));
        Assert.Equal(127, GenericOperators.Dec((sbyte)-128));
        Assert.Equal(int.MinValue, GenericOperators.FloatAsInt(ExclusiveOrOperator<float>.Operator!(1, -1)));
        Assert.Equal(new Vector2(4, 6), GenericOperators.Add(new Vector2(1, 2), new Vector2(3, 4)));
        Assert.Null(AdditionOperator<Type>.Operator);
    }

    [Fact]
    public void MethodsFoundByNameTakePlainObjects()
    {
        var join = (DelegateCreator.Func3)DelegateCreator.CreateFuncDelegate(typeof(string), "Concat", true, typeof(string),
            typeof(string), typeof(string))!;
        Assert.Equal("ac", join("a", null, "c"));
        Assert.Throws<InvalidCastException>(() => join("a", 5, "c"));
        var insert =
            (DelegateCreator.Func3)DelegateCreator.CreateFuncDelegate(typeof(string), "Insert", false, typeof(int), typeof(string))!;
        Assert.Equal("abc", insert("ac", 1, "b"));
        Assert.Null(DelegateCreator.CreateActionDelegate(typeof(string), "NoSuchMethod", true));
        Assert.Throws<ArgumentException>(() => DelegateCreator.CreateActionDelegate(typeof(string), "Trim", false));
    }
}
