namespace Mirevo.Client.Framework;

public static class IncrementOperator<T>
{
    internal const string Name = "op_Increment";

    /// <summary>Null if the type doesn't have this operator.</summary>
    public static readonly Func<T, T>? Operator = GenericOperators.Find<Func<T, T>>(typeof(T), Name);
}
