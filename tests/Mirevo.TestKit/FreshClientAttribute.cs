using System.Collections;
using System.Reflection;
using Xunit.v3;

namespace Mirevo.TestKit;

/// <summary>
/// The client keeps much in static fields, as there is one player and one program. After each test those numbers, switches and
/// texts are again what they were at the start, so that no test lives on what another has left.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class FreshClientAttribute : BeforeAfterTestAttribute
{
    const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly FieldInfo[] _fields = [.. ClientCode.Floors.SelectMany(static floor => floor.GetTypes())
        .Where(type => !type.ContainsGenericParameters)
        .SelectMany(type => type.GetFields(Statics))
        .Where(field => !field.IsLiteral && !field.IsInitOnly && !field.Name.StartsWith("c_", StringComparison.Ordinal)
            && IsPlain(field.FieldType))];

    static readonly object?[] _atStart;

    /// <summary>Each game begins with a clock of its own: a time from a long test would bar the next ones for minutes.</summary>
    static readonly IDictionary _coolDowns = (IDictionary)typeof(Util.OperateCD).GetField("_timeDic", Statics)!.GetValue(null)!;

    /// <summary>Tests neither read nor change what the player of this machine has, and speak one language everywhere.</summary>
    static FreshClientAttribute()
    {
        var folder = Directory.CreateTempSubdirectory("mirevo-tests-").FullName;
        (Device.DataFolder, Device.Language) = (folder, "en");
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        _atStart = [.. _fields.Select(field => field.GetValue(null))]; // some read files for it
    }

    public override void Before(MethodInfo methodUnderTest, IXunitTest test) =>
        Log.Least = LogKind.Info; // outside debug mode the client lets only errors through

    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        Prefs.DeleteAll();
        _coolDowns.Clear();
        ConfigManagerProcessor.ReleaseAllConfig(); // the numbers below are about these tables
        for (var i = 0; i < _fields.Length; i++)
            if (!Equals(_atStart[i], _fields[i].GetValue(null)))
                _fields[i].SetValue(null, _atStart[i]);
    }

    static bool IsPlain(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(DateTime) || type == typeof(TimeSpan);
}
