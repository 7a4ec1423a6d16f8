namespace Mirevo.Client.Assets;

/// <summary>Leads paths of one kind to something that stands in for what is missing. A new kind needs only a new class.</summary>
[TypeRegister(typeof(DefaultResMapper), ignoreThisType: true)]
public class DefaultResMapper
{
    /// <summary>Stands in for everything of the kind, once it is set.</summary>
    protected string? _Value;

    public virtual void Map(ref string path) { }

    /// <summary>What occurs in all paths of the kind.</summary>
    public virtual string? Key() => null;

    public virtual string? Value() => _Value;
}
