using System.Diagnostics.CodeAnalysis;

namespace Mirevo.Engine;

/// <summary>
/// Ends objects. As extensions, so that null needs no test and no class of the game is kept from having a member of the same name.
/// </summary>
public static class Destruction
{
    /// <summary>A node stays in the tree until the next quiet moment of the frame; a component is no longer found from now on.</summary>
    public static void Destroy(this EngineObject? target) => target?.DestroySoon();

    /// <summary>After a time of the game.</summary>
    public static void Destroy(this EngineObject? target, float delay)
    {
        if (target == null)
            return;
        if (delay <= 0)
            target.DestroySoon();
        else
            Life.DestroyLater(target, Time.Now + delay);
    }

    /// <summary>Before the call returns. Allowed inside any hook, event or routine, also on oneself.</summary>
    public static void DestroyNow(this EngineObject? target) => target?.DestroyAtOnce();

    /// <summary>The same question as "is not null", for places where == is not at hand (patterns, lambdas over objects).</summary>
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? target) => target is { IsDestroyed: false };
}
