/*
 * Joins two checkers and passes start and end on to both.
 */
namespace Mirevo.Client.Battle;

/// <summary>One of two. Both are always asked.</summary>
public class ORChecker : IChecker
{
    public IChecker? Checker1, Checker2;

    public bool Check() => Checker1?.Check() == true | Checker2?.Check() == true;

    /// <summary>
    /// A missing checker counts as impossible, so with only one set its answer decides, and with
    /// none this is true.
    /// </summary>
    public bool CheckImpossible() => Checker1?.CheckImpossible() != false && Checker2?.CheckImpossible() != false;

    public void Initialize()
    {
        Checker1?.Initialize();
        Checker2?.Initialize();
    }

    public void UnInitialize()
    {
        Checker1?.UnInitialize();
        Checker2?.UnInitialize();
    }
}
