/*
 * Fills the components of template nodes from the c. and f. elements and from calls written as
 * text, by reflection. AddComponent and ReadRecord both hand an object to SetFields, which writes
 * attributes through SetField and reads f. children as records, so records can hold further
 * records. A field that refers to engine objects is only queued in _references, because the node
 * it names may not be made yet; Compile runs the queue once the tree stands. AddCall doesn't wait:
 * it looks for its target among the nodes and ids that are there when it runs.
 */
using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

sealed partial class TemplateCompiler
{
    /// <summary>"c.Name": adds the component, or sets fields of the one that is there.</summary>
    void AddComponent(TemplateElement element, Node node, LinkScope scope)
    {
        var type = parts.Classes.FindComponent(element.Name["c.".Length..], element);
        // A second c. element of the same type works on the same component, so its values replace
        // earlier ones.
        var component = node.Get(type) ?? node.Add(type);
        SetFields(component, element, node, scope);
    }

    void SetFields(object target, TemplateElement element, Node node, LinkScope scope)
    {
        // Attributes also holds what was read before, so key, which ReadRecords has used for the
        // map, must be skipped by name or it would be taken for a field.
        foreach (var (name, text) in element.Attributes)
            if (name != "key")
                parts.Faults.Try(() => SetField(target, name, text, node, element, scope));
        foreach (var child in element.Children)
            parts.Faults.Try(() =>
            {
                if (!child.Name.StartsWith("f.", StringComparison.Ordinal))
                    throw child.Fault("UI105", $"<{element.Name}> holds fields: <f.name>");
                var field = FieldNamed(target, child.Name["f.".Length..], child);
                field.SetValue(target, ReadRecords(field.FieldType, child, node, scope));
            });
    }

    static FieldInfo FieldNamed(object target, string name, TemplateElement place)
        => FieldValues.FieldOf(target.GetType(), name)
            ?? throw place.Fault("UI132", $"{target.GetType().Name} has no authored field '{name}'");

    void SetField(object target, string name, string text, Node node, TemplateElement place, LinkScope? scope = null)
    {
        var field = FieldNamed(target, name, place);
        var type = field.FieldType;
        // Sprite[] and List<Sprite> both give Sprite, and a plain type stands for itself. A map
        // gives its first argument, the type of its keys.
        var item = type.IsArray ? type.GetElementType()! : type.IsGenericType ? type.GetGenericArguments()[0] : type;
        if (typeof(EngineObject).IsAssignableFrom(item) || item.IsInterface)
            _references.Add(
                () => field.SetValue(target,
                    item == type ? ReadReference(text, type, node, scope, place) : ReadReferences(text, type, item, node, scope, place)));
        else
            field.SetValue(target,
                FieldValues.Read(text, type, place) ?? throw place.Fault("UI133", $"'{name}' is a {type.Name}: write it as <f.{name}>"));
    }

    EngineObject? ReadReference(string text, Type type, Node node, LinkScope? scope, TemplateElement place)
    {
        // This has to come before the test for @, which would look for an id named "-". The null
        // keeps a place empty in an array or list.
        if (text == "@-")
            return null;
        // Without a scope a text with @ goes on to the branches below, and ends in UI133 unless
        // the type is Sprite or AnimatorGraph.
        if (text.StartsWith('@') && scope is not null)
            return References.Find(text, type, node, scope, place);
        if (type == typeof(Sprite))
            return SpriteOf(text, place);
        if (type == typeof(AnimatorGraph))
            return parts.Assets.Graph(text) ?? throw place.Fault("UI173", $"there is no graph '{text}': write art/graphs/{text}.anim");
        throw place.Fault("UI133", $"'{text}' should refer to something with an id: @name");
    }

    /// <summary>"@a @b @-": the last one is an empty place.</summary>
    object ReadReferences(string text, Type type, Type item, Node node, LinkScope? scope, TemplateElement place)
    {
        var found = text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(part => ReadReference(part, item, node, scope, place)).ToArray();
        return Collect(type, item, found);
    }

    /// <summary>
    /// Picks the shape by the type of the field: a map, one record, or an array or list. A fault
    /// thrown by a child here leaves the whole field unset, while faults in the fields of a record
    /// are handled one by one in SetFields.
    /// </summary>
    object ReadRecords(Type type, TemplateElement element, Node node, LinkScope scope)
    {
        // Maps go first, because a generic dictionary is no IList and would be read as a single
        // record below.
        if (typeof(IDictionary).IsAssignableFrom(type))
        {
            var (keyType, valueType) = (type.GetGenericArguments()[0], type.GetGenericArguments()[1]);
            var map = (IDictionary)Activator.CreateInstance(type)!;
            // The indexer sets the entry, so of two children with the same key the later one
            // stays.
            foreach (var child in element.Children)
                map[FieldValues.Read(child.Need("key"), keyType, child)!] = ReadRecord(valueType, child, node, scope);
            return map;
        }
        // Arrays are ILists too, so what gets in here is a field for one record, and it needs
        // exactly one child.
        if (!typeof(IList).IsAssignableFrom(type))
            return ReadRecord(type,
                element.Children is [var only] ? only : throw element.Fault("UI134", "this field holds one record: <i …/>"), node, scope);
        var item = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
        return Collect(type, item, element.Children.Select(child => ReadRecord(item, child, node, scope)).ToArray());
    }

