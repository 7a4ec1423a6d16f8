using System.Reflection;
using System.Reflection.Emit;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Finds the names by which the code of a window looks up its controls: texts given to methods such as Get("BtnOk") of the link
/// class. Names that are put together while the game runs can't be seen.
/// </summary>
static class LinkScan
{
    const string LinkClass = "UILink";
    const BindingFlags All = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly HashSet<string> lookups = ["Get", "GetComponent", "AddClickEvent", "AddToggleClickEvent"];

    static readonly Dictionary<short, OpCode> codes = typeof(OpCodes).GetFields(BindingFlags.Static | BindingFlags.Public)
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    /// <summary>Each name once, with the component that the code wants from it; none where any object serves.</summary>
    public static IEnumerable<(string Name, Type? Type)> NamesIn(Type window)
    {
        var found = new Dictionary<string, Type?>();
        foreach (var type in window.GetNestedTypes(All).Append(window)) // lambdas and routines are classes of their own
            foreach (var method in type.GetMethods(All))
                foreach (var (name, kind) in Scan(method))
                    if (found.GetValueOrDefault(name) is null) found[name] = kind;
        return found.Select(name => (name.Key, name.Value));
    }

    static IEnumerable<(string, Type?)> Scan(MethodInfo method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        string? text = null;
        for (var at = 0; at < code.Length;)
        {
            var value = (short)code[at++];
            if (value == 0xFE) value = (short)(0xFE00 | code[at++]);
            var operation = codes[value];
            var operand = at;
            at += operation.OperandType == OperandType.InlineSwitch ? 4 + 4 * BitConverter.ToInt32(code, at) : SizeOf(operation.OperandType);
            if (operation == OpCodes.Ldstr) text = method.Module.ResolveString(BitConverter.ToInt32(code, operand));
            if (operation != OpCodes.Call && operation != OpCodes.Callvirt || text is null) continue;
            var called = method.Module.ResolveMethod(BitConverter.ToInt32(code, operand), method.DeclaringType?.GetGenericArguments(), method.GetGenericArguments())!;
            if (IsLookup(called)) yield return (text, WantedBy(called));
            else if (called.DeclaringType != typeof(string) && called.DeclaringType?.Name != nameof(System.Runtime.CompilerServices.DefaultInterpolatedStringHandler)) continue;
            text = null; // used, or part of a name that is made while the game runs
        }
    }

    static bool IsLookup(MethodBase method)
    {
        if (!lookups.Contains(method.Name) || method.GetParameters() is not [{ ParameterType: var first }, ..] || first != typeof(string)) return false;
        for (var type = method.DeclaringType; type is not null; type = type.BaseType)
            if (type.Name == LinkClass) return true;
        return false;
    }

    static Type? WantedBy(MethodBase method) => method switch
    {
        { Name: "AddClickEvent" } => typeof(Engine.Button),
        { Name: "AddToggleClickEvent" } => typeof(Engine.Toggle),
        { IsGenericMethod: true } => method.GetGenericArguments()[0],
        _ => null,
    };

    static int SizeOf(OperandType operand) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        _ => 4,
    };
}
