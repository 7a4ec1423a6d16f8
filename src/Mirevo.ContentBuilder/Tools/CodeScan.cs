using System.Reflection;
using System.Reflection.Emit;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Finds calls in compiled code, with the texts that are written out as their arguments. Texts that are put together while the game
/// runs, or chosen between two, can't be seen.
/// </summary>
static class CodeScan
{
    /// <summary>What a class declares itself.</summary>
    public const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    /// <summary>With the number of values that each takes from the stack and leaves there.</summary>
    static readonly Dictionary<short, (OpCode Code, int Takes, int Leaves)> _codes =
        typeof(OpCodes).GetFields(BindingFlags.Static | BindingFlags.Public)
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value, code => (code, CountOf(code.StackBehaviourPop), CountOf(code.StackBehaviourPush)));

    /// <summary>
    /// Only of methods that have such texts; an argument that is none is null. Lambdas and routines are classes of their own, nested in
    /// the one that has them.
    /// </summary>
    public static IEnumerable<(MethodBase Called, string?[] Arguments)> CallsIn(Type type)
        => type.GetMethods(Own).Cast<MethodBase>().Concat(type.GetConstructors(Own)).SelectMany(CallsIn);

    static IEnumerable<(MethodBase, string?[])> CallsIn(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        if (!code.AsSpan().Contains((byte)OpCodes.Ldstr.Value))
            yield break; // most methods: resolving what they call takes far longer than this look
        var stack = new List<string?>(); // what would lie on it; null for all but written texts
        for (var at = 0; at < code.Length;)
        {
            var value = (short)code[at++];
            if (value == 0xFE)
                value = (short)(0xFE00 | code[at++]);
            var (operation, takes, leaves) = _codes[value];
            var operand = at;
            at += operation.OperandType == OperandType.InlineSwitch
                ? 4 + 4 * BitConverter.ToInt32(code, at) : SizeOf(operation.OperandType);

            if (operation.OperandType == OperandType.InlineMethod && operation.FlowControl == FlowControl.Call)
            {
                var called = method.Module.ResolveMethod(BitConverter.ToInt32(code, operand), method.DeclaringType?.GetGenericArguments(),
                    method.IsGenericMethod ? method.GetGenericArguments() : null)!;
                yield return (called, Pop(stack, called.GetParameters().Length));
                if (!called.IsStatic && operation != OpCodes.Newobj)
                    Pop(stack, 1);
                if (operation == OpCodes.Newobj || called is MethodInfo { ReturnType: var result } && result != typeof(void))
                    stack.Add(null);
            }
            else if (operation == OpCodes.Ldstr)
            {
                stack.Add(method.Module.ResolveString(BitConverter.ToInt32(code, operand)));
            }
            else if (operation.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw)
            {
                stack.Clear();
            }
            else
            {
                stack.RemoveRange(Math.Max(0, stack.Count - takes), Math.Min(takes, stack.Count));
                for (; leaves > 0; leaves--)
                    stack.Add(null);
            }
        }
    }

    /// <summary>The last ones, in their order.</summary>
    static string?[] Pop(List<string?> stack, int count)
    {
        var taken = new string?[count];
        while (--count >= 0 && stack.Count > 0)
        {
            taken[count] = stack[^1];
            stack.RemoveAt(stack.Count - 1);
        }
        return taken;
    }

    /// <summary>Names such as "Popi_popi" tell it.</summary>
    static int CountOf(StackBehaviour behaviour) => behaviour switch
    {
        StackBehaviour.Pop0 or StackBehaviour.Push0 or StackBehaviour.Varpop or StackBehaviour.Varpush => 0,
        _ => behaviour.ToString().Split('_').Length,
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
