using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Module;

/// <summary>The modules' own side: memory layouts, mirrors and entries, one file per module.</summary>
static class ModuleFiles
{
    public static IEnumerable<(string Name, CodeWriter Code)> Write(Description description)
    {
        foreach (var module in description.Modules)
        {
            var code = new CodeWriter("Mirevo.BattleCore.Native", "System.Runtime.CompilerServices", "System.Runtime.InteropServices");
            var types = new Types(description, module);
            new LayoutWriter(module, types).Write(code);
            new MirrorWriter(module, types).Write(code);
            new ExportsWriter(description, module, types).Write(code);
            yield return (module.Name, code);
        }
    }
}
