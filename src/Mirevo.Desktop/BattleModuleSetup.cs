using System.Runtime.CompilerServices;
using Mirevo.BattleCore;
using Mirevo.Client.NativeBinding;

namespace Mirevo.Desktop;

/// <summary>The client finds the battle core by module names only; this program brings both together before anything else runs.</summary>
static class BattleModuleSetup
{
    [ModuleInitializer]
    internal static void Register() => BattleModules.Register(NativeModule.Register);
}
