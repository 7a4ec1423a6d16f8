using System.Reflection;

namespace Mirevo.Client.Framework;

/// <summary>The client's floors, the lowest first. Who looks for classes by their kind looks in all of them.</summary>
public static class ClientCode
{
    public static Assembly[] Floors { get; } =
        [typeof(ClientCode).Assembly, Assembly.Load("Mirevo.Client.Home"), Assembly.Load("Mirevo.Client")];
}
