/*
 * Turns the inner checker's answer round and passes its start and end on.
 */
namespace Mirevo.Client.Battle;

/// <summary>The opposite.</summary>
public class NOTChecker : IChecker
{
    public IChecker? Checker;

    /// <summary>
    /// Without an inner checker this is false, not true.
    /// </summary>
    public bool Check() => Checker?.Check() == false;

    public void Initialize() => Checker?.Initialize();

    public void UnInitialize() => Checker?.UnInitialize();
}
