using System.Runtime.CompilerServices;
using Mirevo.BattleCore;

namespace Mirevo.Desktop;

/// <summary>Registers the battle modules. The client only knows them by name, so this must run before anything else.</summary>
static class BattleModuleSetup
{
    [ModuleInitializer]
    internal static void Register() => BattleModules.Register(NativeModule.Register);
}
