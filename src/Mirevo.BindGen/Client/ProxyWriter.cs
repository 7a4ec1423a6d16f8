using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Client;

/// <summary>Writes the value types through which the client holds a module's records, objects and containers.</summary>
sealed class ProxyWriter(ModuleDescription module, Types types)
{
    readonly string table = module.EntryTable;
    readonly string check = module.EntryTable + ".SWIGPendingException.Check()";

    public void Write(CodeWriter code)
    {
        foreach (var record in module.Records.Where(record => record.Proxy))
        {
            using var proxy = Open(code, record.Name, "IDisposable");
            if (record.Constructors is null)
                Creator(code, record.Name, "new_" + record.Name);
            else
                Constructors(code, record);
            foreach (var field in record.Fields) Property(code, record.Name, field);
            foreach (var method in record.Methods ?? []) Method(code, record.Name, method);
        }
        foreach (var type in module.Classes)
        {
            using var proxy = Open(code, type.Name, "IDisposable");
            if (type.Create) Creator(code, type.Name, "new_" + type.Name);
            foreach (var field in type.Fields) Property(code, type.Name, field);
            foreach (var method in type.Methods) Method(code, type.Name, method);
            SlotsWriter.WriteTypes(code, types, type);
        }
        var containers = new ContainerProxyWriter(table, check, types);
        foreach (var container in module.Containers)
        {
            using var proxy = Open(code, container.Name, containers.Interfaces(container));
            Creator(code, container.Name, $"new_{container.Name}__SWIG_0");
            containers.Write(code, container);
        }
    }

    CodeWriter.Scope Open(CodeWriter code, string name, string interfaces)
    {
        var scope = code.Block($"public partial struct {name} : {interfaces}");
        code.Line($$"""
            public nint swigCPtr;
            public bool swigCMemOwn;

            public {{name}}(nint cPtr, bool cMemoryOwn)
            {
                swigCPtr = cPtr;
                swigCMemOwn = cMemoryOwn;
                if (cMemoryOwn) SwigMemoryCounter.Instance.AddPointerRefrence(cPtr, this);
            }

            public static nint getCPtr({{name}} obj) => obj.swigCPtr;

            public void Dispose()
            {
                if (swigCPtr == 0) return;
                if (swigCMemOwn)
                {
                    swigCMemOwn = false;
                    {{table}}.delete_{{name}}(swigCPtr);
                    SwigMemoryCounter.Instance.RemovePointer(swigCPtr);
                }
                swigCPtr = 0;
            }
            """);
        return scope;
    }

    void Creator(CodeWriter code, string name, string entry) =>
        code.Line($"/// <summary>Makes a new native object. The argument is ignored.</summary>\npublic {name}(nint ptr) : this({table}.{entry}(), true) {{ }}");

    void Constructors(CodeWriter code, Record record)
    {
        foreach (var (number, form) in record.Constructors!.Index())
        {
            var guard = form.Guarded ? $"=> {check};" : "{ }";
            // The form without an argument needs one here: a value type's empty constructor would not run for default values.
            var parameters = form.Args.Length == 0 ? "nint ptr" : Parameters(form);
            code.Line($"public {record.Name}({parameters}) : this({table}.new_{record.Name}__SWIG_{number}({Passed(form.Args)}), true) {guard}");
        }
    }

    void Property(CodeWriter code, string owner, Field field)
    {
        var name = Types.Id(field.Name);
        var get = FromEntry(field.Type, $"{table}.{owner}_{field.Name}_get(swigCPtr)", owned: false);
        var set = $"{table}.{owner}_{field.Name}_set(swigCPtr, {ToEntry(field.Type, "value")})";
        if (!field.Guarded)
            code.Line($"public readonly {types.Client(field.Type)} {name} {{ get => {get}; set => {set}; }}");
        else
            code.Line($"public readonly {types.Client(field.Type)} {name} {{ get {{ var value = {get}; {check}; return value; }} set {{ {set}; {check}; }} }}");
    }

    void Method(CodeWriter code, string owner, Function method)
    {
        var passed = method.Args.Length == 0 ? "" : ", " + Passed(method.Args);
        Call(code, $"public readonly {types.Client(method.Result!)} {method.Name}({Parameters(method)})",
            $"{table}.{owner}_{method.Name}(swigCPtr{passed})", method);
    }

    /// <summary>A function that calls one entry and, where the entry may fail, raises what it left pending.</summary>
    public void Call(CodeWriter code, string head, string call, Function function)
    {
        call = FromEntry(function.Result!, call, function.Owned);
        if (!function.Guarded)
            code.Line($"{head} => {call};");
        else if (function.Result == "void")
            code.Line($"{head} {{ {call}; {check}; }}");
        else
            code.Line($"{head} {{ var result = {call}; {check}; return result; }}");
    }

    public string Parameters(Function function) =>
        string.Join(", ", function.Args.Select(argument => $"{types.Client(argument.Type)} {Types.Id(argument.Name)}"));

    public string Passed(Argument[] arguments) =>
        string.Join(", ", arguments.Select(argument => ToEntry(argument.Type, Types.Id(argument.Name))));

    string ToEntry(string type, string value) =>
        types.IsObject(type) ? value + ".swigCPtr" : types.IsEnum(type) ? "(int)" + value : value;

    string FromEntry(string type, string value, bool owned) =>
        types.IsObject(type) ? $"new {type}({value}, {(owned ? "true" : "false")})" : types.IsEnum(type) ? $"({type}){value}" : value;
}
