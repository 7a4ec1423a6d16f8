using Mirevo.Engine;

namespace Mirevo.ContentBuilder;

sealed partial class TemplateCompiler
{
    /// <summary>In place of sprites that are still to be drawn.</summary>
    const string MissingColour = "$coral:0.5";

    const string LinkClass = "UILink", TextKeyClass = "UILocalization", BlockClass = "UIInputBlock";

    /// <summary>What the kind of the element and its own attributes put on the node.</summary>
    void AddParts(TemplateElement element, Node node, LinkScope scope)
    {
        switch (element.Name)
        {
            case "window": AddWindow(element, node); break;
            case "panel" or "item": AddOwner(element, node); break;
            case "node" or "object":
                if (element.Take("class") is { } type)
                    node.Add(parts.Classes.FindComponent(type, element));
                break;
            case "img": AddImage(element, node); break;
            case "raw": node.Add<RawImage>().Color = ColourOf(element); break;
            case "txt": AddText<Text>(element, node); break;
            case "sdf": AddText<SdfText>(element, node); break;
            case "btn": AddButton(element, node); break;
            case "row": AddLine<RowLayout>(element, node); break;
            case "col": AddLine<ColumnLayout>(element, node); break;
            case "grid": AddGrid(element, node); break;
            case "list": AddList(element, node); break;
            case "canvas": AddCanvas(element, node).OverrideSorting = element.Attributes.ContainsKey("order"); break;
            case "clip": node.Add<RectClip>(); break;
            default: throw element.Fault("UI104", $"there is neither an element nor a shared widget '{element.Name}'");
        }
        if (element.Name is not ("img" or "btn") && element.Attributes.ContainsKey("sprite"))
            AddImage(element, node);
        if (element.Take("click") is { } click)
            _references.Add(() => AddClick(element, node, scope, click));
        if (element.Take("enter") is { } enter)
            _references.Add(() => AddEnter(element, node, scope, enter));
        if (element.Take("alpha") is { } alpha)
            node.GetOrAdd<CanvasGroup>().Alpha = FieldValues.Numbers(alpha, 1, element)[0];
        if (element.TakeFlag("hits"))
            AddHits(element, node);
    }

    void AddWindow(TemplateElement element, Node node)
    {
        AddCanvas(element, node);
        var owner = AddOwner(element, node);
        if (element.TakeFlag("popup"))
            SetOwn("_isPopup", "on");
        if (element.Take("sound") is { } sound)
            SetOwn("OpenAudio", sound);
        if (element.Take("keep") is { } keep)
            SetOwn("_atlasKeepList", keep);
        if (element.Take("anim") is { } animation)
            element.Children.Add(parts.Widgets.Expand(new TemplateElement("Anim_" + animation, element.File, element.Line)));

        void SetOwn(string field, string value) =>
            SetField(owner ?? throw element.Fault("UI102", "this belongs to a class, and the window has no attribute 'class'"),
                field, value, node, element);
    }

    static Canvas AddCanvas(TemplateElement element, Node node)
    {
        var canvas = node.Add<Canvas>();
        canvas.SortOrder = (int)element.TakeNumbers("order", 1, [0])[0];
        node.Add<CanvasRaycaster>();
        return canvas;
    }

    /// <summary>The class of a window, panel or row, and what finds its controls by name unless the class does so itself.</summary>
    Component? AddOwner(TemplateElement element, Node node)
    {
        var type = element.Take("class") is { } name ? parts.Classes.FindComponent(name, element) : null;
        var link = parts.Classes.Find(LinkClass, typeof(Component));
        if (link is not null && type?.IsAssignableTo(link) != true)
            node.Add(link);
        return type is null ? null : node.Add(type);
    }

    Image AddImage(TemplateElement element, Node node)
    {
        var image = node.Add<Image>();
        image.Color = ColourOf(element);
        if (element.Take("sprite") is { } name)
        {
            image.Sprite = SpriteOf(name, element);
            if (image.Sprite is null)
                image.Color = FieldValues.Colour(MissingColour, element);
            if (element.TakeFlag("slice", other: image.Sprite is { } sprite && sprite.Border != Vector4.Zero))
                image.Type = ImageType.Sliced;
        }
        image.PreserveAspect = element.TakeFlag("aspect");
        if (element.Take("fillby") is { } fill)
        {
            image.Type = ImageType.Filled;
            image.FillMethod = fill switch
            {
                "h" => FillMethod.Horizontal,
                "v" => FillMethod.Vertical,
                "round" => FillMethod.Radial360,
                _ => throw element.Fault("UI144", $"'{fill}' is none of h, v, round"),
            };
        }
        return image;
    }

    /// <summary>Buttons whose sprite has a pressed form "…_down" show it, and while they are locked the grey one of their family.</summary>
    void AddButton(TemplateElement element, Node node)
    {
        var name = element.Attributes.GetValueOrDefault("sprite");
        var image = AddImage(element, node);
        if (name is null)
            image.Color = Color.Clear;
        image.HitTarget = true;
        var button = node.Add<Button>();
        if (name is null || parts.Assets.Sprite(name + "_down") is not { } pressed)
            return;
        button.PressedSprite = pressed;
        button.DisabledSprite = parts.Assets.Sprite(name[..(name.LastIndexOf('_') + 1)] + "grey");
        button.Transition = Transition.Sprites;
    }

