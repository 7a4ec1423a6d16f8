using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Module;

/// <summary>Writes a module's entries: functions that anybody can call by name, over the module's memory and the code behind it.</summary>
sealed class ExportsWriter(Description description, ModuleDescription module, Types types)
{
    const string Entry = "[UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])] static ";

    static readonly Dictionary<string, string> operations = new()
    {
        ["new_{C}__SWIG_0"] = "New", ["new_{C}__SWIG_1"] = "Copy", ["new_{C}__SWIG_2"] = "WithCapacity", ["delete_{C}"] = "Delete",
        ["{C}_size"] = "Count", ["{C}_capacity"] = "Capacity", ["{C}_reserve"] = "Reserve", ["{C}_empty"] = "IsEmpty",
        ["{C}_getitem"] = "At", ["{C}_getitemcopy"] = "CopyAt", ["{C}_setitem"] = "Set",
        ["{C}_Reverse__SWIG_0"] = "Reverse", ["{C}_Reverse__SWIG_1"] = "Reverse",
        ["{C}_create_iterator_begin"] = "BeginKeys", ["{C}_get_next_key"] = "NextKey", ["{C}_destroy_iterator"] = "EndKeys",
    };

    public void Write(CodeWriter code)
    {
        foreach (var type in module.Classes.Where(type => type.Methods.Length > 0)) Interface(code, type);

        using var exports = code.Block($"public static unsafe class {module.Name}Exports");
        code.Line($"internal static readonly ModulePort port = new(\"{module.Name}\", typeof({module.Name}Exports));");
        code.Line("/// <summary>Address of an exported function, or 0.</summary>");
        code.Line("public static nint Find(string exported) => port.Find(exported);");
        Registrations(code);
        foreach (var constant in module.Constants) code.Line($"{Entry}int {constant.Name}_get() => 0;");
        foreach (var function in module.Functions) Function(code, function);
        foreach (var record in module.Records) Record(code, record);
        foreach (var type in module.Classes) Class(code, type);
        foreach (var container in module.Containers)
            foreach (var entry in description.ContainerFamilies[container.Family]) Operation(code, container, entry);
    }

    void Registrations(CodeWriter code)
    {
        string Pointers(int count) => string.Join(", ", Enumerable.Range(0, count).Select(number => "nint f" + number));
        string Names(int count) => string.Join(", ", Enumerable.Range(0, count).Select(number => "f" + number));
        code.Line($"{Entry}void SWIGRegisterExceptionCallbacks_{module.Name}({Pointers(11)}) => port.SetReporters([{Names(11)}]);");
        code.Line($"{Entry}void SWIGRegisterExceptionArgumentCallbacks_{module.Name}({Pointers(3)}) => port.SetArgumentReporters([{Names(3)}]);");
        code.Line($"{Entry}void SWIGRegisterStringCallback_{module.Name}(nint f0) => port.SetStringCreator(f0);");
        if (module.Functions.Any(function => function.Result == "wstring"))
            code.Line($"{Entry}void SWIGRegisterWStringCallback_{module.Name}(nint f0) {{ }}");
    }

    /// <summary>What the object behind a class's entries must be able to do.</summary>
    void Interface(CodeWriter code, Class type)
    {
        using var body = code.Block($"unsafe interface {InterfaceOf(type)} : INativeTarget");
        foreach (var method in type.Methods) code.Line($"{types.Managed(method.Result!)} {method.Name}({ManagedParameters(method.Args)});");
    }

    static string InterfaceOf(Class type) => type.Name is ['I', >= 'A' and <= 'Z', ..] ? type.Name : "I" + type.Name;

    /// <summary>Forms that lack the last arguments call the same function, which has defaults for them.</summary>
    void Function(CodeWriter code, Function function) =>
        Call(code, function.Entry ?? function.Name!, Parameters(function.Args), $"{module.Name}.{function.Name}({ToManaged(function.Args)})", function, "port");

    void Record(CodeWriter code, Record record)
    {
        Fields(code, record.Name, record.Fields);
        var pointer = types.Passed(record.Name);
        if (record.Constructors is null)
            code.Line($"{Entry}{pointer} new_{record.Name}() => ({pointer})NativeTypes.{record.Name}.New();");
        foreach (var (number, form) in (record.Constructors ?? []).Index())
            Call(code, $"new_{record.Name}__SWIG_{number}", Parameters(form.Args),
                $"IdRecords.New<{Types.Struct(record.Name)}>({ToManaged(form.Args)})", form with { Result = record.Name }, "port");
        foreach (var method in record.Methods ?? [])
            code.Line($"{Entry}{types.Passed(method.Result!)} {record.Name}_{method.Name}({Receiver(record.Name, method.Args)}) => IdRecords.{method.Name}(self->id{Tail(method.Args)});");
        code.Line($"{Entry}void delete_{record.Name}({pointer} self) => NativeTypes.{record.Name}.Delete(self);");
    }

