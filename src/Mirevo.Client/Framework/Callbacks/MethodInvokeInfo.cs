namespace Mirevo.Client.Framework;

[Authored]
public class MethodInvokeInfo
{
    public string MethodName = "";

    /// <summary>The caller's arguments are passed, not these.</summary>
    public bool Dynamic;
    public Arg[] Args = [];
}