    void AddText<T>(TemplateElement element, Node node) where T : TextGraphic, new()
    {
        var text = node.Add<T>();
        var style = parts.Theme.Find(element.Need("style"))
            ?? throw element.Fault("UI122", $"the theme has no text style '{element.Need("style")}'");
        text.FontSize = style.Size;
        text.FontStyle = style.Bold ? FontStyle.Bold : FontStyle.Normal;
        text.LineSpacing = style.LineSpacing;
        text.Color = FieldValues.Colour(element.Take("color") ?? style.Color, element);
        text.Align = Placing.ReadAlign(element.Take("align") ?? "l", element);
        text.Wrap = element.TakeFlag("wrap");
        if (element.Take("shrink") is { } smallest)
        {
            text.BestFit = true;
            (text.BestFitMin, text.BestFitMax) = (FieldValues.Numbers(smallest, 1, element)[0], style.Size);
        }
        if (style.OutlineWidth > 0)
        {
            var outline = node.Add<Outline>();
            outline.EffectColor = FieldValues.Colour(style.OutlineColor, element);
            // The width is that of a line whose inner half lies under the letter.
            outline.EffectDistance = new Vector2(style.OutlineWidth / 2);
            outline.Drop = .07f * style.Size;
        }
        if (element.Take("text") is not { } written)
            return;
        if (written.StartsWith('#'))
            AddTextKey(written[1..], element, text);
        else
            text.Content = Lines(written);
    }

    /// <summary>The English text serves the first layout; the game puts in the player's language.</summary>
    void AddTextKey(string key, TemplateElement element, TextGraphic text)
    {
        if (parts.Texts["English"].Find(key) is { } english)
            _keyed.Add((text, key, element));
        else
        {
            parts.Faults.AddMissing(element.Fault("UI171", $"there is no text '{key}'"));
            english = key;
        }
        text.Content = Lines(english);
        if (parts.Classes.Find(TextKeyClass, typeof(Component)) is { } type)
            SetField(text.Node.Add(type), "_key", key, text.Node, element);
    }

    static string Lines(string written) => written.Replace("\\n", "\n");

    void AddLine<T>(TemplateElement element, Node node) where T : LineLayout, new()
    {
        var line = node.Add<T>();
        line.Spacing = element.TakeNumbers("gap", 1, [0])[0];
        if (element.TakeFlag("spread"))
            line.Expand = typeof(T) == typeof(RowLayout) ? Axes.Horizontal : Axes.Vertical;
        SetGroup(element, line);
    }

    void AddGrid(TemplateElement element, Node node)
    {
        var grid = node.Add<GridLayout>();
        grid.CellSize = new Vector2(element.TakeNumbers("cell", 2, [100, 100]));
        grid.Spacing = new Vector2(element.TakeNumbers("gap", 2, [0, 0]));
        if (element.Take("columns") is { } columns)
        {
            grid.Constraint = GridConstraint.Columns;
            grid.ConstraintCount = (int)FieldValues.Numbers(columns, 1, element)[0];
        }
        SetGroup(element, grid);
    }

    static void SetGroup(TemplateElement element, LayoutGroup group)
    {
        var edges = element.TakeNumbers("pad", 4, [0, 0, 0, 0]);
        group.Padding = new Padding(edges[0], edges[1], edges[2], edges[3]);
        if (element.Take("align") is { } align)
            group.ChildAlign = Placing.ReadAlign(align, element);
    }

    /// <summary>A scroll view with a row or column that grows with what is put in.</summary>
    void AddList(TemplateElement element, Node node)
    {
        var surface = node.Add<Image>();
        (surface.Color, surface.HitTarget) = (Color.Clear, true);
        node.Add<RectClip>();
        var isHorizontal = element.Take("along") switch
        {
            null or "v" => false,
            "h" => true,
            var other => throw element.Fault("UI144", $"'{other}' is none of h, v"),
        };
        var content = new RectNode("Content", node) { Layer = node.Layer };
        (content.AnchorMin, content.AnchorMax, content.Pivot) = isHorizontal
            ? (Vector2.Zero, new Vector2(0, 1), new Vector2(0, .5f))
            : (new Vector2(0, 1), Vector2.One, new Vector2(.5f, 1));
        (content.SizeDelta, content.AnchoredPosition) = (Vector2.Zero, Vector2.Zero);
        if (element.Attributes.ContainsKey("cell"))
            AddGrid(element, content);
        else if (isHorizontal)
            AddLine<RowLayout>(element, content);
        else
            AddLine<ColumnLayout>(element, content);
        var fitter = content.Add<SizeFitter>();
        if (isHorizontal)
            fitter.Width = Fit.Preferred;
        else
            fitter.Height = Fit.Preferred;

        var view = node.Add<ScrollView>();
        (view.Content, view.Horizontal, view.Vertical) = (content, isHorizontal, !isHorizontal);
    }

    /// <summary>Where the children of an element go.</summary>
    static Node ContentOf(Node node) => node.Get<ScrollView>() is { Content: { } content } ? content : node;

    /// <summary>What stops pointers without answering them must also keep presses from the scene behind.</summary>
    void AddHits(TemplateElement element, Node node)
    {
        var graphic = node.Get<Graphic>() ?? throw element.Fault("UI163", "'hits' needs something that is drawn: an image or a text");
        graphic.HitTarget = true;
        if (node.Get<Selectable>() is null && parts.Classes.Find(BlockClass, typeof(Component)) is { } block)
            node.Add(block);
    }

    static Color ColourOf(TemplateElement element) => element.Take("color") is { } color ? FieldValues.Colour(color, element) : Color.White;

    Sprite? SpriteOf(string name, TemplateElement element)
    {
        if (parts.Assets.Sprite(name) is { } sprite)
            return sprite;
        parts.Faults.AddMissing(element.Fault("UI172", $"there is no sprite '{name}'"));
        return null;
    }
}