    void Class(CodeWriter code, Class type)
    {
        Fields(code, type.Name, type.Fields);
        var pointer = types.Passed(type.Name);
        var hasTarget = type.Methods.Length > 0;
        if (type.Create)
        {
            // An object with methods that the client creates gets the code behind it at birth.
            var attach = hasTarget ? $" self->target = new({module.Name}.{type.Name}(self));" : "";
            code.Line($"{Entry}{pointer} new_{type.Name}() {{ var self = ({pointer})NativeTypes.{type.Name}.New();{attach} return self; }}");
        }
        var release = hasTarget ? "self->target.Release(); " : "";
        code.Line($"{Entry}void delete_{type.Name}({pointer} self) {{ {release}NativeTypes.{type.Name}.Delete(self); }}");
        foreach (var method in type.Methods)
            Call(code, $"{type.Name}_{method.Name}", Receiver(type.Name, method.Args),
                $"self->target.As<{InterfaceOf(type)}>().{method.Name}({ToManaged(method.Args)})", method, "self->target");
        if (type.Callbacks.Length == 0) return;

        var slots = string.Concat(type.Callbacks.Select((_, number) => $", nint function{number}, nint context{number}"));
        var connect = string.Concat(type.Callbacks.Select((callback, number) => $" self->{callback.Name}Slot = new(function{number}, context{number});"));
        code.Line($"{Entry}void {type.Name}_director_connect({pointer} self{slots}) {{{connect} }}");
        foreach (var callback in type.Callbacks)
        {
            var result = types.Passed(callback.Result ?? "void");
            var head = $"{Entry}{result} {type.Name}_{callback.Name}";
            code.Line($"{head}({Receiver(type.Name, callback.Args)}) => self->{callback.Name}({ToManaged(callback.Args)});");
            if (type.ExplicitTwins)
                code.Line($"{head}SwigExplicit{type.Name}({Receiver(type.Name, callback.Args)}) {{{(result == "void" ? "" : " return null;")} }}");
        }
    }

    void Fields(CodeWriter code, string owner, Field[] fields)
    {
        foreach (var field in fields)
        {
            var (type, name, at) = (types.Passed(field.Type), Types.Id(field.Name), $"({types.Passed(owner)} self");
            var (set, get) = ($"{Entry}void {owner}_{field.Name}_set{at}, {type} value)", $"{Entry}{type} {owner}_{field.Name}_get{at})");
            if (field.Type == "string")
            {
                code.Line($"{set} {{ try {{ NativeText.Write(&self->{name}, value); }} catch (Exception error) {{ port.Report(error); }} }}");
                code.Line($"{get} => port.Text(NativeText.Read(&self->{name}));");
            }
            else if (!types.IsObject(field.Type) || types.IsClass(field.Type))
            {
                code.Line($"{set} => self->{name} = value;");
                code.Line($"{get} => self->{name};");
            }
            else
            {
                // Entries of plain fields report no errors, so a missing value changes nothing.
                code.Line($"{set} {{ if (value != null) NativeTypes.{field.Type}.Assign(&self->{name}, value); }}");
                code.Line($"{get} => &self->{name};");
            }
        }
    }

    void Operation(CodeWriter code, Container container, ContainerEntry pattern)
    {
        var function = pattern.For(container);
        var family = container.IsMap ? "MapOperations" : container.IsArray ? "ArrayOperations" : "ListOperations";
        var operation = operations.GetValueOrDefault(pattern.Entry, pattern.Entry.Replace("{C}_", ""));
        if (container.HoldsValues && operation == "CopyAt") operation = "At";
        // Elements that cross by value are handed on by address, as records are.
        var elements = pattern.Args.Where(argument => argument.Type == "{E}" && container.HoldsValues).Select(argument => argument.Name).ToHashSet();
        var passed = string.Concat(function.Args.Select(argument => $", {(elements.Contains(argument.Name) ? "&" : "")}{argument.Name}"));
        var call = $"{family}.{operation}(NativeTypes.{container.Name}{passed})";
        var result = types.Passed(function.Result!);
        if (pattern.Result == "{E}" && container.HoldsValues) call = $"*({result}*){call}";
        else if (result.EndsWith('*')) call = $"({result}){call}";
        else if (pattern.Result == "{K}") call = $"({result}){call}";
        Call(code, function.Entry!, Parameters(function.Args), call, function, pattern.Guarded ? "port" : null);
    }

    /// <param name="faults">Who hears of an exception; null where none can come up.</param>
    void Call(CodeWriter code, string name, string parameters, string call, Function function, string? faults)
    {
        var result = types.Passed(function.Result!);
        call = function.Result switch
        {
            "bool" => call + " ? 1 : 0",
            "string" => $"port.Text({call})",
            "wstring" => $"port.WideText({call})",
            _ => call,
        };
        if (faults is null)
        {
            code.Line($"{Entry}{result} {name}({parameters}) => {call};");
            return;
        }
        var hear = function.Guarded ? "port.Report(error);" : faults + ".Fault(error);";
        code.Line(result == "void"
            ? $"{Entry}void {name}({parameters}) {{ try {{ {call}; }} catch (Exception error) {{ {hear} }} }}"
            : $"{Entry}{result} {name}({parameters}) {{ try {{ return {call}; }} catch (Exception error) {{ {hear} return default; }} }}");
    }

    string Parameters(IEnumerable<Argument> arguments) =>
        string.Join(", ", arguments.Select(argument => $"{types.Passed(argument.Type)} {Types.Id(argument.Name)}"));

    string Receiver(string owner, Argument[] arguments) =>
        string.Concat(arguments.Select(argument => $", {types.Passed(argument.Type)} {Types.Id(argument.Name)}").Prepend(types.Passed(owner) + " self"));

    string ManagedParameters(Argument[] arguments) =>
        string.Join(", ", arguments.Select(argument => $"{types.Managed(argument.Type)} {Types.Id(argument.Name)}"));

    static string Tail(Argument[] arguments) => string.Concat(arguments.Select(argument => ", " + argument.Name));

    static string ToManaged(Argument[] arguments) => string.Join(", ", arguments.Select(argument => argument.Type switch
    {
        "bool" => Types.Id(argument.Name) + " != 0",
        "string" => $"NativeText.Read({Types.Id(argument.Name)})",
        "wstring" => $"NativeText.ReadWide({Types.Id(argument.Name)})",
        _ => Types.Id(argument.Name),
    }));
}
