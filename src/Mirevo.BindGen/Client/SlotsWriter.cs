using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Client;

/// <summary>Writes, for each class with callbacks, the function types of its slots and a class that connects them.</summary>
static class SlotsWriter
{
    /// <summary>The function types, inside the class's own proxy.</summary>
    public static void WriteTypes(CodeWriter code, Types types, Class type)
    {
        foreach (var (number, callback) in type.Callbacks.Index())
        {
            code.Line("[UnmanagedFunctionPointer(CallingConvention.Cdecl)]");
            code.Line($"public delegate {Result(types, callback)} {FunctionType(type, number)}({Parameters(types, callback)});");
        }
    }

    public static void WriteConnector(CodeWriter code, Types types, string table, Class type)
    {
        if (type.Callbacks.Length == 0)
            return;
        code.Line($"/// <summary>The client's functions for the callbacks of any number of <see cref=\"{type.Name}\"/>s.</summary>");
        using var connector = code.Block($"public sealed class {type.Name}Slots : CallbackSlots");
        foreach (var (number, callback) in type.Callbacks.Index())
            code.Line($"public {type.Name}.{FunctionType(type, number)}? {callback.Name} {{ get; init; }}");

        using (code.Block($"public {type.Name}Slots()"))
            foreach (var number in Enumerable.Range(0, type.Callbacks.Length))
                code.Line($"Keep<{type.Name}.{FunctionType(type, number)}>(Call{number});");

        code.Line("/// <summary>Connects all slots of one native object, with its own address as their context.</summary>");
        var pairs = string.Concat(type.Callbacks.Select((_, number) => $", Address({number}), self"));
        code.Line($"public void Connect(nint self) => {table}.{type.Name}_director_connect(self{pairs});");
        foreach (var (number, callback) in type.Callbacks.Index())
            Dispatch(code, types, callback, number);
    }

    /// <summary>The function that the module calls: no error may leave it.</summary>
    static void Dispatch(CodeWriter code, Types types, Function callback, int number)
    {
        var result = Result(types, callback);
        var passed = callback.Args.Select(argument => Types.Id(argument.Name)).Prepend("context");
        var call = $"{callback.Name}?.Invoke({string.Join(", ", passed)})";
        using var function = code.Block($"{result} Call{number}({Parameters(types, callback)})");
        code.Line(result == "void" ? $"try {{ {call}; }}" : $"try {{ return {call} ?? 0; }}");
        code.Line("catch (Exception error) { CallbackErrors.Keep(error); }");
        if (result != "void")
            code.Line("return 0;");
    }

    static string FunctionType(Class type, int number) => $"SwigDelegate{type.Name}_{number}_Dispatcher";

    static string Result(Types types, Function callback) => types.Boundary(callback.Result ?? "void");

    static string Parameters(Types types, Function callback) => string.Join(", ",
        callback.Args.Select(argument => $"{Parameter(types, argument.Type)} {Types.Id(argument.Name)}").Prepend("nint context"));

    static string Parameter(Types types, string type) => type switch
    {
        "bool" => "bool",
        "string" => "[MarshalAs(UnmanagedType.LPUTF8Str)] string",
        _ => types.Boundary(type),
    };
}
