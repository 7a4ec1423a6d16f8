namespace Mirevo.Client.Framework;

public static class AdditionOperator<T>
{
    internal const string Name = "op_Addition";

    /// <summary>Null if the type doesn't have this operator.</summary>
    public static readonly Func<T, T, T>? Operator = GenericOperators.Find<Func<T, T, T>>(typeof(T), Name);
}
