using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>The four battle modules, for a client in the same process.</summary>
public static class BattleModules
{
    /// <summary>Hands each module's load name to the function, with what finds its exported functions.</summary>
    public static void Register(Action<string, Func<string, nint>> register)
    {
        register("MVClientExporterModule", MVClientExporterModuleExports.Find);
        register("LocalServerExporterModule", LocalServerExporterModuleExports.Find);
        register("MVBattleExporterModule", MVBattleExporterModuleExports.Find);
        register("MVConfigModule", MVConfigModuleExports.Find);
    }
}
