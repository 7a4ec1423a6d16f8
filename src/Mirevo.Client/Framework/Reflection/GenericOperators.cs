namespace Mirevo.Client.Framework;

/// <summary>Arithmetic for generic types. Integers wrap on overflow. Throws if the type doesn't have the operator.</summary>
public static class GenericOperators
{
    static readonly Dictionary<(Type, string), Delegate> _builtIn = [];

    static GenericOperators()
    {
        InstallInteger<char>();
        InstallInteger<sbyte>();
        InstallInteger<byte>();
        InstallInteger<short>();
        InstallInteger<ushort>();
        InstallInteger<int>();
        InstallInteger<uint>();
        InstallInteger<long>();
        InstallInteger<ulong>();
        Install<float>((a, b) => IntAsFloat(FloatAsInt(a) ^ FloatAsInt(b)));
        Install<double>((a, b) => LongAsDouble(DoubleAsLong(a) ^ DoubleAsLong(b)));
    }

    /// <summary>Makes sure the operators of the built-in types exist.</summary>
    public static void Init() { }

    public static T Add<T>(T v1, T v2) => AdditionOperator<T>.Operator!(v1, v2);

    public static T Add<T>(ref T v1, T v2) => v1 = Add(v1, v2);

    public static T Sub<T>(T v1, T v2) => SubtractionOperator<T>.Operator!(v1, v2);

    public static T Sub<T>(ref T v1, T v2) => v1 = Sub(v1, v2);

    public static T Inc<T>(T v1) => IncrementOperator<T>.Operator!(v1);

    public static T Inc<T>(ref T v1) => v1 = Inc(v1);

    public static T Dec<T>(T v1) => DecrementOperator<T>.Operator!(v1);

    public static T Dec<T>(ref T v1) => v1 = Dec(v1);

    public static float IntAsFloat(int n) => BitConverter.Int32BitsToSingle(n);

    public static int FloatAsInt(float n) => BitConverter.SingleToInt32Bits(n);

    public static double LongAsDouble(long n) => BitConverter.Int64BitsToDouble(n);

    public static long DoubleAsLong(double n) => BitConverter.DoubleToInt64Bits(n);

    /// <summary>Returns the operator of a built-in type or the one the type declares itself, or null.</summary>
    internal static TOperator? Find<TOperator>(Type type, string name) where TOperator : Delegate
    {
        if (_builtIn.TryGetValue((type, name), out var known))
            return (TOperator)known;
        return type.GetMethod(name, typeof(TOperator).GenericTypeArguments[..^1])?.CreateDelegate<TOperator>();
    }

    static void InstallInteger<T>() where T : IBinaryInteger<T> => Install<T>((a, b) => a ^ b);

    static void Install<T>(Func<T, T, T> xor) where T : INumber<T>
    {
        _builtIn[(typeof(T), AdditionOperator<T>.Name)] = new Func<T, T, T>((a, b) => a + b);
        _builtIn[(typeof(T), SubtractionOperator<T>.Name)] = new Func<T, T, T>((a, b) => a - b);
        _builtIn[(typeof(T), ExclusiveOrOperator<T>.Name)] = xor;
        _builtIn[(typeof(T), IncrementOperator<T>.Name)] = new Func<T, T>(a => a + T.One);
        _builtIn[(typeof(T), DecrementOperator<T>.Name)] = new Func<T, T>(a => a - T.One);
    }
}
