/*
 * Reads the text styles of a theme file into a dictionary, from which Find gets them by name.
 * Without a file the theme stays empty and Find returns null. The constructor throws at the first
 * mistake, so there is no theme with only some of its styles.
 */
namespace Mirevo.ContentBuilder;

/// <summary>Text styles by name, shared by all windows.</summary>
sealed class Theme
{
    readonly Dictionary<string, TextStyle> _styles = [];

    public Theme(SourceFile? file)
    {
        if (file is null)
            return;
        foreach (var style in TemplateXml.Read(file).Children)
        {
            if (style.Name != "text")
                throw style.Fault("UI121", "a theme holds <text name=\"…\" size=\"…\" color=\"…\">");
            // "6 $bark" gives the width 6 and the colour $bark. Without the attribute the width is
            // 0 and the colour empty, which passes the same checks below.
            var outline = style.Take("outline")?.Split(' ') ?? ["0", ""];
            _styles[style.Need("name")] = new TextStyle(
                FieldValues.Numbers(style.Need("size"), 1, style)[0],
                style.TakeFlag("bold"),
                style.Need("color"),
                FieldValues.Numbers(outline[0], 1, style)[0],
                outline is [_, var color] ? color : throw style.Fault("UI121", "an outline is a width and a colour: \"6 $bark\""),
                style.TakeNumbers("lines", 1, [1])[0]);
            // This has to follow the reads above, or their attributes would count as unknown.
            foreach (var other in style.LeftOver)
                throw style.Fault("UI103", $"a text style has no attribute '{other}'");
        }
    }

    public TextStyle? Find(string name) => _styles.GetValueOrDefault(name);
}
