/*
 * Lets settings name a comparison as data, which Holds then applies to two integers.
 */
namespace Mirevo.Client.Config;

public enum ComparisonOperator { Less, LessEqual, Equal, GreaterEqual, Greater }

static class ComparisonOperators
{
    /// <summary>
    /// The order of operands counts: Less with 3 and 5 holds, with 5 and 3 it does not. An
    /// undefined operator never holds.
    /// </summary>
    public static bool Holds(this ComparisonOperator comparison, int left, int right) => comparison switch
    {
        ComparisonOperator.Less => left < right,
        ComparisonOperator.LessEqual => left <= right,
        ComparisonOperator.Equal => left == right,
        ComparisonOperator.GreaterEqual => left >= right,
        ComparisonOperator.Greater => left > right,
        _ => false,
    };
}
