namespace Mirevo.Engine;

/// <summary>The gradient behind everything, from the top of the picture to its bottom.</summary>
static class Sky
{
    const int Rows = 64;

    static Texture? _gradient;
    static ColorRamp? _drawn;
    static Material? _material;

    public static void Draw(DrawView view)
    {
        var colors = RenderSettings.SkyColors;
        if (!ReferenceEquals(_drawn, colors))
        {
            var picture = new Picture(1, Rows);
            for (var row = 0; row < Rows; row++)
                picture[0, row] = colors.At(1 - (row + .5f) / Rows);
            (_gradient ??= new Texture(1, Rows)).Write(picture);
            _drawn = colors;
        }
        _material ??= new Material(ShaderList.Picture);
        _material.Texture = _gradient;
        FullQuad.Draw(view.Use(_material));
    }
}