    /// <summary>An element named "i" has the type of the field; others name the class that is meant.</summary>
    object ReadRecord(Type type, TemplateElement element, Node node, LinkScope scope)
    {
        // <i value="3"/> in an int[] is read as the number itself. If the type has a field named
        // value, the attribute is left to SetFields like any other.
        if (element.Take("value") is { } plain && FieldValues.FieldOf(type, "value") is null)
            return FieldValues.Read(plain, type, element) ?? throw element.Fault("UI133", $"a {type.Name} can't be written as a value");
        var made = element.Name == "i"
            ? type : parts.Classes.Find(element.Name, type)
            ?? throw element.Fault("UI131", $"there is no {type.Name} with the name '{element.Name}'");
        // IsAbstract is true for interfaces as well, so both stop here with a fault that shows the
        // place, before CreateInstance would fail.
        if (made.IsAbstract)
            throw element.Fault("UI131", $"{made.Name} has several forms: name the one that is meant in place of 'i'");
        // With nonPublic a class whose parameterless constructor is private can be made, too.
        var record = Activator.CreateInstance(made, nonPublic: true)!;
        SetFields(record, element, node, scope);
        return record;
    }

    /// <summary>
    /// An array gets its length from the values and is filled by index; any other type must be a
    /// class that can be created without arguments and filled through IList.Add. Nulls keep their
    /// places.
    /// </summary>
    static object Collect(Type type, Type item, IReadOnlyList<object?> values)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstance(item, values.Count);
            for (var i = 0; i < values.Count; i++)
                array.SetValue(values[i], i);
            return array;
        }
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var value in values)
            list.Add(value);
        return list;
    }

    static void AddClick(TemplateElement element, Node node, LinkScope scope, string text)
    {
        // The graphic must be on the node before this runs, and the test comes before GetOrAdd so
        // that a fault leaves no button behind.
        if (node.Get<Graphic>() is null)
            throw element.Fault("UI155", "only what is drawn can be clicked");
        AddCall(element, node, scope, text, node.GetOrAdd<Button>().OnClick);
    }

    /// <summary>The key, while somebody types.</summary>
    static void AddEnter(TemplateElement element, Node node, LinkScope scope, string text) => AddCall(element, node, scope, text,
        (node.Get<InputField>() ?? throw element.Fault("UI155", "only a text field hears of Enter")).OnSubmit);

    /// <summary>"OnClickButton(1)" calls the nearest class above that has the method; "@id.Method()" names the object.</summary>
    static void AddCall(TemplateElement element, Node node, LinkScope scope, string text, object happening)
    {
        if (Call().Match(text) is not { Success: true } match)
            throw element.Fault("UI156", $"'{text}' should be a method with its argument: Method(1)");
        var (id, method, argument) = (match.Groups["id"].Value, match.Groups["method"].Value, match.Groups["argument"].Value);
        // Without an id the search climbs from the node. With one, only the components of that
        // object are tried, and those of the engine count as well.
        var target = id == ""
            ? OwnerWith(method, node)
            : (scope.Find(id)
                ?? throw element.Fault("UI152",
                    $"there is no id '{id}' here")).Components.FirstOrDefault(component => HasMethod(component, method));
        var call = new AuthoredCall { Target = target
            ?? throw element.Fault("UI157", $"nothing above has a method '{method}' with at most one argument"), Method = method,
            Argument = argument == "" ? null : argument };
        // The calls are an array, so a longer copy takes its place: earlier calls stay and the new
        // one comes last.
        var calls = FieldValues.FieldOf(happening.GetType(), "calls")!;
        calls.SetValue(happening, (AuthoredCall[])[.. (AuthoredCall[])calls.GetValue(happening)!, call]);
    }

    static Component? OwnerWith(string method, Node node)
    {
        // The node itself is tried first, then its parents. Components of the engine's own
        // assembly are passed over, so a method of the same name there can't catch the call.
        for (var above = node; above is not null; above = above.Parent)
            foreach (var component in above.Components)
                if (component.GetType().Assembly != typeof(Component).Assembly && HasMethod(component, method))
                    return component;
        return null;
    }

    static bool HasMethod(Component component, string name)
    {
        // Reflection doesn't list the private methods of base classes on a derived type, so each
        // level is asked for its own.
        for (var type = component.GetType(); type is not null; type = type.BaseType)
            if (type.GetMethods(BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic
                | BindingFlags.DeclaredOnly)
                .Any(method => method.Name == name && method.GetParameters().Length <= 1))
                return true;
        return false;
    }

    /// <summary>
    /// The argument reaches to the last bracket: "Say(a(b))" passes a(b).
    /// </summary>
    [GeneratedRegex(@"^(@(?<id>\w+)\.)?(?<method>\w+)\((?<argument>.*)\)$")]
    private static partial Regex Call();
}
