namespace Mirevo.Client.Framework;

/// <summary>The marked method calls another one by its name, so that renaming that one breaks it. "*" stands for any method.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class MethodInvokeAttribute(string methodName) : Attribute
{
    public MethodInvokeAttribute(Type declareType, string methodName) : this(methodName) => DeclareType = declareType;

    public Type? DeclareType { get; }

    public string MethodName { get; } = methodName;
}
