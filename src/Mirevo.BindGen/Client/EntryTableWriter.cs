using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Client;

/// <summary>Writes a module's entry table: one function per entry, found by name on its first call.</summary>
sealed class EntryTableWriter(Description description, ModuleDescription module, Types types)
{
    public void Write(CodeWriter code)
    {
        using var table = code.Block($"public static unsafe partial class {module.EntryTable}");
        code.Line($"static readonly NativeModule module = new(\"{module.Name}\");");
        code.Line("public static SWIGPendingException SWIGPendingException => module.Pending;");
        foreach (var entry in Entries.Called(description, module))
            Write(code, entry);
    }

    void Write(CodeWriter code, Function entry)
    {
        var name = entry.Entry!;
        var result = Name(entry.Result!);
        var parameters = string.Join(", ", entry.Args.Select(argument => $"{Name(argument.Type)} {Types.Id(argument.Name)}"));
        var signature = string.Join(", ", entry.Args.Select(argument => argument.Type).Append(entry.Result!).Select(types.Boundary));
        var address = $"(c_{name} != 0 ? c_{name} : module.Resolve(ref c_{name}, \"{name}\"))";
        var call = $"((delegate* unmanaged[Cdecl]<{signature}>){address})({string.Join(", ", entry.Args.Select(Passed))})";
        call = entry.Result switch
        {
            "bool" => call + " != 0",
            "char" => "(char)" + call,
            "string" => $"module.TakeText({call})",
            "wstring" => $"NativeText.ReadWide({call})",
            _ => call,
        };

        code.Line($"static nint c_{name};");
        if (!entry.CallsBack && !entry.Args.Any(argument => Types.IsText(argument.Type)))
        {
            code.Line($"public static {result} {name}({parameters}) => {call};");
            return;
        }

        using var function = code.Block($"public static {result} {name}({parameters})");
        foreach (var text in entry.Args.Where(argument => argument.Type == "string"))
            code.Line($"using var {text.Name}Copy = new NativeText({Types.Id(text.Name)});");
        foreach (var text in entry.Args.Where(argument => argument.Type == "wstring"))
            code.Line($"fixed (char* {text.Name}Units = {Types.Id(text.Name)})");
        if (!entry.CallsBack)
        {
            code.Line(result == "void" ? call + ";" : $"return {call};");
            return;
        }

        code.Line("var outer = CallbackErrors.Enter();");
        code.Line(result == "void" ? call + ";" : $"var result = {call};");
        code.Line("CallbackErrors.Leave(outer);");
        if (result != "void")
            code.Line("return result;");
    }

    /// <summary>Objects stay addresses here; the proxies give them a type.</summary>
    string Name(string type) => types.IsObject(type) ? "nint" : types.IsEnum(type) ? "int" : types.Client(type);

    static string Passed(Argument argument) => argument.Type switch
    {
        "bool" => $"{Types.Id(argument.Name)} ? 1 : 0",
        "char" => $"(byte){Types.Id(argument.Name)}",
        "string" => argument.Name + "Copy.Address",
        "wstring" => $"(nint){argument.Name}Units",
        _ => Types.Id(argument.Name),
    };
}
