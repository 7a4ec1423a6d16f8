namespace Mirevo.Client.Framework;

/// <summary>Documents that a method calls another one by name, so that renaming the other breaks it. "*" means any method.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class MethodInvokeAttribute(string methodName) : Attribute
{
    public MethodInvokeAttribute(Type declareType, string methodName) : this(methodName) => DeclareType = declareType;

    public Type? DeclareType { get; }

    public string MethodName { get; } = methodName;
}
