namespace Mirevo.Client.UI;

/// <summary>A list of labels whose values are set together by code.</summary>
public class UITextValueElement : Component
{
    public List<TextGraphic?> Texts = [];

    /// <summary>Texts in the scene that show the same.</summary>
    public List<SdfText3D?> TextMeshs = [];

    /// <param name="args">Labels without a value keep their text.</param>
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
