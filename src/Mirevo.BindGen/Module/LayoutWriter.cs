using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Module;

/// <summary>Writes how a module's records, arrays and objects lie in memory, and how to copy, free and compare them.</summary>
sealed class LayoutWriter(ModuleDescription module, Types types)
{
    public void Write(CodeWriter code)
    {
        var order = InOrder();
        foreach (var type in order)
        {
            if (types.Container(type) is { IsArray: true } array)
                code.Line($$"""
                    [InlineArray({{array.Length}})]
                    public struct {{Types.Struct(type)}} { public {{types.Stored(array.Element)}} first; }
                    """);
            else if (types.Record(type) is { } record)
                Struct(code, type, FieldsOf(record), []);
        }
        foreach (var type in module.Classes)
            Struct(code, type.Name, type.Fields, type.Callbacks, hasTarget: type.Methods.Length > 0);

        using var all = code.Block("static unsafe partial class NativeTypes");
        foreach (var type in order)
            Describe(code, type);
        foreach (var type in module.Classes)
            DescribeRecord(code, type.Name, type.Fields);
    }

    /// <summary>An id record shows no field, yet holds its id.</summary>
    static Field[] FieldsOf(Record record) => record.Constructors is null ? record.Fields : [new("id", "uint")];

    /// <summary>Records and containers, each after what it holds.</summary>
    List<string> InOrder()
    {
        var order = new List<string>();
        var seen = new HashSet<string>();
        foreach (var container in module.Containers)
            Visit(container.Name);
        foreach (var record in module.Records)
            Visit(record.Name);
        return order;

        void Visit(string type)
        {
            if (!types.IsObject(type) || types.IsClass(type) || !seen.Add(type))
                return;
            if (types.Container(type) is { } container)
                Visit(container.Element);
            else
                foreach (var field in types.Record(type)!.Fields)
                    Visit(field.Type);
            order.Add(type);
        }
    }

    void Struct(CodeWriter code, string name, Field[] fields, Function[] callbacks, bool hasTarget = false)
    {
        using var layout = code.Block($"public unsafe struct {Types.Struct(name)}");
        foreach (var field in fields)
            code.Line($"public {types.Stored(field.Type)} {Types.Id(field.Name)};");
        foreach (var callback in callbacks)
            code.Line($"public NativeSlot {callback.Name}Slot;");
        if (hasTarget)
            code.Line("public NativeTarget target;");
        foreach (var callback in callbacks)
            Raise(code, callback);
    }

    /// <summary>A method that calls the client's function. An unconnected slot does nothing.</summary>
    void Raise(CodeWriter code, Function callback)
    {
        var result = types.Passed(callback.Result ?? "void");
        var parameters = callback.Args.Select(argument => $"{types.Managed(argument.Type)} {Types.Id(argument.Name)}");
        using var method = code.Block($"public readonly {result} {callback.Name}({string.Join(", ", parameters)})");
        code.Line($"if ({callback.Name}Slot.Function == 0) return{(result == "void" ? "" : " null")};");
        foreach (var text in callback.Args.Where(argument => argument.Type == "string"))
            code.Line($"using var {text.Name}Copy = new NativeText({text.Name});");

        var signature = string.Join(", ", callback.Args.Select(argument => types.Passed(argument.Type)).Prepend("nint").Append(result));
        var passed = string.Join(", ", callback.Args.Select(ToBoundary).Prepend($"{callback.Name}Slot.Context"));
        var call = $"((delegate* unmanaged[Cdecl]<{signature}>){callback.Name}Slot.Function)({passed});";
        code.Line(result == "void" ? call : "return " + call);
    }

    static string ToBoundary(Argument argument) => argument.Type switch
    {
        "bool" => $"{Types.Id(argument.Name)} ? 1 : 0",
        "string" => argument.Name + "Copy.Address",
        _ => Types.Id(argument.Name),
    };

    void Describe(CodeWriter code, string type)
    {
        if (types.Container(type) is not { } container)
        {
            DescribeRecord(code, type, FieldsOf(types.Record(type)!));
            return;
        }

        var element = Description(container.Element);
        var value = container.IsArray ? $"NativeType.Array({element}, {container.Length})"
            : container.IsMap ? $"NativeType.Map<{container.Key}, {types.Stored(container.Element)}>({element})"
            : $"NativeType.List({element})";
        code.Line($"public static readonly NativeType {type} = {value};");
    }

    void DescribeRecord(CodeWriter code, string type, Field[] fields)
    {
        code.Line($"public static readonly NativeType {type} = {type}Type();");
        using var method = code.Block($"static NativeType {type}Type()");
        code.Line($"var x = new {Types.Struct(type)}();");
        code.Line($"return NativeType.Record(sizeof({Types.Struct(type)}),\n[");
        foreach (var field in fields)
            code.Line($"    new((int)((byte*)&x.{Types.Id(field.Name)} - (byte*)&x), {Description(field.Type)}),");
        code.Line("]);");
    }

    string Description(string type) =>
        type == "string" ? "NativeType.Text"
        : types.IsObject(type) && !types.IsClass(type) ? type
        : $"NativeType.Plain(sizeof({types.Stored(type)}))";
}
