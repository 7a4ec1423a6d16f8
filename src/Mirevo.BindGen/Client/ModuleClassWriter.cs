using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Client;

/// <summary>Writes a module's free functions and constants.</summary>
static class ModuleClassWriter
{
    public static void Write(CodeWriter code, ModuleDescription module, ProxyWriter proxies)
    {
        using var functions = code.Block($"public static partial class {module.Name}");
        foreach (var function in module.Functions)
            proxies.Method(code, function.Name!, function with { Entry = function.Entry ?? function.Name }, isStatic: true);
        if (module.Constants.Length == 0)
            return;

        foreach (var constant in module.Constants)
            code.Line($"public static int {constant.Name} => Constants.{constant.Name};");
        code.Line("// Apart, so that the functions work in a module that lacks the constants.");
        using var constants = code.Block("static class Constants");
        foreach (var constant in module.Constants)
            code.Line($"internal static readonly int {constant.Name} = {module.EntryTable}.{constant.Name}_get();");
    }
}
