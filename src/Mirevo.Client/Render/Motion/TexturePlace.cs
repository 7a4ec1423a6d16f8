namespace Mirevo.Client.Render;

/// <summary>Which part of its textures a renderer or a material shows: repeats in X and Y, shift in Z and W.</summary>
static class TexturePlace
{
    static readonly PropertyId _main = "_MainTex_ST", _alpha = "_AlphaTex_ST";
    static readonly PropertyBlock _block = new();

    /// <summary>For one renderer. Others with the same material stay as they are.</summary>
    public static void Set(Renderer renderer, Vector4 place)
    {
        renderer.GetBlock(_block);
        _block.Set(_main, place);
        if (renderer.SharedMaterial?.Has(_alpha) == true)
            _block.Set(_alpha, place);
        renderer.SetBlock(_block);
    }

    /// <summary>For all who use the material.</summary>
    public static void Set(Material material, Vector4 place)
    {
        material.Set(_main, place);
        if (material.Has(_alpha))
            material.Set(_alpha, place);
    }

    public static Vector4 Of(Material material) => material.GetVector(_main);

    /// <summary>A picture of a texture that holds a grid of them, counted from the top left.</summary>
    public static Vector4 Tile(int columns, int rows, int tile)
    {
        (columns, rows) = (Math.Max(1, columns), Math.Max(1, rows));
        return new Vector4(1f / columns, 1f / rows, (float)(tile % columns) / columns, (rows - 1 - tile / columns) / (float)rows);
    }
}
