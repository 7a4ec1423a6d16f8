using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>
/// Base of all that can be destroyed. A destroyed object equals null, and using it does no harm:
/// whoever held it need not be told.
/// </summary>
public abstract class EngineObject
{
    string _name = "";

    public virtual string Name { get => _name; set => _name = value; }

    public bool IsDestroyed { get; private protected set; }

    /// <summary>Objects that own more than memory give it back here. Called once.</summary>
    protected virtual void Free() { }

    internal virtual void DestroyAtOnce()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        Free();
    }

    /// <summary>Nodes and components wait for the next quiet moment of the frame, everything else goes at once.</summary>
    internal virtual void DestroySoon() => DestroyAtOnce();

    public static bool operator ==([NotNullWhen(true)] EngineObject? a, [NotNullWhen(true)] EngineObject? b)
        => ReferenceEquals(a, b) || (a is null || a.IsDestroyed) && (b is null || b.IsDestroyed);

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    public override string ToString() => $"{Name} ({GetType().Name})";
}
