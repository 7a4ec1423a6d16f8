namespace Mirevo.Client.Framework;

/// <summary>Places for values that code fills in a row.</summary>
public class UITextValueElement : Component
{
    public List<TextGraphic?> Texts = [];

    /// <summary>The same in the scene.</summary>
    public List<SdfText3D?> TextMeshs = [];

    /// <param name="args">A place without a value keeps its text.</param>
    public void SetValue(params object?[] args)
    {
        for (var i = 0; i < args.Length; i++)
        {
            if (args[i]?.ToString() is not { } value)
                continue;
            if (i < Texts.Count && Texts[i] is { } text)
                text.Content = value;
            if (i < TextMeshs.Count && TextMeshs[i] is { } mesh)
                mesh.Content = value;
        }
    }
}
