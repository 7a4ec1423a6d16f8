using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Client;

/// <summary>Writes the value types through which the client holds a module's records, objects and containers.</summary>
sealed class ProxyWriter(Description description, ModuleDescription module, Types types)
{
    readonly string _table = module.EntryTable;
    readonly string _check = module.EntryTable + ".SWIGPendingException.Check()";

    public void Write(CodeWriter code)
    {
        foreach (var record in module.Records.Where(record => record.Proxy))
        {
            using var proxy = Open(code, record.Name, "IDisposable");
            if (record.Constructors is null)
                Creator(code, record.Name, "new_" + record.Name);
            foreach (var (number, form) in (record.Constructors ?? []).Index())
            {
                var entry = $"new_{record.Name}__SWIG_{number}";
                if (form.Args.Length == 0)
                    Creator(code, record.Name, entry);
                else
                    Constructor(code, record.Name, form with { Entry = entry });
            }
            foreach (var field in record.Fields)
                Property(code, record.Name, field);
            foreach (var method in record.Methods ?? [])
                Method(code, record.Name, method);
        }
        foreach (var type in module.Classes)
        {
            using var proxy = Open(code, type.Name, "IDisposable");
            if (type.Create)
                Creator(code, type.Name, "new_" + type.Name);
            foreach (var field in type.Fields)
                Property(code, type.Name, field);
            foreach (var method in type.Methods)
                Method(code, type.Name, method);
            SlotsWriter.WriteTypes(code, types, type);
        }
        var containers = new ContainerProxyWriter(description, this, _table, types);
        foreach (var container in module.Containers)
        {
            using var proxy = Open(code, container.Name, containers.Interfaces(container));
            Creator(code, container.Name, $"new_{container.Name}__SWIG_0");
            containers.Write(code, container);
        }
    }

    /// <summary>A form that takes arguments.</summary>
    public void Constructor(CodeWriter code, string name, Function form)
    {
        var body = form.Guarded ? $"{{ {_check}; }}" : "{ }";
        code.Line($"public {name}({Parameters(form)}) : this({_table}.{form.Entry}({Passed(form)}), true) {body}");
    }

    public void Method(CodeWriter code, string name, Function method, bool isStatic)
    {
        var passed = isStatic ? Passed(method) : method.Args.Length == 0 ? "swigCPtr" : "swigCPtr, " + Passed(method);
        Call(code, $"public {(isStatic ? "static" : "readonly")} {types.Client(method.Result!)} {name}({Parameters(method)})",
            $"{_table}.{method.Entry}({passed})", method);
    }

    /// <summary>A function that calls one entry and, where the entry may fail, raises what it left pending.</summary>
    public void Call(CodeWriter code, string head, string call, Function function)
    {
        call = FromEntry(function.Result!, call, function.Owned);
        if (!function.Guarded)
            code.Line($"{head} => {call};");
        else if (function.Result == "void")
            code.Line($"{head} {{ {call}; {_check}; }}");
        else
            code.Line($"{head} {{ var result = {call}; {_check}; return result; }}");
    }

    public string Parameters(Function function) =>
        string.Join(", ", function.Args.Select(argument => $"{types.Client(argument.Type)} {Types.Id(argument.Name)}"));

    public string Passed(Function function) =>
        string.Join(", ", function.Args.Select(argument => ToEntry(argument.Type, Types.Id(argument.Name))));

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
                    {{_table}}.delete_{{name}}(swigCPtr);
                    SwigMemoryCounter.Instance.RemovePointer(swigCPtr);
                }
                swigCPtr = 0;
            }

            """);
        return scope;
    }

    /// <summary>A value type's empty constructor would not run for default values, hence the argument.</summary>
    void Creator(CodeWriter code, string name, string entry) => code.Line($$"""
        /// <summary>Makes a new native object. The argument is ignored.</summary>
        public {{name}}(nint ptr) : this({{_table}}.{{entry}}(), true) { }
        """);

    void Property(CodeWriter code, string owner, Field field)
    {
        var accessors = $"{_table}.{owner}_{field.Name}";
        var get = FromEntry(field.Type, $"{accessors}_get(swigCPtr)", owned: false);
        var set = $"{accessors}_set(swigCPtr, {ToEntry(field.Type, "value")})";
        var body = field.Guarded
            ? $"get {{ var value = {get}; {_check}; return value; }} set {{ {set}; {_check}; }}"
            : $"get => {get}; set => {set};";
        code.Line($"public readonly {types.Client(field.Type)} {Types.Id(field.Name)} {{ {body} }}");
    }

    void Method(CodeWriter code, string owner, Function method) =>
        Method(code, method.Name!, method with { Entry = $"{owner}_{method.Name}" }, isStatic: false);

    string ToEntry(string type, string value) =>
        types.IsObject(type) ? value + ".swigCPtr" : types.IsEnum(type) ? "(int)" + value : value;

    string FromEntry(string type, string value, bool owned) =>
        types.IsObject(type) ? $"new {type}({value}, {(owned ? "true" : "false")})"
        : types.IsEnum(type) ? $"({type}){value}"
        : value;
}
