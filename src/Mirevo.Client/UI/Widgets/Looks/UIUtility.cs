namespace Mirevo.Client.UI;

/// <summary>Sets colours and sprites of several controls together.</summary>
public static class UIUtility
{
    /// <summary>Sets the colour of all shadows and outlines on a node.</summary>
    public static void SetOutlineColor(Node? go, Color color)
    {
        if (go == null)
            return;
        foreach (var component in go.Components)
            if (component is Shadow rim)
                rim.EffectColor = color;
    }

    /// <inheritdoc cref="SetOutlineColor(Node?, Color)"/>
    public static void SetOutlineColor(Component? cpn, Color color)
    {
        if (cpn != null)
            SetOutlineColor(cpn.Node, color);
    }

    /// <summary>Shows the option with this index on each image. Images without it don't change.</summary>
    public static void SetOption(int optIdx, params ImageSpriteOption[] options)
    {
        foreach (var option in options)
            if (option.Img != null && Has(option.Options, optIdx))
                option.Img.Sprite = option.Options[optIdx];
    }

    /// <inheritdoc cref="SetOption(int, ImageSpriteOption[])"/>
    public static void SetOption(int optIdx, params GraphicColorOption[] options)
    {
        foreach (var option in options)
            if (option.Graphic != null && Has(option.Options, optIdx))
                option.Graphic.Color = option.Options[optIdx];
    }

    /// <inheritdoc cref="SetOption(int, ImageSpriteOption[])"/>
    public static void SetOption(int optIdx, params GraphicEffectColorOption[] options)
    {
        foreach (var option in options)
            if (option.Effect != null && Has(option.Options, optIdx))
                option.Effect.EffectColor = option.Options[optIdx];
    }

    /// <param name="colStr">RRGGBB or RRGGBBAA, without "#".</param>
    public static Color StringToColor(string colStr) =>
        colStr.Length < 7 ? Utility.StringRGBToColor(colStr) : Utility.RGBAToColor(Convert.ToUInt32(colStr, 16));

    static bool Has(Array options, int index) => index >= 0 && index < options.Length;
}
