/*
 * Compares the values that two number sources have at the moment of the check. Start and end are
 * passed on to both, so that a source which has to count or listen does so as long as the checker
 * is in use.
 */
namespace Mirevo.Client.Battle;

/// <summary>Compares two numbers of the match.</summary>
public class NumberChecker : IChecker
{
    [Authored] NumberBase? _leftNumberBase, _rightNumberBase;
    [Authored] NumberCompareType _compareType;

    public enum NumberCompareType { Greater, Equal, Less, GreaterEqual, LessEqual }

    /// <summary>
    /// A missing side makes this false whatever the comparison. With 3 and 3, Equal, GreaterEqual
    /// and LessEqual hold.
    /// </summary>
    public bool Check() => _leftNumberBase is { Value: var left } && _rightNumberBase is { Value: var right } && _compareType switch
    {
        NumberCompareType.Greater => left > right,
        NumberCompareType.Equal => left == right,
        NumberCompareType.Less => left < right,
        NumberCompareType.GreaterEqual => left >= right,
        NumberCompareType.LessEqual => left <= right,
        _ => false,
    };

    public bool CheckImpossible() => _leftNumberBase is null || _rightNumberBase is null;

    public void Initialize()
    {
        _leftNumberBase?.Initialize();
        _rightNumberBase?.Initialize();
    }

    public void UnInitialize()
    {
        _leftNumberBase?.UnInitialize();
        _rightNumberBase?.UnInitialize();
    }
}
