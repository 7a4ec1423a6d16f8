using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Module;

/// <summary>
/// Writes, for each presentation that mirrors a record, how to copy the record's fields into it and how to call the slots that
/// announce the changed ones.
/// </summary>
sealed class MirrorWriter(ModuleDescription module, Types types)
{
    public void Write(CodeWriter code)
    {
        foreach (var type in module.Classes.Where(type => type.Fields.Any(field => field.From is not null)))
        {
            var source = type.Fields.First(field => field.From is not null).From!.Split('.')[0];
            using var mirror = code.Block($"static unsafe class {type.Name}Mirror");
            foreach (var (slot, callback) in type.Callbacks.Index())
                code.Line($"public const int {callback.Name} = {slot};");
            Copy(code, type, source);
            Raise(code, type);
        }
    }

    void Copy(CodeWriter code, Class type, string source)
    {
        code.Line("/// <summary>Copies all fields. The result has the bit of each slot that announces a changed one.</summary>");
        using var copy = code.Block($"public static ulong Copy({types.Passed(source)} from, {types.Passed(type.Name)} to)");
        code.Line("var changed = 0ul;");
        var sourceFields = types.Record(source)!.Fields.ToDictionary(field => field.Name);
        foreach (var field in type.Fields.Where(field => field.From is not null))
        {
            var origin = sourceFields[field.From!.Split('.')[1]];
            var (to, from) = ("to->" + Types.Id(field.Name), "from->" + Types.Id(origin.Name));
            var (value, description) = ($"({types.Stored(field.Type)}){from}", "NativeTypes." + field.Type);
            var mark = field.Slot is null ? "" : $" changed |= 1ul << {field.Slot};";
            if (!types.IsObject(field.Type))
                code.Line($"if ({to} != {value}) {{ {to} = {value};{mark} }}");
            else if (field.Type == origin.Type)
                code.Line($"if (!{description}.Same(&{to}, &{from})) {{ {description}.Assign(&{to}, &{from});{mark} }}");
            else
                // A fixed array shown as a list of its occupied slots.
                code.Line($"if ({description}.AssignOccupied(&{to}, NativeTypes.{origin.Type}, &{from})) {{{mark} }}");
        }
        code.Line("return changed;");
    }

    static void Raise(CodeWriter code, Class type)
    {
        code.Line("/// <summary>Calls the marked slots in their order.</summary>");
        using var raise = code.Block($"public static void Raise({Types.Struct(type.Name)}* to, ulong slots)");
        foreach (var callback in type.Callbacks)
        {
            if (type.Fields.FirstOrDefault(field => field.Slot == callback.Name) is not { } field)
                continue;
            var value = callback.Args.Length == 0 ? "" : $"to->{field.Name}{(field.Type == "bool" ? " != 0" : "")}";
            code.Line($"if ((slots & 1ul << {callback.Name}) != 0) to->{callback.Name}({value});");
        }
    }
}
