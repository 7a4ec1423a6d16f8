using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Module;

/// <summary>Writes a module's entries: functions that anybody can call by name, over the module's memory and the code behind it.</summary>
sealed class ExportsWriter(Description description, ModuleDescription module, Types types)
{
    const string Port = "port";
    const string Target = "self->target";

    /// <summary>Container entries whose operation is not simply named like them.</summary>
    static readonly Dictionary<string, string> _operations = new()
    {
        ["new_{C}__SWIG_0"] = "New",
        ["new_{C}__SWIG_1"] = "Copy",
        ["new_{C}__SWIG_2"] = "WithCapacity",
        ["delete_{C}"] = "Delete",
        ["{C}_size"] = "Count",
        ["{C}_capacity"] = "Capacity",
        ["{C}_reserve"] = "Reserve",
        ["{C}_empty"] = "IsEmpty",
        ["{C}_getitem"] = "At",
        ["{C}_getitemcopy"] = "CopyAt",
        ["{C}_setitem"] = "Set",
        ["{C}_Reverse__SWIG_0"] = "Reverse",
        ["{C}_Reverse__SWIG_1"] = "Reverse",
        ["{C}_create_iterator_begin"] = "BeginKeys",
        ["{C}_get_next_key"] = "NextKey",
        ["{C}_destroy_iterator"] = "EndKeys",
    };

    public void Write(CodeWriter code)
    {
        foreach (var type in module.Classes.Where(HasTarget))
            Interface(code, type);

        using var exports = code.Block($"public static unsafe class {module.Name}Exports");
        code.Line($"internal static readonly ModulePort port = new(\"{module.Name}\", typeof({module.Name}Exports));");
        code.Line("/// <summary>Address of an exported function, or 0.</summary>");
        code.Line("public static nint Find(string exported) => port.Find(exported);");
        Registrations(code);
        foreach (var constant in module.Constants)
            Entry(code, "int", constant.Name + "_get", "", "return 0;");
        foreach (var function in module.Functions)
            Function(code, function);
        foreach (var record in module.Records)
            Record(code, record);
        foreach (var type in module.Classes)
            Class(code, type);
        foreach (var container in module.Containers)
            foreach (var entry in description.ContainerFamilies[container.Family])
                Operation(code, container, entry);
    }

    static void Entry(CodeWriter code, string result, string name, string parameters, string body)
    {
        code.Line("[UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]");
        code.Line($"static {result} {name}({parameters}) {{ {body} }}");
    }

    void Registrations(CodeWriter code)
    {
        Register("ExceptionCallbacks", 11, "SetReporters([{0}])");
        Register("ExceptionArgumentCallbacks", 3, "SetArgumentReporters([{0}])");
        Register("StringCallback", 1, "SetStringCreator({0})");
        // Wide texts stay the module's own, so it has no use for the function that would copy them.
        if (module.Functions.Any(function => function.Result == "wstring"))
            Entry(code, "void", $"SWIGRegisterWStringCallback_{module.Name}", "nint f0", "");

        void Register(string what, int count, string call)
        {
            var names = Enumerable.Range(0, count).Select(number => "f" + number).ToArray();
            Entry(code, "void", $"SWIGRegister{what}_{module.Name}", string.Join(", ", names.Select(name => "nint " + name)),
                $"port.{string.Format(call, string.Join(", ", names))};");
        }
    }

    /// <summary>What the object behind a class's entries must be able to do.</summary>
    void Interface(CodeWriter code, Class type)
    {
        using var body = code.Block($"unsafe interface {InterfaceOf(type)} : INativeTarget");
        foreach (var method in type.Methods)
        {
            var parameters = method.Args.Select(argument => $"{types.Managed(argument.Type)} {Types.Id(argument.Name)}");
            code.Line($"{types.Managed(method.Result!)} {method.Name}({string.Join(", ", parameters)});");
        }
    }

    static bool HasTarget(Class type) => type.Methods.Length > 0;

    static string InterfaceOf(Class type) => type.Name is ['I', >= 'A' and <= 'Z', ..] ? type.Name : "I" + type.Name;

    /// <summary>Forms that lack the last arguments call the same function, which has defaults for them.</summary>
    void Function(CodeWriter code, Function function)
    {
        var call = $"{module.Name}.{function.Name}({Managed(function)})";
        Call(code, function.Entry ?? function.Name!, Parameters(function), call, function, Port);
    }

    void Record(CodeWriter code, Record record)
    {
        Fields(code, record.Name, record.Fields);
        var pointer = types.Passed(record.Name);
        if (record.Constructors is null)
            Entry(code, pointer, "new_" + record.Name, "", $"return ({pointer})NativeTypes.{record.Name}.New();");
        foreach (var (number, form) in (record.Constructors ?? []).Index())
        {
            var call = $"IdRecords.New<{Types.Struct(record.Name)}>({Managed(form)})";
            Call(code, $"new_{record.Name}__SWIG_{number}", Parameters(form), call, form with { Result = record.Name }, Port);
        }
        foreach (var method in record.Methods ?? [])
        {
            var passed = string.Concat(method.Args.Select(argument => ", " + argument.Name));
            Entry(code, types.Passed(method.Result!), $"{record.Name}_{method.Name}", Parameters(method, record.Name),
                $"return IdRecords.{method.Name}(self->id{passed});");
        }
        Entry(code, "void", "delete_" + record.Name, pointer + " self", $"NativeTypes.{record.Name}.Delete(self);");
    }

