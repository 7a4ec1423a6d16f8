using Mirevo.BindGen.Model;

namespace Mirevo.BindGen;

/// <summary>Names and signatures of a module's entries. The receiver, where there is one, is the first argument.</summary>
static class Entries
{
    static readonly Argument _self = new("self", "ptr");

    /// <summary>All entries that a client calls.</summary>
    public static IEnumerable<Function> Called(Description description, ModuleDescription module) =>
    [
        .. module.Constants.Select(constant => new Function(null, [], "int", constant.Name + "_get")),
        .. module.Functions.Select(function => function with { Entry = function.Entry ?? function.Name }),
        .. module.Records.SelectMany(Of),
        .. module.Classes.SelectMany(Of),
        .. module.Containers.SelectMany(container => description.ContainerFamilies[container.Family].Select(entry => entry.For(container))),
    ];

    /// <summary>The entries that run a class's own callbacks. They complete a module; no client calls them.</summary>
    public static IEnumerable<string> Callbacks(Class type) => type.Callbacks.SelectMany(callback =>
        type.ExplicitTwins
            ? new[] { $"{type.Name}_{callback.Name}", $"{type.Name}_{callback.Name}SwigExplicit{type.Name}" }
            : [$"{type.Name}_{callback.Name}"]);

    static IEnumerable<Function> Of(Record record) =>
    [
        .. record.Fields.SelectMany(field => Accessors(record.Name, field)),
        .. record.Constructors?.Select((form, number) => form with { Result = record.Name, Entry = $"new_{record.Name}__SWIG_{number}" })
            ?? [new Function(null, [], record.Name, "new_" + record.Name)],
        new(null, [_self], "void", "delete_" + record.Name),
        .. Methods(record.Name, record.Methods ?? []),
    ];

    static IEnumerable<Function> Of(Class type)
    {
        foreach (var field in type.Fields)
            foreach (var accessor in Accessors(type.Name, field))
                yield return accessor;
        if (type.Create)
            yield return new(null, [], type.Name, "new_" + type.Name);
        yield return new(null, [_self], "void", "delete_" + type.Name, CallsBack: type.DeleteCallsBack);
        foreach (var method in Methods(type.Name, type.Methods))
            yield return method;
        if (type.Callbacks.Length > 0)
            yield return new(null, [_self, .. type.Callbacks.SelectMany(Slot)], "void", type.Name + "_director_connect");
    }

    static IEnumerable<Function> Accessors(string owner, Field field) =>
    [
        new(null, [_self, new("value", field.Type)], "void", $"{owner}_{field.Name}_set"),
        new(null, [_self], field.Type, $"{owner}_{field.Name}_get"),
    ];

    static IEnumerable<Function> Methods(string owner, Function[] methods) =>
        methods.Select(method => method with { Args = [_self, .. method.Args], Entry = $"{owner}_{method.Name}" });

    static Argument[] Slot(Function callback, int number) => [new("function" + number, "ptr"), new("context" + number, "ptr")];
}
