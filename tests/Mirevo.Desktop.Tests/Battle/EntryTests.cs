using System.Reflection;
using Mirevo.BattleCore;

namespace Mirevo.Desktop.Tests.Battle;

public class EntryTests
{
    static readonly string[] _withoutTwins =
        ["DataCallback", "ControllerReadyCallback", "JudgmentControllerReadyCallback", "ILocalServerCallback"];

    [Theory]
    [InlineData("MVClientExporterModule", typeof(MVClientExporterNative), 1730)]
    [InlineData("LocalServerExporterModule", typeof(LocalServerExporterNative), 351)]
    [InlineData("MVBattleExporterModule", typeof(MVBattleExporterNative), 195)]
    [InlineData("MVConfigModule", typeof(MVConfigNative), 132)]
    public void ModuleExportsWhatTheClientAndItsCallbacksName(string module, Type table, int total)
    {
        var finders = new Dictionary<string, Func<string, nint>>();
        BattleModules.Register(finders.Add);

        var called = table.GetFields(BindingFlags.NonPublic | BindingFlags.Static)
            .Where(field => field.Name.StartsWith("c_")).Select(field => field.Name[2..]).ToArray();
        var classes = called.Where(name => name.EndsWith("_director_connect")).Select(name => name[..^"_director_connect".Length]);
        var names = called.Concat(classes.SelectMany(CallbacksOf)).ToArray();

        Assert.Equal(total, names.Distinct().Count());
        Assert.DoesNotContain(names, name => finders[module]("mv_" + name) == 0);
        Assert.Equal(0, finders[module]("mv_no_such_entry"));
    }

    static IEnumerable<string> CallbacksOf(string type)
    {
        var slots = typeof(NativeModule).Assembly.GetType($"Mirevo.Client.NativeBinding.{type}Slots")!;
        foreach (var slot in slots.GetProperties())
        {
            yield return $"{type}_{slot.Name}";
            if (!_withoutTwins.Contains(type))
                yield return $"{type}_{slot.Name}SwigExplicit{type}";
        }
    }
}
