namespace Mirevo.Client.Framework;

[Authored]
public class MethodInvokeInfo
{
    public string MethodName = "";

    /// <summary>Passes the caller's arguments instead of these.</summary>
    public bool Dynamic;
    public Arg[] Args = [];
}
