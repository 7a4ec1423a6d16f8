using System.Runtime.CompilerServices;
using Mirevo.BattleCore;

namespace Mirevo.Desktop.Tests.Battle;

static class ModuleSetup
{
    /// <summary>Puts the battle modules within reach of the client's binding, as the program does.</summary>
    [ModuleInitializer]
    internal static void Register() => BattleModules.Register(NativeModule.Register);
}
