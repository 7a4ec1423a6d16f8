namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public class CallbackTests : IDisposable
{
    readonly Game _game = new();
    readonly Shop _shop = new Node("shop").Add<Shop>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void CallsMethodsByNameWithOwnOrStoredValues()
    {
        var call = new IntIntCallback();
        Assert.Equal(0, call.Invoke(5));
        call.SetMethod(null, _shop, nameof(Shop.Double), dynamic: true);
        Assert.Equal(10, call.Invoke(5));
        call.SetMethod(null, _shop, nameof(Shop.Double), dynamic: false, new Arg { argType = ArgType.Int, intValue = 7 });
        Assert.Equal(14, call.Invoke(5));
        call.methodName = nameof(Shop.Triple);
        Assert.Equal(21, call.Invoke(5));
        call.methodName = "Nothing";
        Assert.Throws<ArgumentException>(() => call.Invoke(5));

        call.SetMethod(typeof(Shop).FullName, null, nameof(Shop.Half), dynamic: true);
        Assert.Equal(4, call.Invoke(8));
        call.typeName = "No.Such.Type";
        Assert.Equal(0, call.Invoke(8));
        call.SetMethod(null, _shop, nameof(Shop.Double), dynamic: false,
            [.. Enumerable.Range(0, 5).Select(_ => new Arg { argType = ArgType.Int })]);
        Assert.Equal("6args", Assert.Throws<ArgumentException>(() => call.Invoke(5)).Message);
    }

    [Fact]
    public void EventsOfDestroyedTargetsDoNothing()
    {
        var happened = new SerializableEvent();
        happened.Invoke();
        happened.SetMethod(null, _shop, nameof(Shop.Sell), dynamic: false, new Arg { argType = ArgType.String, stringValue = "hat" });
        happened.Invoke();
        _shop.DestroyNow();
        happened.Invoke();
        Assert.Equal(["hat"], _shop.Sold);
    }

    [Fact]
    public void OnlyStorableFieldsAreListed()
    {
        Assert.Equal(["Name", "Count", "_hidden"], SerializableMemberCache.GetTypeMembers(typeof(Record)).Select(field => field.Name));
        Assert.Equal(ArgType.Unsupported, Arg.FromRealType(typeof(Node)));
        Assert.True(SerializableMemberCache.CheckTypeDrawable(typeof(List<int[]>)));
        foreach (var type in new[] { typeof(int[,]), typeof(IDisposable), typeof(short), typeof(object) })
            Assert.False(SerializableMemberCache.CheckTypeDrawable(type));
    }

    class Shop : Component
    {
        public readonly List<string> Sold = [];
        public int Double(int value) => value * 2;
        public int Triple(int value) => value * 3;
        public static int Half(int value) => value / 2;
        public void Sell(string what) => Sold.Add(what);
    }

#pragma warning disable CS0169, CS0649, CS0414
    class Base
    {
        public string Name = "";
    }

    class Record : Base
    {
        public int Count;
        [Authored] float _hidden;
        float _secret;
        [NotAuthored] public int Running;
    }
#pragma warning restore
}
