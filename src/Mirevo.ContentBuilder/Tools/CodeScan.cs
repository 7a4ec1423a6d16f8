using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Mirevo.ContentBuilder;

/// <summary>A call in compiled code.</summary>
/// <param name="Offset">Of the call within its caller.</param>
/// <param name="Arguments">Texts and numbers that are written out, and <see cref="NewList"/>; null is anything else.</param>
readonly record struct CodeCall(MethodBase Caller, int Offset, MethodBase Called, object?[] Arguments)
{
    /// <summary>Its place in the sources, which the compiler has written beside the code.</summary>
    public SourceFault Fault(string code, string text)
    {
        using var symbols = MetadataReaderProvider.FromPortablePdbStream(
            File.OpenRead(Path.ChangeExtension(Caller.Module.FullyQualifiedName, ".pdb")));
        var (reader, offset) = (symbols.GetMetadataReader(), Offset);
        var method = ((MethodDefinitionHandle)MetadataTokens.EntityHandle(Caller.MetadataToken)).ToDebugInformationHandle();
        var line = reader.GetMethodDebugInformation(method).GetSequencePoints().Last(point => !point.IsHidden && point.Offset <= offset);
        return new SourceFault(reader.GetString(reader.GetDocument(line.Document).Name), line.StartLine, code, text);
    }
}

/// <summary>An array that is made for the call, as for any number of values.</summary>
sealed record NewList(int Length);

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
    /// Only of methods that have such texts. Lambdas and routines are classes of their own, nested in the one that has them.
    /// </summary>
    public static IEnumerable<CodeCall> CallsIn(Type type)
        => type.GetMethods(Own).Cast<MethodBase>().Concat(type.GetConstructors(Own)).SelectMany(CallsIn);

    static IEnumerable<CodeCall> CallsIn(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        if (!code.AsSpan().Contains((byte)OpCodes.Ldstr.Value))
            yield break; // most methods: resolving what they call takes far longer than this look
        var stack = new List<object?>(); // what would lie on it, as in the arguments of a call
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
                yield return new CodeCall(method, operand, called, Pop(stack, called.GetParameters().Length));
                if (!called.IsStatic && operation != OpCodes.Newobj)
                    Pop(stack, 1);
                if (operation == OpCodes.Newobj || called is MethodInfo { ReturnType: var result } && result != typeof(void))
                    stack.Add(null);
            }
            else if (operation == OpCodes.Ldstr)
            {
                stack.Add(method.Module.ResolveString(BitConverter.ToInt32(code, operand)));
            }
            else if (NumberIn(operation, code, operand) is { } number)
            {
                stack.Add(number);
            }
            else if (operation == OpCodes.Newarr)
            {
                stack.Add(Pop(stack, 1) is [int length] ? new NewList(length) : null);
            }
            else if (operation == OpCodes.Dup)
            {
                stack.Add(stack.LastOrDefault());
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
    static object?[] Pop(List<object?> stack, int count)
    {
        var taken = new object?[count];
        while (--count >= 0 && stack.Count > 0)
        {
            taken[count] = stack[^1];
            stack.RemoveAt(stack.Count - 1);
        }
        return taken;
    }

    /// <summary>Null if it brings none. Small numbers have codes of their own.</summary>
    static int? NumberIn(OpCode operation, byte[] code, int operand) => (operation.Value - OpCodes.Ldc_I4_0.Value) switch
    {
        >= 0 and <= 8 and var small => small,
        _ when operation == OpCodes.Ldc_I4_S => (sbyte)code[operand],
        _ when operation == OpCodes.Ldc_I4 => BitConverter.ToInt32(code, operand),
        _ => null,
    };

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
