namespace Mirevo.Engine;

/// <summary>The gradient behind everything, from the top of the picture to its bottom.</summary>
static class Sky
{
    const int Rows = 64;

    static Texture? gradient;
    static ColorRamp? drawn;
    static Material? material;

    public static void Draw(DrawView view)
    {
        var colors = RenderSettings.SkyColors;
        if (!ReferenceEquals(drawn, colors))
        {
            var picture = new Picture(1, Rows);
            for (var row = 0; row < Rows; row++)
                picture[0, row] = colors.At(1 - (row + .5f) / Rows);
            (gradient ??= new Texture(1, Rows)).Write(picture);
            drawn = colors;
        }
        material ??= new Material(ShaderList.Picture);
        material.Texture = gradient;
        FullQuad.Draw(view.Use(material));
    }
}
