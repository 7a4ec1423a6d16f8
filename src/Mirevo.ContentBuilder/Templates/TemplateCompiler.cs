/*
 * Compiles one template file into packed bytes. Compile expands the widgets, then Make builds the
 * nodes from the root down and notes nodes, scopes and open references in the lists of the
 * instance. Only after that are references set, scopes bound, canvases handed out and sizes laid
 * out; checks and writing come last, since they need the finished tree. The lists are never
 * cleared, so each file gets a compiler of its own.
 */
using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Builds the scene objects that a window file describes, with the real classes of the engine and the game, lays them out once
/// and packs them.
/// </summary>
sealed partial class TemplateCompiler(TemplateParts parts)
{
    readonly List<Action> _references = []; // set when the whole tree stands
    readonly List<LinkScope> _scopes = [];
    /// <summary>
    /// Make adds a node before its children, so parents come first.
    /// </summary>
    readonly List<(Node Node, TemplateElement Element)> _made = [];
    readonly List<(TextGraphic Text, string Key, TemplateElement Element)> _keyed = [];

    public static TemplateResult Compile(SourceFile file, TemplateParts parts)
    {
        var compiler = new TemplateCompiler(parts);
        var source = parts.Widgets.Expand(TemplateXml.Read(file));
        var root = compiler.Make(source, null, null, isLaidOut: false);
        // A reference must not queue another one, because the list is being walked here.
        foreach (var reference in compiler._references)
            parts.Faults.Try(reference);
        foreach (var scope in compiler._scopes)
            scope.Bind();
        SetCanvases(root);
        Layout(root);
        new TemplateChecks(parts).Check(source, compiler._scopes, compiler._made, compiler._keyed);
        var needs = new SortedSet<string>(StringComparer.Ordinal);
        // The callback collects bundles while the tree is written, so needs is complete only after
        // Write returns. The sorted set drops repeats and keeps the order of Needs independent of
        // the order in which assets turn up.
        var bytes = TemplateWriter.Write(root, asset =>
        {
            var address = parts.Assets.AddressOf(asset);
            if (address is { } known)
                needs.Add(known.Bundle);
            return address;
        });
        return new TemplateResult(bytes, [.. needs], root);
    }

    Node Make(TemplateElement element, Node? parent, LinkScope? scope, bool isLaidOut)
    {
        var id = element.Take("id");
        // The first one present wins: <text id="title"/> is named title, a bare <text/> is named
        // text, and a bare root takes the name of the file.
        var name = element.Take("name") ?? id ?? element.Take("class") ?? (parent is null ? element.File.Name : element.Name);
        var node = NewNode(element, name, parent);
        if (element.Take("tag") is { } tag)
            node.Tag = tag;
        _made.Add((node, element));
        // The id goes to the scope around the element, before the element opens one of its own
        // below. So a panel is known outside by its id and inside by its name.
        if (id is not null)
            scope?.Add(id, node, element);
        if (IsScope(element))
        {
            scope = new LinkScope(element, node, scope);
            _scopes.Add(scope);
            scope.Add(name, node, element); // it finds itself, too
        }
        // A root that is no window, panel or item still needs a scope for the ids below it.
        scope ??= NewScope(element, node);

        AddParts(element, node, scope);
        // These come after AddParts, so a component that is on the node by then is reused and only
        // has its fields set.
        foreach (var part in element.Children.Where(child => child.Name.StartsWith("c.", StringComparison.Ordinal)))
            parts.Faults.Try(() => AddComponent(part, node, scope));
        if (node is RectNode rect)
            Placing.Apply(element, rect, isLaidOut);
        else
            Placing.Apply(element, node);
        if (element.TakeFlag("off") || !element.TakeFlag("show", other: true))
            node.SetActive(false);
        // Every Take for this element has to happen before this line, because an attribute that
        // nobody has read by now is reported as a mistake.
        foreach (var other in element.LeftOver)
            parts.Faults.Add(element.Fault("UI103", $"<{element.Name}> has no attribute '{other}'").Fault);

        var holder = ContentOf(node);
        var laysOut = holder.Get<LayoutGroup>() is not null;
        // A name with a dot is no child node. The others are told whether a layout group of the
        // holder places them; a pattern lies outside the holder, so it gets false.
        foreach (var child in element.Children.Where(child => !child.Name.Contains('.')))
            parts.Faults.Try(() =>
            {
                // The row of a list is a pattern for copies: it waits beside the content.
                var isPattern = holder != node && child.Name == "item";
                var made = Make(child, isPattern ? node : holder, scope, laysOut && !isPattern);
                if (isPattern)
                    made.SetActive(false);
            });
        return node;
    }

    static Node NewNode(TemplateElement element, string name, Node? parent)
    {
        // Once a parent is a plain Node, everything below it is plain, too: an image inside an
        // object gets no RectNode.
        var isFlat = element.Name != "object" && parent is null or RectNode;
        Node node = (isFlat, parent) switch
        {
            (true, null) => TemplateTree.NewRect(name),
            (true, _) => new RectNode(name, parent),
            (_, null) => TemplateTree.New(name),
            _ => new Node(name, parent),
        };
        node.Layer = isFlat ? Layers.UI : Layers.Default;
        return node;
    }

    static bool IsScope(TemplateElement element) => element.Name is "window" or "panel" or "item";

    LinkScope NewScope(TemplateElement element, Node node)
    {
        _scopes.Add(new LinkScope(element, node, null));
        return _scopes[^1];
    }

    /// <summary>Windows know their canvases, the lowest first.</summary>
    static void SetCanvases(Node root)
    {
        var canvases = new List<Canvas>();
        // A canvas is added before those inside it, and siblings follow in their order; the list
        // that the window gets depends on this.
        Collect(root);
        // Only components of the root are looked at, and a field of this name with another type is
        // left alone.
        foreach (var component in root.Components)
            if (FieldValues.FieldOf(component.GetType(), "_canvasList") is { } field && field.FieldType == typeof(Canvas[]))
                field.SetValue(component, canvases.ToArray());

        void Collect(Node node)
        {
            if (node.Get<Canvas>() is { } canvas)
                canvases.Add(canvas);
            foreach (var child in node.Children)
                Collect(child);
        }
    }

    /// <summary>The game reads sizes before it has drawn a window for the first time.</summary>
    static void Layout(Node root)
    {
        if (root is not RectNode rect)
            return;
        // Only a root with a canvas is given the full design size; a panel or a row keeps the size
        // that Placing gave it.
        if (rect.Get<Canvas>() is not null)
            rect.SizeDelta = new Vector2(Canvas.DesignWidth, Canvas.DesignHeight);
        Engine.Layout.Now(rect);
    }
}