    void Class(CodeWriter code, Class type)
    {
        Fields(code, type.Name, type.Fields);
        var pointer = types.Passed(type.Name);
        if (type.Create)
        {
            // An object with methods that the client creates gets the code behind it at birth.
            var attach = HasTarget(type) ? $" {Target} = new({module.Name}.{type.Name}(self));" : "";
            Entry(code, pointer, "new_" + type.Name, "", $"var self = ({pointer})NativeTypes.{type.Name}.New();{attach} return self;");
        }
        var release = HasTarget(type) ? $"{Target}.Release(); " : "";
        Entry(code, "void", "delete_" + type.Name, pointer + " self", $"{release}NativeTypes.{type.Name}.Delete(self);");
        foreach (var method in type.Methods)
        {
            var call = $"{Target}.As<{InterfaceOf(type)}>().{method.Name}({Managed(method)})";
            Call(code, $"{type.Name}_{method.Name}", Parameters(method, type.Name), call, method, Target);
        }
        if (type.Callbacks.Length > 0)
            Callbacks(code, type);
    }

    void Callbacks(CodeWriter code, Class type)
    {
        var receiver = types.Passed(type.Name) + " self";
        var slots = type.Callbacks.Select((_, number) => $", nint function{number}, nint context{number}");
        var connect = type.Callbacks.Select((callback, number) => $"self->{callback.Name}Slot = new(function{number}, context{number});");
        Entry(code, "void", type.Name + "_director_connect", receiver + string.Concat(slots), string.Join(" ", connect));
        foreach (var callback in type.Callbacks)
        {
            var result = types.Passed(callback.Result ?? "void");
            var (name, parameters) = ($"{type.Name}_{callback.Name}", Parameters(callback, type.Name));
            var (back, nothing) = result == "void" ? ("", "") : ("return ", "return null;");
            Entry(code, result, name, parameters, $"{back}self->{callback.Name}({Managed(callback)});");
            if (type.ExplicitTwins)
                Entry(code, result, $"{name}SwigExplicit{type.Name}", parameters, nothing);
        }
    }

    void Fields(CodeWriter code, string owner, Field[] fields)
    {
        foreach (var field in fields)
        {
            var (type, at) = (types.Passed(field.Type), "self->" + Types.Id(field.Name));
            var (set, get) = ($"{at} = value;", $"return {at};");
            if (field.Type == "string")
            {
                set = $"NativeText.Write(&{at}, value);";
                get = $"return port.Text(NativeText.Read(&{at}));";
            }
            else if (types.IsObject(field.Type) && !types.IsClass(field.Type))
            {
                // Entries of plain fields report no errors, so a missing value changes nothing.
                set = $"if (value != null) NativeTypes.{field.Type}.Assign(&{at}, value);";
                get = $"return &{at};";
            }
            Entry(code, "void", $"{owner}_{field.Name}_set", $"{types.Passed(owner)} self, {type} value", set);
            Entry(code, type, $"{owner}_{field.Name}_get", types.Passed(owner) + " self", get);
        }
    }

    void Operation(CodeWriter code, Container container, ContainerEntry pattern)
    {
        var function = pattern.For(container);
        var family = container.IsMap ? "MapOperations" : container.IsArray ? "ArrayOperations" : "ListOperations";
        var operation = _operations.GetValueOrDefault(pattern.Entry, pattern.Entry.Replace("{C}_", ""));
        if (container.HoldsValues && operation == "CopyAt")
            operation = "At";

        // Values cross as they are; the operations take and give the address of any element.
        var passed = pattern.Args.Select(argument => (container.HoldsValues && argument.Type == "{E}" ? ", &" : ", ") + argument.Name);
        var call = $"{family}.{operation}(NativeTypes.{container.Name}{string.Concat(passed)})";
        var result = types.Passed(function.Result!);
        if (container.HoldsValues && pattern.Result == "{E}")
            call = $"*({result}*){call}";
        else if (result.EndsWith('*') || pattern.Result == "{K}")
            call = $"({result}){call}";
        Call(code, function.Entry!, Parameters(function), call, function, pattern.Guarded ? Port : null);
    }

    /// <param name="listener">Who hears of an exception that cannot be reported to the caller; null where none can come up.</param>
    void Call(CodeWriter code, string name, string parameters, string call, Function function, string? listener)
    {
        var result = types.Passed(function.Result!);
        call = function.Result switch
        {
            "void" => call + ";",
            "bool" => $"return {call} ? 1 : 0;",
            "string" => $"return port.Text({call});",
            "wstring" => $"return port.WideText({call});",
            _ => $"return {call};",
        };
        if (listener is not null)
        {
            var hear = function.Guarded ? "port.Report(error);" : $"{listener}.Fault(error);";
            call = $"try {{ {call} }} catch (Exception error) {{ {hear}{(result == "void" ? "" : " return default;")} }}";
        }
        Entry(code, result, name, parameters, call);
    }

    string Parameters(Function function, string? receiver = null)
    {
        var own = function.Args.Select(argument => $"{types.Passed(argument.Type)} {Types.Id(argument.Name)}");
        return string.Join(", ", receiver is null ? own : own.Prepend(types.Passed(receiver) + " self"));
    }

    /// <summary>The arguments as C# code likes them.</summary>
    static string Managed(Function function) => string.Join(", ", function.Args.Select(argument => argument.Type switch
    {
        "bool" => Types.Id(argument.Name) + " != 0",
        "string" => $"NativeText.Read({Types.Id(argument.Name)})",
        "wstring" => $"NativeText.ReadWide({Types.Id(argument.Name)})",
        _ => Types.Id(argument.Name),
    }));
}
