namespace Mirevo.Client.Assets;

/// <summary>Maps paths of one kind to a replacement for missing resources. To support a new kind, just add a class.</summary>
[TypeRegister(typeof(DefaultResMapper), ignoreThisType: true)]
public class DefaultResMapper
{
    /// <summary>Replaces everything of the kind, once set.</summary>
    protected string? _Value;

    public virtual void Map(ref string path) { }

    /// <summary>Text that all paths of the kind contain.</summary>
    public virtual string? Key() => null;

    public virtual string? Value() => _Value;
}
