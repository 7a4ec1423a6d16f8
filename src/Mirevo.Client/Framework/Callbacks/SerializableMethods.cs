namespace Mirevo.Client.Framework;

/// <summary>Several stored calls on one target.</summary>
[Authored]
public class SerializableMethods
{
    public EngineObject? _target;

    /// <summary>Full name of the type that declares static methods.</summary>
    public string? _typeName;
    public MethodInvokeInfo[] _methods = [];
}
