namespace Mirevo.Client.Framework;

public static class SubtractionOperator<T>
{
    internal const string Name = "op_Subtraction";

    /// <summary>Null if the type doesn't have this operator.</summary>
    public static readonly Func<T, T, T>? Operator = GenericOperators.Find<Func<T, T, T>>(typeof(T), Name);
}
